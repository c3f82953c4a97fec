/*
 * Shows an event's photo at full width in a 16:9 frame, and renders nothing while the photo is
 * null, so a page can hand over its photo without checking it first.
 */
import { Image } from 'expo-image';
import { StyleSheet } from 'react-native';

import { SaltmereRadius } from '@/design/tokens';
import { type BusinessPhoto } from '@/platform/photos/business-picker';

export function EventPhoto({ photo, testID }: { photo: BusinessPhoto | null; testID: string }) {
  if (!photo) return null;
  return (
    <Image
      accessibilityLabel="The photo for this event"
      source={{ uri: photo.uri }}
      style={styles.photo}
      testID={testID}
    />
  );
}

const styles = StyleSheet.create({
  photo: { width: '100%', aspectRatio: 16 / 9, borderRadius: SaltmereRadius.tile },
});
