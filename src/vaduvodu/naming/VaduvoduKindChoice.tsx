/*
 * Lets the user say whether a Vaduvodu is a set of ideas or one outing. The choice belongs to the
 * caller: a press reports through onChoose, and the chips and the hint below them follow the kind
 * that comes back.
 */
import { StyleSheet, View } from 'react-native';

import { type VaduvoduKind } from '@/data/vaduvodus/vaduvodu-records';
import { ChoiceChip } from '@/design/buttons/ChoiceChip';
import { FieldHint } from '@/design/form/FieldHint';
import { FieldLabel } from '@/design/form/FieldLabel';
import { Spacing } from '@/design/tokens';
import {
  VADUVODU_KIND_COPY,
  VADUVODU_KIND_HEADING,
  VADUVODU_OUTING_CALENDAR_HELP,
} from '@/vaduvodu/naming/naming-words';

/**
 * Sets the order of the chips. Each value is also the key for its wording and the end of its test
 * id.
 */
const KINDS = ['options', 'outing'] as const;

/**
 * The outing hint joins two sentences, its own detail and the calendar help, because only a plan
 * for one outing gets the calendar line.
 */
const DETAILS = {
  options: VADUVODU_KIND_COPY.options.detail,
  outing: `${VADUVODU_KIND_COPY.outing.detail} ${VADUVODU_OUTING_CALENDAR_HELP}`,
};

interface VaduvoduKindChoiceProps {
  /**
   * While null, no chip is selected and no hint is shown.
   */
  kind: VaduvoduKind | null;
  onChoose: (kind: VaduvoduKind) => void;
  testID?: string;
}

export function VaduvoduKindChoice({
  kind,
  onChoose,
  testID = 'vaduvodu-kind',
}: VaduvoduKindChoiceProps) {
  return (
    <View style={styles.block} testID={testID}>
      <FieldLabel>{VADUVODU_KIND_HEADING}</FieldLabel>
      <View
        accessibilityLabel={VADUVODU_KIND_HEADING}
        accessibilityRole="radiogroup"
        style={styles.choices}
      >
        {KINDS.map((choice) => (
          <ChoiceChip
            accessibilityLabel={VADUVODU_KIND_COPY[choice].label}
            key={choice}
            label={VADUVODU_KIND_COPY[choice].label}
            onPress={() => onChoose(choice)}
            radio
            selected={choice === kind}
            style={styles.choice}
            testID={`${testID}-${choice}`}
          />
        ))}
      </View>
      {kind && <FieldHint testID={`${testID}-detail`}>{DETAILS[kind]}</FieldHint>}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: Spacing.two },
  choices: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.two },
  choice: { flexGrow: 1, minHeight: 48 },
});
