/*
 * Shows one imported post as a card with its title, status, known facts and the controls that
 * apply to it. The card does not work out what is allowed: the caller passes callbacks, and one
 * that is absent leaves its control out. The callbacks become a list of named buttons, and those
 * names also form the React keys and test IDs. The status picks the chip's label and tone, and for
 * two statuses an extra line that says what is missing or awaited.
 */
import { View } from 'react-native';

import { Aside } from '@/business-connections/kit/Aside';
import { Chip, type ChipTone, TestPostLabel } from '@/business-connections/kit/Chip';
import { importStyles } from '@/business-connections/kit/import-styles';
import { LinkButton } from '@/business-connections/kit/LinkButton';
import { formatLocalDate } from '@/business-connections/local-time';
import { itemTitle, itemWhen } from '@/business-connections/page/item-words';
import { missingLine } from '@/business-connections/words/imports-line-words';
import {
  IMPORTS_COPY as COPY,
  ITEM_STATUS_LABEL,
} from '@/business-connections/words/imports-words';
import { type ImportItem, type ImportItemStatus } from '@/data/business/imports-records';
import { Button, type ButtonProps } from '@/design/buttons/Button';
import { Card } from '@/design/parts/Card';
import { partStyles } from '@/design/parts/part-styles';
import { Text } from '@/design/Text';

/** An absent callback hides its control. */
export interface ImportItemActions {
  /**
   * True while an operation on this very item runs. It holds back the detail, remove and dismiss
   * buttons, while opening the event or the post stays possible.
   */
  busy: boolean;
  onAddDetail?: () => void;
  onOpenEvent?: () => void;
  onRemove?: () => void;
  onDismiss?: () => void;
  onOpenPost?: () => void;
}

interface ImportItemCardProps {
  item: ImportItem;
  timeZone: string;
  actions: ImportItemActions;
}

/**
 * Typed as a full record, so a status added to ImportItemStatus fails to compile until it is given
 * a tone here.
 */
const ITEM_STATUS_TONE: Record<ImportItemStatus, ChipTone> = {
  published: 'good',
  'needs-detail': 'attention',
  'waiting-place': 'attention',
  ready: 'good',
  'already-listed': 'good',
  withdrawn: 'quiet',
  dismissed: 'quiet',
  suppressed: 'quiet',
  'test-held': 'quiet',
  'not-event': 'quiet',
  past: 'quiet',
};

/**
 * Describes each possible button and keeps those that have a callback. The order of the keys is
 * the order on screen.
 */
function buttonsOf({ busy, ...actions }: ImportItemActions): [name: string, ButtonProps][] {
  const buttons: Record<string, ButtonProps> = {
    detail: {
      label: COPY.addDetail,
      accessibilityHint: COPY.addDetailHint,
      onPress: actions.onAddDetail,
      disabled: busy,
    },
    open: {
      label: COPY.openEvent,
      accessibilityHint: COPY.openEventHint,
      onPress: actions.onOpenEvent,
      variant: 'secondary',
    },
    remove: {
      label: COPY.removeEvent,
      accessibilityHint: COPY.removeEventHint,
      onPress: actions.onRemove,
      variant: 'text',
      busy,
    },
    dismiss: {
      label: COPY.dismiss,
      accessibilityHint: COPY.dismissHint,
      onPress: actions.onDismiss,
      variant: 'text',
      busy,
    },
  };
  // With only `onOpenEvent` and `onRemove` given, this leaves 'open' and 'remove', in that order.
  // With no callbacks the list is empty and the card draws no button row.
  return Object.entries(buttons).filter(([, { onPress }]) => onPress);
}

export function ImportItemCard({ item, timeZone, actions }: ImportItemCardProps) {
  const { id, status } = item;
  const title = itemTitle(item);
  const when = itemWhen(item);
  // The posting date depends on the time zone: a post from late evening in one zone can fall on
  // the next day in another.
  const posted = formatLocalDate(item.postedAt, timeZone);
  const buttons = buttonsOf(actions);

  // Several cards can carry the same button label, so each button's accessibility label adds the
  // item's title to tell them apart. The title, chip and post date don't depend on the callbacks,
  // so an item without any controls still shows them.
  return (
    <Card testID={`business-import-item-${id}`}>
      <View style={importStyles.section}>
        <Text accessibilityRole="header" style={partStyles.strong}>
          {title}
        </Text>
        <View style={partStyles.buttonRow}>
          <Chip
            label={ITEM_STATUS_LABEL[status]}
            testID={`business-import-item-status-${id}`}
            tone={ITEM_STATUS_TONE[status]}
          />
          {item.test ? <TestPostLabel testID={`business-import-item-test-${id}`} /> : null}
        </View>
        <View>
          {when ? <Text type="body">{when}</Text> : null}
          {item.placeName ? <Aside>{item.placeName}</Aside> : null}
          {posted ? <Aside>{`${COPY.knownPosted} ${posted}`}</Aside> : null}
        </View>
        {status === 'needs-detail' ? (
          <Text testID={`business-import-item-missing-${id}`} type="meta">
            {missingLine(item.missing)}
          </Text>
        ) : null}
        {status === 'waiting-place' ? (
          <Text testID={`business-import-item-waiting-${id}`} type="meta">
            {item.reason === 'other-venue' ? COPY.placeOtherVenue : COPY.placeWaiting}
          </Text>
        ) : null}
        {buttons.length > 0 ? (
          <View style={[partStyles.buttonRow, importStyles.besideText]}>
            {buttons.map(([name, button]) => (
              <Button
                key={name}
                {...button}
                accessibilityLabel={`${button.label}: ${title}`}
                style={button.variant === 'text' && importStyles.flush}
                testID={`business-import-item-${name}-${id}`}
              />
            ))}
          </View>
        ) : null}
        {actions.onOpenPost ? (
          <LinkButton
            accessibilityHint="Opens Facebook"
            label={COPY.seePost}
            onPress={actions.onOpenPost}
            testID={`business-import-item-post-${id}`}
          />
        ) : null}
      </View>
    </Card>
  );
}
