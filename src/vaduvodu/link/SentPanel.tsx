/*
 * Shown when a link was already made of the draft's events, with ways to open what was made, to
 * make another link or to finish. The body follows the standing when one is known and falls back
 * to a general text when it is null. Making another is left to SendControls, which works on the
 * `making` state handed in.
 */
import { Button } from '@/design/buttons/Button';
import { type VaduvoduSent } from '@/vaduvodu/draft/draft-rules';
import { type VaduvoduStanding } from '@/vaduvodu/link/link-rules';
import {
  VADUVODU_LINK_CREATED,
  VADUVODU_MANAGE_NOTE,
  VADUVODU_SENT_BODY,
  VADUVODU_SENT_OPEN,
  VADUVODU_SENT_OPEN_HINT,
  VADUVODU_SENT_STANDING_BODY,
} from '@/vaduvodu/link/link-words';
import { LinkPanel, PanelCaption } from '@/vaduvodu/link/LinkPanel';
import { SendControls } from '@/vaduvodu/link/SendControls';
import { type LinkMaking } from '@/vaduvodu/link/useLinkMaking';
import { LIST_ICON } from '@/vaduvodu/vaduvodu-icons';
import { sentOnLabel } from '@/vaduvodu/vaduvodu-words';

interface SentPanelProps {
  sent: VaduvoduSent;
  /**
   * Null while nothing certain can be said, also once an active link's time has run out since it
   * was read. The general body then doesn't claim that the link still works.
   */
  standing: VaduvoduStanding | null;
  making: LinkMaking;
  /**
   * Without it the button and the note below it are both left out, even if `onOpenVaduvodu` is
   * given.
   */
  onOpenMyVaduvodus?: () => void;
  /**
   * Used only when `sent` has an id. Otherwise the same button opens the whole list.
   */
  onOpenVaduvodu?: (vaduvoduId: string) => void;
  onDone: () => void;
}

/** A link was made of these very events before the app’s last start, or before a change to it. */
export function SentPanel({
  sent: { id, sentAt },
  standing,
  making,
  onOpenMyVaduvodus,
  onOpenVaduvodu,
  onDone,
}: SentPanelProps) {
  // The manage note speaks of changing and stopping, so it is left out for links that are expired,
  // unavailable or stopped.
  return (
    <LinkPanel
      body={standing ? VADUVODU_SENT_STANDING_BODY[standing] : VADUVODU_SENT_BODY}
      done={{
        onPress: onDone,
        accessibilityHint:
          'Finishes this Vaduvodu and clears it from your phone. The link stays in My Vaduvodus.',
        testID: 'vaduvodu-sent-done',
      }}
      testID="vaduvodu-sent"
      title={sentOnLabel(sentAt) ?? VADUVODU_LINK_CREATED}
    >
      {onOpenMyVaduvodus && (
        <>
          <Button
            accessibilityHint={VADUVODU_SENT_OPEN_HINT}
            icon={LIST_ICON}
            label={VADUVODU_SENT_OPEN}
            onPress={id && onOpenVaduvodu ? () => onOpenVaduvodu(id) : onOpenMyVaduvodus}
            size="large"
            testID="vaduvodu-sent-open"
          />
          {(standing === null || standing === 'active' || standing === 'changed') && (
            <PanelCaption testID="vaduvodu-sent-manage-note" text={VADUVODU_MANAGE_NOTE} />
          )}
        </>
      )}
      <SendControls another making={making} />
    </LinkPanel>
  );
}
