/*
 * Shows links from an event to its performer's page and to other dates of the act, taken from
 * `useOtherAppearances`. Each kind of link depends on its callback in `PerformerActions`: a caller
 * that leaves one out gets none of those links.
 */
import { View } from 'react-native';

import { TextLink } from '@/design/buttons/TextLink';
import { type PerformerMediaEntry } from '@/performers/catalog/performer-entry';
import { alsoPlayingLabel, moreFromLabel } from '@/performers/preview/performer-words';
import { useOtherAppearances } from '@/performers/preview/useOtherAppearances';

/**
 * A cap on the links, not on the lookup. The dates come soonest first, so the cut keeps the two
 * nearest.
 */
export const ALSO_PLAYING_LIMIT = 2;

export interface PerformerActions {
  onOpenPerformer?: (key: string) => void;
  onOpenEvent?: (eventId: string) => void;
}

interface PerformerLinksProps extends PerformerActions {
  performer: PerformerMediaEntry;
  eventId: string;
}

/** Leads from an event to its performer's page and next dates. */
export function PerformerLinks({
  performer,
  eventId,
  onOpenPerformer,
  onOpenEvent,
}: PerformerLinksProps) {
  // The last argument tells the hook whether other dates are wanted at all. It is called before
  // the early return, as hooks must be.
  const others = useOtherAppearances(performer, eventId, onOpenEvent !== undefined);
  // Returns null instead of an empty view, so nothing is left in the layout when there is nothing
  // to link.
  if (!onOpenPerformer && others.length === 0) return null;
  return (
    <View testID="performer-links">
      {onOpenPerformer && (
        <TextLink
          accessibilityHint="Shows this performer's page"
          accessibilityLabel={`More from ${performer.performer}`}
          label={moreFromLabel(performer)}
          onPress={() => onOpenPerformer(performer.key)}
          testID="performer-more-from"
        />
      )}
      {others.slice(0, ALSO_PLAYING_LIMIT).map((event) => (
        <TextLink
          accessibilityHint="Opens event details"
          accessibilityLabel={alsoPlayingLabel(event)}
          key={event.id}
          label={`${alsoPlayingLabel(event)} ›`}
          onPress={() => onOpenEvent?.(event.id)}
          testID={`performer-also-playing-${event.id}`}
        />
      ))}
    </View>
  );
}
