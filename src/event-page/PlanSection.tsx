/*
 * Decides whether the planning block belongs on the page and puts the note about a failed share
 * beneath it. The decision joins the event's time with what the reader's draft holds.
 */
import { StyleSheet, View } from 'react-native';

import { type Event } from '@/data/events/event';
import { Spacing } from '@/design/tokens';
import { ShareFailedNote } from '@/event-page/sharing/ShareFailedNote';
import { useVaduvoduDraft } from '@/vaduvodu/draft/VaduvoduDraftProvider';
import { PlanWithFriends } from '@/vaduvodu/entrances/PlanWithFriends';

interface PlanSectionProps {
  event: Event;
  upcoming: boolean;
  onOpenVaduvodu?: () => void;
  onShare?: () => void;
  shareFailed: boolean;
}

/** Once the event is over, only whoever has it in their Vaduvodu sees this, to remove it. */
export function PlanSection({ upcoming, shareFailed, ...block }: PlanSectionProps) {
  const draft = useVaduvoduDraft();
  // With no draft available nothing is shown. For a past event `upcoming` is false, so the block
  // stays only while `has` finds the event's id, and goes once it is removed.
  if (!draft || !(upcoming || draft.has(block.event.id))) return null;
  return (
    <View style={styles.section}>
      <PlanWithFriends {...block} />
      {shareFailed && <ShareFailedNote />}
    </View>
  );
}

const styles = StyleSheet.create({ section: { gap: Spacing.two, marginTop: Spacing.three } });
