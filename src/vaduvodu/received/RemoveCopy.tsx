/*
 * Gives a received Vaduvodu's page its remove button, with a note below it when removing fails. A
 * press goes through ask, and the dismissal starts only when ask runs the action, under the busy
 * state that the button shows. Success is handed to onRemoved, while a failure is shown here and
 * also passed to tellOnceClosed.
 */
import { useState } from 'react';
import { View } from 'react-native';

import { useTellOnceClosed } from '@/auth/useTellOnceClosed';
import { useBusyWork } from '@/common/hooks/useBusyWork';
import { orFailed } from '@/common/or-failed';
import { PillButton } from '@/design/buttons/PillButton';
import { FailureNote } from '@/design/notices/FailureNote';
import { partStyles } from '@/design/parts/part-styles';
import {
  REMOVE_FAILED,
  REMOVE_FROM_LIST,
  REMOVE_NEEDS_ACCOUNT,
} from '@/vaduvodu/received/received-words';

interface RemoveCopyProps {
  /** Runs the action once the member has agreed. */
  ask: (action: () => void) => void;
  dismiss: () => Promise<{ outcome: string }>;
  onRemoved: () => void;
}

export function RemoveCopy({ ask, dismiss, onRemoved }: RemoveCopyProps) {
  const [problem, setProblem] = useState<string | null>(null);
  const { busy: removing, run } = useBusyWork();
  const tellOnceClosed = useTellOnceClosed();

  async function remove() {
    setProblem(null);
    const { outcome } = await orFailed(dismiss());
    // Success is the one outcome tested for, so a word this code does not know still ends in
    // REMOVE_FAILED rather than in a false removal.
    if (outcome === 'dismissed') return onRemoved();
    const says = outcome === 'needs-account' ? REMOVE_NEEDS_ACCOUNT : REMOVE_FAILED;
    setProblem(says);
    tellOnceClosed(says);
  }

  return (
    <View style={partStyles.stack}>
      <PillButton
        busy={removing}
        label={REMOVE_FROM_LIST}
        onPress={() => ask(() => run(remove))}
        testID="shared-vaduvodu-remove"
      />
      <FailureNote testID="shared-vaduvodu-remove-problem" text={problem} />
    </View>
  );
}
