/*
 * Lets the member take out an event that isn't shown to them, with nothing known of it but its id.
 */
import { StyleSheet, View } from 'react-native';

import { type Event } from '@/data/events/event';
import { TextLink } from '@/design/buttons/TextLink';
import { useRowRule } from '@/design/RowList';
import { Text } from '@/design/Text';
import { summaryRowStyle } from '@/vaduvodu/itinerary/EventSummary';
import { VADUVODU_NOTICE_REMOVE } from '@/vaduvodu/itinerary/itinerary-words';

/**
 * Stands where a title would, both in the button's spoken label and in what `onRemove` is given.
 * The words that tell of the removal are made from that title, so they give nothing away either.
 */
const TITLE = 'a hidden event';

interface HiddenEventRowProps {
  id: string;
  first: boolean;
  onRemove: (event: Pick<Event, 'id' | 'title'>) => void;
}

/** Stands for an event whose poster the member has hidden, and shows nothing that they wrote. */
export function HiddenEventRow({ id, first, onRemove }: HiddenEventRowProps) {
  // The hook is called within the style list, so no early return may be put before it.
  return (
    <View style={[summaryRowStyle, useRowRule(first)]} testID={`vaduvodu-hidden-${id}`}>
      <Text color="textMuted" style={styles.words} type="body">
        {"An event from a member you've hidden"}
      </Text>
      <TextLink
        accessibilityLabel={`Remove ${TITLE} from your Vaduvodu`}
        centered
        label={VADUVODU_NOTICE_REMOVE}
        onPress={() => onRemove({ id, title: TITLE })}
        testID={`vaduvodu-hidden-${id}-remove`}
      />
    </View>
  );
}

const styles = StyleSheet.create({ words: { flex: 1 } });
