/*
 * Shows the field for the draft's name and, where kinds can be chosen, the choice of kind, and has
 * the name kept both when the field is done and when the screen closes.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';

import { type VaduvoduKind } from '@/data/vaduvodus/vaduvodu-records';
import { Spacing } from '@/design/tokens';
import { VaduvoduDraftName } from '@/vaduvodu/naming/VaduvoduDraftName';
import { VaduvoduKindChoice } from '@/vaduvodu/naming/VaduvoduKindChoice';

interface DraftDetailsProps {
  name: string;
  onChangeName: (text: string) => void;
  onKeepName: () => void;
  kind: VaduvoduKind | null;
  /** Absent while the backend knows no kinds. */
  onChooseKind?: (kind: VaduvoduKind) => void;
}

export function DraftDetails({
  name,
  onChangeName,
  onKeepName,
  kind,
  onChooseKind,
}: DraftDetailsProps) {
  // A phone's field does not lose focus when its screen closes.
  const keep = useEffectEvent(onKeepName);
  // The empty list ties the cleanup to the closing of the screen, not to each render. The effect
  // event makes it call the latest `onKeepName` rather than the first one.
  useEffect(() => () => keep(), []);

  return (
    <View style={styles.details} testID="vaduvodu-draft-details">
      <VaduvoduDraftName onChangeText={onChangeName} onDone={onKeepName} value={name} />
      {onChooseKind && <VaduvoduKindChoice kind={kind} onChoose={onChooseKind} />}
    </View>
  );
}

const styles = StyleSheet.create({ details: { gap: Spacing.three } });
