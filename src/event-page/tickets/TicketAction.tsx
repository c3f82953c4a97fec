/*
 * Shows the ticket button with the seller's name, and below it the sale note, the paid-link
 * disclosure and a failure note as they apply. The link's address first goes through
 * outboundTicketUrl, which settles both the address to open and whether it counts as an affiliate
 * link. That one answer drives the press, the spoken hint and the visible disclosure, so they
 * can't disagree. A press goes through useOutsideOpening, whose failure text feeds the note.
 */
import { StyleSheet, View } from 'react-native';

import { TICKET_AFFILIATE_TEMPLATE } from '@/common/settings';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { FailureNote } from '@/design/notices/FailureNote';
import { SymbolIcon } from '@/design/Symbol';
import { icon } from '@/design/symbol-names';
import { Text } from '@/design/Text';
import { SaltmereRadius, SaltmereType, Spacing } from '@/design/tokens';
import { useVeryLargeText } from '@/design/useLargeText';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { outboundTicketUrl, type TicketLink } from '@/event-page/tickets/ticket-links';
import { useOutsideOpening } from '@/platform/outside/useOutsideOpening';

/**
 * Used in the hint as well as on screen, so screen reader users can hear it before they press.
 */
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
  // Only the opened address changes: the button and hint still name link.provider, so a press may
  // pass through the template's site while the words say ticketmaster.com.
  const { url, affiliate } = outboundTicketUrl(link.url, affiliateTemplate);
  // At very large text sizes the row wraps and the provider gets a full line of its own instead of
  // squeezing the label.
  const stacks = useVeryLargeText();
  const hint = `Opens the ticket page on ${link.provider}`;
  return (
    <View style={styles.column}>
      <ButtonFrame
        accessibilityHint={affiliate ? `${hint}. ${PAID_LINK_DISCLOSURE}` : hint}
        accessibilityLabel="Get Tickets"
        accessibilityRole="link"
        onPress={() => open('the ticket page', url)}
        pressedStyle={styles.pressed}
        style={[styles.button, stacks && styles.stacked, { backgroundColor: colors.accentStrong }]}
        testID="event-tickets"
      >
        <SymbolIcon
          color={colors.onAccentStrong}
          names={icon('ticket', 'confirmation_number')}
          size={20}
          weight="semibold"
        />
        <Text color="onAccentStrong" style={styles.label}>
          Get Tickets ↗
        </Text>
        {/* Cut in the middle: whose site it is stands at the end of its name. */}
        <Text
          color="onAccentStrong"
          ellipsizeMode="middle"
          numberOfLines={1}
          style={[styles.provider, stacks && styles.ownLine]}
        >
          {`via ${link.provider}`}
        </Text>
      </ButtonFrame>
      {saleNote && (
        <Text color="textMuted" testID="event-ticket-sale" type="meta">
          {saleNote}
        </Text>
      )}
      {affiliate && (
        <Text color="textMuted" testID="event-ticket-paid-link" type="meta">
          {PAID_LINK_DISCLOSURE}
        </Text>
      )}
      <FailureNote testID="event-tickets-failed" text={failure} />
    </View>
  );
}

/**
 * The button has a minimum height and not a fixed one, so wrapped text can make it taller. In a
 * single row the provider fills the space beside the label; ownLine then overrides its basis and
 * alignment, which is why it comes later in the style array.
 */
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
  stacked: { flexWrap: 'wrap', justifyContent: 'center', rowGap: 0, paddingVertical: Spacing.two },
  ownLine: { flexBasis: '100%', textAlign: 'center' },
  pressed: { opacity: 0.8 },
  label: { ...SaltmereType.heading, flexShrink: 1 },
  provider: { ...SaltmereType.caption, flex: 1, textAlign: 'right' },
});
