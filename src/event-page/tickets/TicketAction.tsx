import { Pressable, StyleSheet, Text, View } from 'react-native';

import { TICKET_AFFILIATE_TEMPLATE } from '@/common/settings';
import { SymbolIcon } from '@/design/Symbol';
import { SaltmereRadius, SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { FailureNote } from '@/event-page/FailureNote';
import { outboundTicketUrl, type TicketLink } from '@/event-page/tickets/ticket-links';
import { useOutsideOpening } from '@/event-page/useOutsideOpening';

export const PAID_LINK_DISCLOSURE = 'Paid link: Saltmere may earn a commission if you buy tickets.';

interface TicketActionProps {
  link: TicketLink;
  saleNote?: string | null;
  affiliateTemplate?: string;
}

export function TicketAction({
  link,
  saleNote,
  affiliateTemplate = TICKET_AFFILIATE_TEMPLATE,
}: TicketActionProps) {
  const colors = useSaltmereColors();
  const { failure, open } = useOutsideOpening();
  const { url, affiliate } = outboundTicketUrl(link.url, affiliateTemplate);
  const ink = { color: colors.onAccentStrong };
  const note = [SaltmereType.meta, { color: colors.textMuted }];
  const hint = `Opens the ticket page on ${link.provider}`;
  return (
    <View style={styles.column}>
      <Pressable
        accessibilityHint={affiliate ? `${hint}. ${PAID_LINK_DISCLOSURE}` : hint}
        accessibilityLabel="Get Tickets"
        accessibilityRole="link"
        onPress={() => open('the ticket page', url)}
        style={({ pressed }) => [
          styles.button,
          { backgroundColor: colors.accentStrong },
          pressed && styles.pressed,
        ]}
        testID="event-tickets"
      >
        <SymbolIcon
          color={colors.onAccentStrong}
          names={{ ios: 'ticket', android: 'confirmation_number', web: 'confirmation_number' }}
          size={20}
          weight="semibold"
        />
        <Text style={[styles.label, ink]}>Get Tickets ↗</Text>
        {/* Cut in the middle: whose site it is stands at the end of its name. */}
        <Text ellipsizeMode="middle" numberOfLines={1} style={[styles.provider, ink]}>
          {`via ${link.provider}`}
        </Text>
      </Pressable>
      {saleNote && (
        <Text style={note} testID="event-ticket-sale">
          {saleNote}
        </Text>
      )}
      {affiliate && (
        <Text style={note} testID="event-ticket-paid-link">
          {PAID_LINK_DISCLOSURE}
        </Text>
      )}
      <FailureNote testID="event-tickets-failed" text={failure} />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: Spacing.one },
  button: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.two,
    borderRadius: SaltmereRadius.pill,
    paddingHorizontal: Spacing.three,
  },
  pressed: { opacity: 0.8 },
  label: { ...SaltmereType.heading, flexShrink: 1 },
  provider: { ...SaltmereType.caption, flex: 1, textAlign: 'right' },
});
