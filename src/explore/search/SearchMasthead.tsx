/*
 * Builds the masthead of the search page, with the field beside the back button and the summary as
 * its content. The text is controlled: the field shows what the caller passes, and each change
 * goes back through onChangeText.
 */
import { DestinationMasthead } from '@/design/destination/DestinationMasthead';
import { MASTHEAD_LINE_TYPE } from '@/design/destination/MastheadLine';
import { SearchField } from '@/design/form/SearchField';
import { Text } from '@/design/Text';
import { useVeryLargeText } from '@/design/useLargeText';

interface SearchMastheadProps {
  text: string;
  onChangeText: (text: string) => void;
  summary: string;
  onBack: () => void;
}

export function SearchMasthead({ text, onChangeText, summary, onBack }: SearchMastheadProps) {
  // The summary can quote up to 120 letters of what was typed, so very large text gets four lines
  // before it is cut.
  const summaryLines = useVeryLargeText() ? 4 : 2;
  return (
    <DestinationMasthead
      backTestID="search-back"
      besideBack={
        <SearchField
          accessibilityLabel="Search events"
          autoFocus
          clearTestID="search-clear"
          onChangeText={onChangeText}
          onDark
          placeholder="Events, venues, cities, categories"
          testID="search-input"
          value={text}
        />
      }
      onBack={onBack}
    >
      <Text
        color="onAnchorMuted"
        live
        numberOfLines={summaryLines}
        style={MASTHEAD_LINE_TYPE}
        testID="search-summary"
      >
        {summary}
      </Text>
    </DestinationMasthead>
  );
}
