/*
 * Tells how many events are left out of the places list for want of a confirmed spot, and adds a
 * link to Search when the caller supplies a way there.
 */
import { View } from 'react-native';

import { TextLink } from '@/design/buttons/TextLink';
import { Text } from '@/design/Text';
import { type DiscoveryOrigin } from '@/discovery/location/discovery-origin';
import { unplacedSentence } from '@/explore/places/place-words';

interface UnplacedNoteProps {
  /**
   * Rendered as given, zero included, so the caller decides whether the note belongs on the page.
   */
  count: number;
  /** Places are listed above it. */
  more: boolean;
  origin: DiscoveryOrigin;
  onOpenSearch?: () => void;
}

export function UnplacedNote({ count, more, origin, onOpenSearch }: UnplacedNoteProps) {
  return (
    <View testID="explore-unplaced">
      <Text color="textMuted" type="meta">
        {unplacedSentence(count, more, origin)}
      </Text>
      {onOpenSearch && (
        <TextLink
          label="Open Search ›"
          onPress={onOpenSearch}
          onWorkspace
          testID="explore-open-search"
        />
      )}
    </View>
  );
}
