/*
 * Stacks the kit's sample sections in one account page, in a fixed order. It keeps no state and
 * hands `onBack` straight to the page. The sections take no props, so each brings its own sample
 * data and handlers, and one can be moved or dropped without touching the rest.
 */
import { AccountPage } from '@/design/AccountPage';
import { BrandSamples } from '@/design/kit/BrandSamples';
import { ButtonSamples } from '@/design/kit/ButtonSamples';
import { DestinationSamples } from '@/design/kit/DestinationSamples';
import { PageSamples } from '@/design/kit/PageSamples';
import { ServiceSamples } from '@/design/kit/ServiceSamples';
import { TokenSamples } from '@/design/kit/TokenSamples';

/** Every part of the design kit in every state: where the kit is looked at. */
export function KitPage({ onBack }: { onBack: () => void }) {
  return (
    <AccountPage
      backLabel="Feed"
      onBack={onBack}
      subtitle="Every part in every state, light and dark"
      testID="kit-page"
      title="Design kit"
    >
      <BrandSamples />
      <ButtonSamples />
      <PageSamples />
      <DestinationSamples />
      <TokenSamples />
      <ServiceSamples />
    </AccountPage>
  );
}
