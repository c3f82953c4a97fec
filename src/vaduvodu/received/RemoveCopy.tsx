import { useState } from 'react';
import { View } from 'react-native';

import { useBusyWork } from '@/common/hooks/useBusyWork';
import { PillButton } from '@/design/buttons/PillButton';
import { FailureNote } from '@/design/notices/FailureNote';
import { partStyles } from '@/design/parts/part-styles';
import { orFailed } from '@/friends/or-failed';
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

  async function remove() {
    setProblem(null);
    const { outcome } = await orFailed(dismiss());
    if (outcome === 'dismissed') onRemoved();
    else setProblem(outcome === 'needs-account' ? REMOVE_NEEDS_ACCOUNT : REMOVE_FAILED);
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
