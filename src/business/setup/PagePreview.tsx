/*
 * Draws the top of a business page from a setup draft: cover band, logo, name and category. It
 * keeps no state of its own, so an edit shows as soon as the changed draft is passed in. Photos
 * the member picked go before those the Facebook Page suggested.
 */
import { Image } from 'expo-image';
import { StyleSheet, View } from 'react-native';

import { BusinessLogo } from '@/business/kit/BusinessLogo';
import { type BusinessSetupDraft } from '@/business/setup/setup-draft';
import { nonBlank } from '@/data/backend/row-fields';
import { businessCategoryLabel } from '@/data/business/business-categories';
import { FieldHint } from '@/design/form/FieldHint';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

/** The top of the business’s page, as it will look. */
export function PagePreview({ draft }: { draft: BusinessSetupDraft }) {
  const { surface, border, anchor } = useSaltmereColors();
  // An emptied name is an empty string, not null, so `??` would leave the heading blank here.
  const name = draft.name || 'Your business';
  // With neither a picked cover nor a suggested one, no image is drawn and the band keeps its
  // plain colour.
  const cover = draft.cover?.uri ?? nonBlank(draft.suggestion?.coverUrl);
  const logo = draft.logo?.uri ?? nonBlank(draft.suggestion?.logoUrl);

  return (
    <View
      style={[styles.card, { backgroundColor: surface, borderColor: border }]}
      testID="business-preview"
    >
      <View style={[styles.cover, { backgroundColor: anchor }]}>
        {cover ? (
          <Image
            accessibilityLabel=""
            source={{ uri: cover }}
            style={StyleSheet.absoluteFill}
            testID="business-preview-cover"
          />
        ) : null}
      </View>
      <View style={styles.identity}>
        <BusinessLogo
          ground="surface"
          name={name}
          size={64}
          testID="business-preview-logo"
          uri={logo}
        />
        <View style={styles.words}>
          <Text type="eventTitle">{name}</Text>
          <FieldHint>{businessCategoryLabel(draft.category)}</FieldHint>
        </View>
      </View>
    </View>
  );
}

/**
 * The cover's fixed height keeps the band there without an image, since the absolutely placed
 * image adds no height. `overflow` clips it to the card's rounded corners, and `flex` keeps a long
 * name beside the logo.
 */
const styles = StyleSheet.create({
  card: { borderWidth: 1, borderRadius: SaltmereRadius.card, overflow: 'hidden' },
  cover: { height: 120 },
  identity: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.two,
    padding: Spacing.three - Spacing.one,
  },
  words: { flex: 1 },
});
