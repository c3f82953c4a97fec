import { Text } from 'react-native';

/** All of an app that has the toolkit and nothing else: what the start is measured beside. */
export default function EmptyRoute() {
  return <Text testID="first-text">Nothing else</Text>;
}
