import { AccountPage } from '@/design/AccountPage';
import { HarborBadge } from '@/design/brand/HarborBadge';
import { EmptyState } from '@/design/destination/EmptyState';

interface SignpostProps {
  /** In the band at the top. */
  title: string;
  heading: string;
  body: string;
  onwardLabel: string;
  onGoOn: () => void;
  testID: string;
}

/** A screen that has nothing to show but the way onward. */
export function Signpost({ title, heading, body, onwardLabel, onGoOn, testID }: SignpostProps) {
  return (
    <AccountPage
      backLabel=""
      headerAccessory={<HarborBadge size={44} />}
      testID={testID}
      title={title}
    >
      <EmptyState
        body={body}
        primary={{ label: onwardLabel, onPress: onGoOn, testID: `${testID}-onward` }}
        title={heading}
      />
    </AccountPage>
  );
}
