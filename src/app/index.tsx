/*
 * Shows a short text and a map symbol named for each platform.
 */
import { Text } from 'react-native';
import { SymbolView } from 'expo-symbols';
export default function Index() {
  return (
    <>
      <Text>hi</Text>
      <SymbolView name={{ ios: 'map', android: 'map', web: 'map' }} size={24} />
    </>
  );
}
