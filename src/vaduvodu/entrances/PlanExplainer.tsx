/*
 * Shows a button that unfolds a short list of terms and their meanings beneath itself. The words
 * come from `plan-with-friends-words`; whether the list is open is held in this component alone,
 * so it starts closed on each mount. The button's label is the same in both states: the hint,
 * `aria-expanded` and the icon tell them apart.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { SymbolIcon } from '@/design/Symbol';
import { FOLD_ICON, UNFOLD_ICON } from '@/design/symbol-names';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import {
  PLAN_WITH_FRIENDS_EXPLAINER,
  PLAN_WITH_FRIENDS_EXPLAINER_HIDE_HINT,
  PLAN_WITH_FRIENDS_EXPLAINER_SHOW_HINT,
  PLAN_WITH_FRIENDS_EXPLAINER_TOGGLE,
} from '@/vaduvodu/entrances/plan-with-friends-words';

/** Says on request how Going, Saved and a Vaduvodu differ. */
export function PlanExplainer() {
  const colors = useSaltmereColors();
  const [open, setOpen] = useState(false);
  // The lines are not rendered while closed, so a screen reader can't come upon them. Each term is
  // a key and, in lower case, the end of a test ID ('Going' gives
  // `plan-with-friends-explainer-going`), so no two terms may be alike.
  return (
    <View>
      <ButtonFrame
        accessibilityHint={
          open ? PLAN_WITH_FRIENDS_EXPLAINER_HIDE_HINT : PLAN_WITH_FRIENDS_EXPLAINER_SHOW_HINT
        }
        accessibilityLabel={PLAN_WITH_FRIENDS_EXPLAINER_TOGGLE}
        aria-expanded={open}
        onPress={() => setOpen(!open)}
        style={styles.toggle}
        testID="plan-with-friends-explainer-toggle"
      >
        <Text color="accentText" type="label">
          {PLAN_WITH_FRIENDS_EXPLAINER_TOGGLE}
        </Text>
        <SymbolIcon
          color={colors.accentText}
          names={open ? FOLD_ICON : UNFOLD_ICON}
          size={14}
          weight="semibold"
        />
      </ButtonFrame>
      {open && (
        <View style={styles.lines} testID="plan-with-friends-explainer">
          {PLAN_WITH_FRIENDS_EXPLAINER.map(({ term, meaning }) => (
            <Text
              color="textMuted"
              key={term}
              testID={`plan-with-friends-explainer-${term.toLowerCase()}`}
              type="meta"
            >
              <Text style={styles.term}>{`${term}: `}</Text>
              {meaning}
            </Text>
          ))}
        </View>
      )}
    </View>
  );
}

/**
 * `flex-start` keeps the pressable area as wide as its words instead of the whole card.
 */
const styles = StyleSheet.create({
  toggle: {
    minHeight: 44,
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.one,
  },
  lines: { gap: Spacing.two, paddingBottom: Spacing.two },
  term: { fontWeight: '700' },
});
