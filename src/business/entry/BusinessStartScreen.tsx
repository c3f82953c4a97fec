/*
 * Offers the ways to add a business: from a Facebook Page, when that is open to the member, or by
 * hand. The screen loads and saves nothing itself; each choice calls back to the parent. The help
 * link at the bottom opens a mail, and if that fails the rejection is swallowed and the page stays
 * as it is.
 */
import { useFacebookConnectOpen } from '@/auth/useBusinessRelease';
import { OptionCard } from '@/business/kit/OptionCard';
import { LinkButton } from '@/business-connections/kit/LinkButton';
import { SUPPORT_ADDRESS } from '@/common/settings';
import { AccountPage } from '@/design/AccountPage';
import { FieldHint } from '@/design/form/FieldHint';
import { openUrl } from '@/platform/outside/links';

export const BUSINESS_HELP_EMAIL = SUPPORT_ADDRESS;

/**
 * The subject is encoded because a mailto link can't hold raw spaces: it ends in
 * "Saltmere%20business%20help".
 */
const HELP_MAIL = `mailto:${BUSINESS_HELP_EMAIL}?subject=${encodeURIComponent('Saltmere business help')}`;

interface BusinessStartScreenProps {
  backLabel?: string;
  onBack: () => void;
  onConnectFacebook: () => void;
  onSetUpMyself: () => void;
}

export function BusinessStartScreen({
  backLabel = 'Account',
  onBack,
  onConnectFacebook,
  onSetUpMyself,
}: BusinessStartScreenProps) {
  // One value decides both places below: true puts the Facebook card first, false puts the hint
  // under the manual card. The two therefore never appear together, and onConnectFacebook can't be
  // called while this is false.
  const facebookOpen = useFacebookConnectOpen();
  return (
    <AccountPage
      backLabel={backLabel}
      onBack={onBack}
      subtitle="Get on Saltmere in a couple of minutes"
      testID="business-start"
      title="Add your business"
    >
      {facebookOpen ? (
        <OptionCard
          detail="Bring over your Page’s details. Then the events you post there appear in Saltmere automatically."
          heading="Connect a Facebook Page"
          onPress={onConnectFacebook}
          testID="business-start-facebook"
        />
      ) : null}
      <OptionCard
        detail="Create your business page without Facebook. You get the same tools."
        heading="Set up myself"
        onPress={onSetUpMyself}
        testID="business-start-manual"
      />
      {facebookOpen ? null : (
        <FieldHint testID="business-start-facebook-later">
          Connecting a Facebook Page isn’t open to every business yet. Set up your page here, and
          you can add your Facebook link to it.
        </FieldHint>
      )}
      <LinkButton
        label="Need help? Contact Saltmere"
        onPress={() => void openUrl(HELP_MAIL).catch(() => {})}
        testID="business-start-help"
      />
    </AccountPage>
  );
}
