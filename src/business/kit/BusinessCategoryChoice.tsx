/*
 * Shows the business categories as a row of chips that act as one radio group, with the choice
 * held by the parent.
 */
import { View } from 'react-native';

import { BUSINESS_CATEGORIES, type BusinessCategory } from '@/data/business/business-categories';
import { ChoiceChip } from '@/design/buttons/ChoiceChip';
import { partStyles } from '@/design/parts/part-styles';

interface BusinessCategoryChoiceProps {
  /**
   * A plain string, so it may match no category key; then no chip is selected.
   */
  value: string;
  onChange: (category: BusinessCategory) => void;
  /** The stem of each chip’s id. */
  testID?: string;
}

/**
 * Without a testID the chips get none either, rather than ids that begin with "undefined".
 */
export function BusinessCategoryChoice({ value, onChange, testID }: BusinessCategoryChoiceProps) {
  return (
    <View accessibilityLabel="Category" accessibilityRole="radiogroup" style={partStyles.buttonRow}>
      {BUSINESS_CATEGORIES.map(({ key, label }) => (
        <ChoiceChip
          key={key}
          label={label}
          onPress={() => onChange(key)}
          radio
          selected={key === value}
          testID={testID && `${testID}-${key}`}
        />
      ))}
    </View>
  );
}
