/*
 * Shows an event's price or cover and its deals in one section, the price in the stronger style.
 */
import { Text } from 'react-native';

import { type Event } from '@/data/event';
import { SaltmereType } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { Field } from '@/event-page/Field';
import { Section } from '@/event-page/Section';

export function CostAndDeals({ event }: { event: Event }) {
  const colors = useSaltmereColors();
  const { priceOrCover, dealSummary } = event;
  // Empty strings count as missing too, so no label stands over an empty section. The ternaries
  // below keep such a string from being rendered outside a `Text`.
  if (!priceOrCover && !dealSummary) return null;
  return (
    <Section testID="cost-and-deals">
      <Field label="Cost & deals">
        {priceOrCover ? (
          <Text style={[SaltmereType.heading, { color: colors.text }]}>{priceOrCover}</Text>
        ) : null}
        {dealSummary ? (
          <Text style={[SaltmereType.body, { color: colors.textMuted }]}>{dealSummary}</Text>
        ) : null}
      </Field>
    </Section>
  );
}
