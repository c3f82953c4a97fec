/*
 * Renders one notice as a row: a bold headline, then the day and venue, then the notice's own
 * message, with a remove link after them when the caller passes a handler. The wording comes from
 * the itinerary helpers, and a part that comes out empty is left out. The row keeps no state, so
 * taking the notice off the list is up to `onRemove`.
 */
import { StyleSheet, View } from 'react-native';

import { lineOf } from '@/common/line-of';
import { type CancelledNotice, type VaduvoduNotice } from '@/data/vaduvodus/vaduvodu-records';
import { TextLink } from '@/design/buttons/TextLink';
import { useRowRule } from '@/design/RowList';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { summaryRowStyle } from '@/vaduvodu/itinerary/EventSummary';
import { noticeDayLabel } from '@/vaduvodu/itinerary/itinerary-days';
import {
  VADUVODU_NOTICE_REMOVE,
  vaduvoduEventNoticeLine,
} from '@/vaduvodu/itinerary/itinerary-words';

/**
 * A bare CancelledNotice fits too, since whatever only VaduvoduNotice has is optional here.
 */
export type ShownNotice = CancelledNotice & Partial<VaduvoduNotice>;

interface VaduvoduNoticeRowProps {
  notice: ShownNotice;
  first: boolean;
  testID: string;
  onRemove?: () => void;
}

/** An event that was cancelled or postponed. */
export function VaduvoduNoticeRow({ notice, first, testID, onRemove }: VaduvoduNoticeRowProps) {
  const rule = useRowRule(first);
  // A notice without a kind reads as cancelled, as in "Cancelled: Jazz".
  const line = vaduvoduEventNoticeLine(notice.kind ?? 'cancelled', notice.title);
  const details = lineOf(noticeDayLabel(notice.localDate), notice.venueName);
  // The words form one accessible element, read as a single label joined by ". ". The remove link
  // stays outside it so that it can be reached by itself.
  return (
    <View style={[summaryRowStyle, rule]} testID={testID}>
      <View
        accessibilityLabel={[line, details, notice.message].filter(Boolean).join('. ')}
        accessible
        role="note"
        style={styles.words}
      >
        <Text style={styles.line} type="body">
          {line}
        </Text>
        {details ? (
          <Text color="textMuted" type="meta">
            {details}
          </Text>
        ) : null}
        {notice.message ? (
          <Text color="textMuted" lines={3} type="meta">
            {notice.message}
          </Text>
        ) : null}
      </View>
      {onRemove && (
        <TextLink
          accessibilityLabel={`Remove ${notice.title} from your Vaduvodu`}
          centered
          label={VADUVODU_NOTICE_REMOVE}
          onPress={onRemove}
          testID={`${testID}-remove`}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  words: { flex: 1, gap: Spacing.half },
  line: { fontWeight: '700' },
});
