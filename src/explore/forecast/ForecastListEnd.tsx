/*
 * Draws the one button that stands below the days of the forecast. Whether `onShowMore` is passed
 * decides its wording, icon, test id and press action together, so the button offers more days
 * while there are some and the way back to the top after that.
 */
import { StyleSheet } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { SymbolIcon } from '@/design/Symbol';
import { icon } from '@/design/symbol-names';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

const SHOW_MORE = {
  label: 'Show more',
  accessibilityLabel: 'Show more events',
  accessibilityHint: 'Adds the next days of Extended Forecast',
  icon: icon('arrow.down', 'arrow_downward'),
  testID: 'forecast-show-more',
} as const;

const BACK_TO_TOP = {
  label: 'Back to top',
  accessibilityLabel: 'Back to top',
  accessibilityHint: 'Scrolls to the top of Extended Forecast',
  icon: icon('arrow.up', 'arrow_upward'),
  testID: 'forecast-back-to-top',
} as const;

interface ForecastListEndProps {
  /** Given while days remain. */
  onShowMore?: () => void;
  onBackToTop: () => void;
}

export function ForecastListEnd({ onShowMore, onBackToTop }: ForecastListEndProps) {
  const colors = useSaltmereColors();
  // `label` and `icon` are taken out because they are drawn as children; the accessibility words
  // and test id left in `button` go to ButtonFrame. Inside this component `icon` is the chosen
  // entry's symbol and hides the imported helper.
  const { label, icon, ...button } = onShowMore ? SHOW_MORE : BACK_TO_TOP;
  return (
    <ButtonFrame {...button} onPress={onShowMore ?? onBackToTop} style={styles.button}>
      <SymbolIcon color={colors.workspaceLink} names={icon} size={16} weight="semibold" />
      <Text color="workspaceLink" style={styles.label} type="body">
        {label}
      </Text>
    </ButtonFrame>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: 44,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.two,
    paddingHorizontal: Spacing.three,
  },
  label: { fontWeight: '700' },
});
