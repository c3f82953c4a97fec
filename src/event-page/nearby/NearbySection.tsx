/*
 * Shows one recommended business with a link out, or nothing. The event and the current time
 * decide eligibility, eligibility decides whether a venue id reaches the loading hook, and the
 * answer is shown only if its address yields a link.
 */
import { type Event } from '@/data/events/event';
import { type NearbyRepository } from '@/data/events/nearby/nearby-repository';
import { Text } from '@/design/Text';
import { Field } from '@/event-page/information/Field';
import { isNearbyEligible, nearbyLinkOf } from '@/event-page/nearby/nearby-rules';
import { useNearbyRecommendation } from '@/event-page/nearby/useNearbyRecommendation';
import { OutsideLink } from '@/event-page/OutsideLink';
import { Section } from '@/event-page/Section';
import { useNow } from '@/shell/now';

interface NearbySectionProps {
  event: Event;
  createRepository?: () => NearbyRepository;
}

/** A business close to the venue, while there is still time to go there. */
export function NearbySection({ event, createRepository }: NearbySectionProps) {
  const isEligible = isNearbyEligible(event, useNow());
  // Null stands for both an ineligible event and a missing venue. Hooks can't be called
  // conditionally, so the lookup is held back through its key instead.
  const venueId = isEligible ? (event.venue?.id ?? null) : null;
  const nearby = useNearbyRecommendation(venueId, createRepository);
  const link = nearbyLinkOf(nearby?.url);
  // Covers loading, no recommendation and an address that gives no link.
  if (!nearby || !link) return null;
  return (
    <Section testID="event-nearby">
      <Field label="Nearby">
        <Text type="heading">{nearby.businessName}</Text>
        <Text color="textMuted" type="body">
          {nearby.line}
        </Text>
        <OutsideLink
          accessibilityHint={`Opens ${link.host}`}
          accessibilityLabel={`Visit ${nearby.businessName}`}
          label="Visit ↗"
          testID="event-nearby-visit"
          url={link.url}
        />
      </Field>
    </Section>
  );
}
