/*
 * Draws the head of a business page: logo, name, category, then whatever else the page has to
 * offer. The deciding is done in page-rules: contactActions gives only links that may be opened,
 * and placeLine gives an empty string when there is nothing to say. A block whose value is empty
 * drops out, so the column closes up without gaps. The manage button depends on page.canManage and
 * hands the page's id back to the caller; the component keeps no state of its own.
 */
import { StyleSheet, View } from 'react-native';

import { BusinessLogo } from '@/business/kit/BusinessLogo';
import { contactActions, placeLine } from '@/business/public/page-rules';
import { businessCategoryLabel } from '@/data/business/business-categories';
import { type BusinessPage } from '@/data/business/business-records';
import { Button } from '@/design/buttons/Button';
import { partStyles } from '@/design/parts/part-styles';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';
import { openUrl } from '@/platform/outside/links';

/**
 * The style at the end pulls the column up by half of this, so the logo, which comes first,
 * overlaps the cover by 44. Size and overlap change together.
 */
const LOGO_SIZE = 88;

interface BusinessIdentityProps {
  page: BusinessPage;
  onManage: (businessId: string) => void;
}

export function BusinessIdentity({ page, onManage }: BusinessIdentityProps) {
  const actions = contactActions(page);
  const place = placeLine(page);
  // A page without hours gives an empty list, which hides the block. The labels serve as React
  // keys and can't repeat, being the keys of one object.
  const hours = Object.entries(page.hours ?? {});

  return (
    <View style={styles.identity}>
      <BusinessLogo
        ground="background"
        name={page.name}
        size={LOGO_SIZE}
        testID="business-logo"
        uri={page.logoUrl}
      />
      <View>
        <Text accessibilityRole="header" type="title">
          {page.name}
        </Text>
        <Text color="textMuted" type="body">
          {businessCategoryLabel(page.category)}
        </Text>
      </View>
      {page.description ? <Text type="body">{page.description}</Text> : null}
      {actions.length > 0 ? (
        <View style={partStyles.buttonRow}>
          {actions.map(({ key, label, url }) => (
            <Button
              key={key}
              label={label}
              onPress={() => void openUrl(url).catch(() => {})}
              testID={`business-action-${key}`}
              variant="secondary"
            />
          ))}
        </View>
      ) : null}
      {place ? (
        <Text
          color={page.presence === 'multiple' ? 'textMuted' : 'text'}
          testID={page.presence === 'place' ? 'business-address' : undefined}
          type="body"
        >
          {place}
        </Text>
      ) : null}
      {hours.length > 0 ? (
        <View testID="business-hours">
          {hours.map(([label, text]) => (
            <Text color="textMuted" key={label} type="meta">{`${label}: ${text}`}</Text>
          ))}
        </View>
      ) : null}
      {page.canManage ? (
        <Button
          label="Manage your business"
          onPress={() => onManage(page.id)}
          testID="business-manage"
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  identity: { marginTop: -LOGO_SIZE / 2, gap: Spacing.three - Spacing.one },
});
