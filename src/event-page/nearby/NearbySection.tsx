import { Text } from 'react-native';

import { type Event } from '@/data/event';
import { type NearbyRepository } from '@/data/nearby-repository';
import { SaltmereType } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { Field } from '@/event-page/Field';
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
  const colors = useSaltmereColors();
  const isEligible = isNearbyEligible(event, useNow());
  const venueId = isEligible ? (event.venue?.id ?? null) : null;
  const nearby = useNearbyRecommendation(venueId, createRepository);
  const link = nearbyLinkOf(nearby?.url);
  if (!nearby || !link) return null;
  return (
    <Section testID="event-nearby">
      <Field label="Nearby">
        <Text style={[SaltmereType.heading, { color: colors.text }]}>{nearby.businessName}</Text>
        <Text style={[SaltmereType.body, { color: colors.textMuted }]}>{nearby.line}</Text>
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
