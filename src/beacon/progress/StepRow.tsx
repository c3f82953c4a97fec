/*
 * Draws one step of a progress list: a round mark, a label and a line of detail. The row is a
 * single accessible element, so its state, which sighted users get from the mark, the colour and
 * the weight, is also put into words in its label.
 */
import { Platform, StyleSheet, View } from 'react-native';

import { type ProgressStep } from '@/beacon/progress/progress-steps';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/**
 * Spoken after the step's label, as in "Photo received: done".
 */
const SAID = { done: 'done', active: 'in progress', upcoming: 'to come' };

/** ARIA allows a name only with a role, and no selection on a plain row. */
const activeState = (active: boolean) =>
  Platform.OS === 'web'
    ? ({ role: 'group', 'aria-current': active ? 'step' : undefined } as const)
    : { 'aria-selected': active };

/**
 * The detail is drawn but is not part of the accessible name.
 */
export function StepRow({ step }: { step: ProgressStep }) {
  const { key, label, detail, state } = step;
  return (
    <View
      accessibilityLabel={`${label}: ${SAID[state]}`}
      accessible
      style={styles.row}
      testID={`beacon-step-${key}`}
      {...activeState(state === 'active')}
    >
      <StepMark state={state} />
      <View style={styles.words}>
        <Text
          color={state === 'upcoming' ? 'textMuted' : 'text'}
          style={state === 'active' && styles.active}
          testID={`beacon-step-${key}-${state}`}
          type="body"
        >
          {label}
        </Text>
        <Text color="textMuted" type="meta">
          {detail}
        </Text>
      </View>
    </View>
  );
}

/**
 * Hidden from assistive technology, since the row's label already tells the state.
 */
function StepMark({ state }: Pick<ProgressStep, 'state'>) {
  const { accentText, border } = useSaltmereColors();
  // A filled disc is done, a thick ring is active and a thin, paler-bordered ring is still to
  // come.
  const look = {
    done: { backgroundColor: accentText },
    active: { borderWidth: 2.5, borderColor: accentText },
    upcoming: { borderWidth: 1.5, borderColor: border },
  };
  // The tick ignores the user's font scale because the disc around it stays 22 wide.
  return (
    <View aria-hidden style={[styles.mark, look[state]]}>
      {state === 'done' && (
        <Text allowFontScaling={false} color="surface" type="label">
          ✓
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: Spacing.three - Spacing.one },
  words: { flex: 1 },
  active: { fontWeight: '800' },
  mark: { width: 22, height: 22, borderRadius: 11, alignItems: 'center', justifyContent: 'center' },
});
