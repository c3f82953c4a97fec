/*
 * Fills a bottom sheet with an intro on where the event's details come from, an item for each fact
 * with a condition attached, and the host of the source. The wording is worked out elsewhere from
 * the event, and this code lays it out. It keeps no state, so closing depends on the parent acting
 * on `onClose`.
 */
import { type ReactNode } from 'react';
import { View } from 'react-native';

import { sourceLinkFor } from '@/common/web-addresses';
import { eventInformationIntro, factConditions } from '@/community/fact-conditions';
import { type Event } from '@/data/events/event';
import { Button } from '@/design/buttons/Button';
import { BottomSheet } from '@/design/modals/BottomSheet';
import { Text } from '@/design/Text';
import { Field } from '@/event-page/information/Field';

interface EventInformationSheetProps {
  event: Event;
  visible: boolean;
  /**
   * Called by the Close button and handed to the bottom sheet as well. The parent must then turn
   * `visible` off.
   */
  onClose: () => void;
}

export function EventInformationSheet({ event, visible, onClose }: EventInformationSheetProps) {
  // With no usable source the last item is left out. Otherwise its host alone is shown, not the
  // full address.
  const source = sourceLinkFor(event.sourcePostUrl);
  // The fact serves as key and as part of the test id, so a fact must not occur twice in the list.
  // Any fact other than `start-time` is captioned as a location.
  return (
    <BottomSheet
      label="Event information"
      name="event-information"
      onClose={onClose}
      tallest={0.75}
      visible={visible}
    >
      <Text accessibilityRole="header" type="title">
        Event information
      </Text>
      <Text type="body">{eventInformationIntro(event)}</Text>
      {factConditions(event).map(({ fact, label, detail, explanation }) => (
        <Item
          caption={fact === 'start-time' ? 'Start time' : 'Location'}
          key={fact}
          testID={`event-information-${fact}`}
          value={label}
        >
          {detail && (
            <Text color="textMuted" type="body">
              {detail}
            </Text>
          )}
          <Text color="textMuted" type="body">
            {explanation}
          </Text>
        </Item>
      ))}
      {source && (
        <Item caption="Information source" testID="event-information-source" value={source.host} />
      )}
      <Button
        label="Close"
        onPress={onClose}
        testID="event-information-close"
        variant="secondary"
      />
    </BottomSheet>
  );
}

interface ItemProps {
  caption: string;
  value: string;
  /**
   * Left out for the source, which has a value but nothing to explain.
   */
  children?: ReactNode;
  testID: string;
}

function Item({ caption, value, children, testID }: ItemProps) {
  // The test id sits on a view around the whole field, so a search within it finds the value and
  // the explanation.
  return (
    <View testID={testID}>
      <Field label={caption}>
        <Text type="heading">{value}</Text>
        {children}
      </Field>
    </View>
  );
}
