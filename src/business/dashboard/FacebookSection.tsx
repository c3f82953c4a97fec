/*
 * Shows how a business stands with its Facebook Page: an invitation to connect when there is none,
 * otherwise a card with the Page's name, a chip for the state of its imports and a line that
 * explains it. The words and the tone of the chip come from `importsStanding`, so this code takes
 * no decision about the state itself. Both ways on are left to the caller's callbacks.
 */
import { StyleSheet, View } from 'react-native';

import { importsStanding } from '@/business/dashboard/dashboard-words';
import { LinkRow } from '@/business/dashboard/LinkRow';
import { Chip } from '@/business-connections/kit/Chip';
import { BUSINESS_CONNECTIONS_COPY } from '@/business-connections/words/connections-words';
import { type DashboardFacebook } from '@/data/business/business-records';
import { TextLink } from '@/design/buttons/TextLink';
import { FieldHint } from '@/design/form/FieldHint';
import { Card } from '@/design/parts/Card';
import { partStyles } from '@/design/parts/part-styles';
import { Section } from '@/design/parts/Section';
import { Text } from '@/design/Text';
import { Spacing } from '@/design/tokens';

interface FacebookSectionProps {
  /**
   * Null means that no Page is connected, and decides which of the two cards is drawn.
   */
  page: DashboardFacebook | null;
  onConnect: () => void;
  /**
   * Gets the id of the connection, not of the business or the Page's name.
   */
  onManage: (connectionId: string) => void;
}

export function FacebookSection({ page, onConnect, onManage }: FacebookSectionProps) {
  return (
    <Section testID="business-facebook" title="Facebook">
      {page ? (
        <PageCard onManage={onManage} page={page} />
      ) : (
        <Card>
          <Text type="body">
            Connect your Facebook Page and the events you post there appear here automatically.
          </Text>
          <LinkRow>
            <TextLink
              label={BUSINESS_CONNECTIONS_COPY.connect}
              onPress={onConnect}
              testID="business-connect-facebook"
            />
          </LinkRow>
        </Card>
      )}
    </Section>
  );
}

function PageCard({
  page,
  onManage,
}: {
  page: DashboardFacebook;
  onManage: (connectionId: string) => void;
}) {
  // The explanation is split off for the hint below, and what remains, `label` and `tone`, is
  // spread onto the chip. A field added to what `importsStanding` returns would reach the chip
  // too.
  const { line, ...chip } = importsStanding(page);
  const { openPage } = BUSINESS_CONNECTIONS_COPY;
  return (
    <Card>
      <View style={styles.name}>
        <Text style={partStyles.strong}>{page.pageName}</Text>
        <Chip {...chip} testID="business-facebook-state" />
      </View>
      <FieldHint testID="business-facebook-line">{line}</FieldHint>
      <LinkRow>
        <TextLink
          accessibilityLabel={`${openPage}: ${page.pageName}`}
          label={openPage}
          onPress={() => onManage(page.connectionId)}
          testID="business-manage-facebook"
        />
      </LinkRow>
    </Card>
  );
}

const styles = StyleSheet.create({
  name: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: Spacing.two },
});
