/*
 * Asks what the member wants to share and draws only those ways for which the caller passes
 * callbacks. The business row stands by itself, while the photo buttons and the typed details
 * share one group that is drawn in any case. Nothing is remembered here: a press goes straight to
 * its callback.
 */
import { StyleSheet, View } from 'react-native';

import { IconDisc } from '@/beacon/hero/IconDisc';
import { BeaconButton } from '@/design/buttons/BeaconButton';
import { SecondaryButton } from '@/design/buttons/BeaconSecondaryButton';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { icon } from '@/design/symbol-names';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/**
 * Made once for the module, so every render hands on the same icon values.
 */
const CAMERA = icon('camera.fill', 'photo_camera');
const STOREFRONT = icon('storefront', 'storefront');

interface BeaconShareChoicesProps {
  /**
   * Without it the whole business row is left out.
   */
  onBusinessEvent?: () => void;
  /**
   * Taking and choosing come and go together: null removes both buttons and makes room for
   * photoNote.
   */
  photos: { onTake: () => void; onChoose: () => void } | null;
  /** Stands in the place of the photo choices while there are none. */
  photoNote?: string;
  /**
   * It also changes the text of the group, which speaks of entering what you know only when there
   * is a button for it.
   */
  onEnterDetails?: () => void;
}

/**
 * A photoNote given along with photos is not shown. The note ends in a ternary because a plain &&
 * would pass an empty note on as a child of the View, and React Native allows strings only inside
 * Text. With no photos, note or onEnterDetails, the group still shows its heading and text.
 */
export function BeaconShareChoices({
  onBusinessEvent,
  photos,
  photoNote,
  onEnterDetails,
}: BeaconShareChoicesProps) {
  const { anchorSurface } = useSaltmereColors();
  return (
    <View style={styles.choices} testID="beacon-share">
      <Text
        accessibilityRole="header"
        color="onAnchorMuted"
        style={styles.question}
        testID="beacon-masthead-line"
        type="body"
      >
        What do you want to share?
      </Text>
      {onBusinessEvent && <BusinessRow onPress={onBusinessEvent} />}
      <View style={[styles.group, { backgroundColor: anchorSurface }]} testID="beacon-discovered">
        <Text accessibilityRole="header" color="onAnchor" type="heading">
          Something I discovered
        </Text>
        <Text color="onAnchorMuted" type="body">
          {onEnterDetails
            ? 'Spot an event Saltmere is missing? Share a photo of the flyer, or enter what you know.'
            : 'Spot an event Saltmere is missing? Share a photo of the flyer or sign.'}
        </Text>
        {photos && (
          <>
            <BeaconButton
              icon={CAMERA}
              label="Take a photo"
              onPress={photos.onTake}
              prominent
              testID="beacon-take-photo"
            />
            <SecondaryButton
              label="Choose a photo"
              onPress={photos.onChoose}
              testID="beacon-choose-photo"
              tone="anchor"
            />
          </>
        )}
        {!photos && photoNote ? (
          <Text color="onAnchor" testID="beacon-photo-note" type="body">
            {photoNote}
          </Text>
        ) : null}
        {onEnterDetails && (
          <SecondaryButton
            label="Enter details"
            onPress={onEnterDetails}
            testID="beacon-enter-details"
            tone="anchor"
          />
        )}
      </View>
    </View>
  );
}

/**
 * Both strings are used twice, on screen and as the label or hint of the button, so what is read
 * aloud matches what is seen.
 */
const BUSINESS_TITLE = 'An event for a business I manage';
const BUSINESS_DETAIL = 'Publish it on your Saltmere business page';

/**
 * The whole row is one button, and the › is hidden from screen readers because it would add only
 * noise to the label.
 */
function BusinessRow({ onPress }: { onPress: () => void }) {
  const { anchorSurface } = useSaltmereColors();
  return (
    <ButtonFrame
      accessibilityHint={BUSINESS_DETAIL}
      accessibilityLabel={BUSINESS_TITLE}
      onPress={onPress}
      style={[styles.group, styles.business, { backgroundColor: anchorSurface }]}
      testID="beacon-business-event"
    >
      <IconDisc icon={STOREFRONT} iconSize={20} size={40} tint="accentStrong" />
      <View style={styles.words}>
        <Text color="onAnchor" type="heading">
          {BUSINESS_TITLE}
        </Text>
        <Text color="onAnchorMuted" type="meta">
          {BUSINESS_DETAIL}
        </Text>
      </View>
      <Text aria-hidden color="onAnchorMuted" type="title">
        ›
      </Text>
    </ButtonFrame>
  );
}

/**
 * business is laid over group: the row keeps the padding, gap and radius of the other group but
 * sets its children side by side. words takes the width that the disc and the › leave, so a long
 * title wraps and does not push the › out of the row.
 */
const styles = StyleSheet.create({
  choices: { gap: Spacing.three - Spacing.one },
  question: { textAlign: 'center' },
  group: {
    gap: Spacing.three - Spacing.one,
    padding: Spacing.three,
    borderRadius: SaltmereRadius.card,
  },
  business: { minHeight: 72, flexDirection: 'row', alignItems: 'center' },
  words: { flex: 1, gap: Spacing.half },
});
