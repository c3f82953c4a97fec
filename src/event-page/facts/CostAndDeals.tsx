/*
 * Shows an event's price and deals, each left out when missing. With neither, the whole section
 * goes, its rule included.
 */
import { type Event } from '@/data/events/event';
import { Text } from '@/design/Text';
import { Field } from '@/event-page/information/Field';
import { Section } from '@/event-page/Section';

export function CostAndDeals({ event }: { event: Event }) {
  const { priceOrCover, dealSummary } = event;
  // An empty string counts as missing, here and in the checks below.
  if (!priceOrCover && !dealSummary) return null;
  return (
    <Section testID="cost-and-deals">
      <Field label="Cost & deals">
        {priceOrCover ? <Text type="heading">{priceOrCover}</Text> : null}
        {dealSummary ? (
          <Text color="textMuted" type="body">
            {dealSummary}
          </Text>
        ) : null}
      </Field>
    </Section>
  );
}
