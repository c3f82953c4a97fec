/*
 * Draws the switch by which an owner shows or hides their name on the link page, with an
 * explanation, a preview and any problem. It keeps no state: the saved value and the change under
 * way both come in as props.
 */
import { SwitchRow } from '@/design/form/SwitchRow';
import { FailureNote } from '@/design/notices/FailureNote';
import { Card } from '@/design/parts/Card';
import { Text } from '@/design/Text';
import { senderPreview } from '@/vaduvodu/owner/owner-words';

const EXPLANATION =
  "Off unless you turn it on. When it's on, this Vaduvodu's link page says it's from you, with the name on your friends profile, never your @handle or email. Friends you send it to in the app always see it's from you.";

interface MyVaduvoduSenderProps {
  showSender: boolean;
  senderName: string | null;
  /** Its link page works. */
  open: boolean;
  /** What a change under way asks for. */
  pending: boolean | null;
  problem: string | null;
  disabled?: boolean;
  onChange: (show: boolean) => void;
}

export function MyVaduvoduSender(props: MyVaduvoduSenderProps) {
  const { showSender, senderName, open, pending, problem, disabled = false, onChange } = props;
  // Compared with null because false is a change too, the one that turns the name off. With
  // `showSender` true and `pending` false the switch already shows off; if the change fails,
  // `pending` returns to null and the switch to on. The preview waits meanwhile, as it would
  // describe the old value.
  const busy = pending !== null;
  return (
    <Card testID="my-vaduvodu-sender">
      <SwitchRow
        accessibilityHint="Turns on or off whether this Vaduvodu's link page says it's from you"
        busy={busy}
        disabled={disabled}
        label="Show my name as the sender"
        onChange={onChange}
        testID="my-vaduvodu-sender-switch"
        value={pending ?? showSender}
      />
      <Text color="textMuted" type="meta">
        {EXPLANATION}
      </Text>
      {showSender && !busy ? (
        <Text testID="my-vaduvodu-sender-preview" type="meta">
          {senderPreview(open, senderName)}
        </Text>
      ) : null}
      <FailureNote testID="my-vaduvodu-sender-problem" text={problem} />
    </Card>
  );
}
