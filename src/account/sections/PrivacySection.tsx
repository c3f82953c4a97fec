/*
 * Lists the terms, the privacy policy and account deletion as rows that open a web page through
 * the openUrl passed in. The rows come from one table, so a new page needs just a new entry there.
 */
import { DELETE_ACCOUNT_URL, PRIVACY_POLICY_URL, TERMS_OF_USE_URL } from '@/account/account-links';
import { AccountRow } from '@/account/AccountRow';
import { RowGroup } from '@/account/sections/RowGroup';
import { Section } from '@/design/parts/Section';

/**
 * The url is taken out before the rest is spread onto AccountRow, so the other keys must be props
 * of that component. The testID is also the React key and must be unique.
 */
const PAGES = [
  {
    testID: 'account-terms-of-use',
    title: 'Terms of Use',
    detail: 'The rules for using Saltmere and posting Beacons',
    hint: 'Opens the Terms of Use in your browser',
    url: TERMS_OF_USE_URL,
  },
  {
    testID: 'account-privacy-policy',
    title: 'Privacy Policy',
    detail: 'How Saltmere handles your information',
    hint: 'Opens the Privacy Policy in your browser',
    url: PRIVACY_POLICY_URL,
  },
  {
    testID: 'account-delete-account',
    title: 'Delete Account',
    detail: 'Ask us to delete your account and its data',
    hint: 'Opens how to delete your account, in your browser',
    url: DELETE_ACCOUNT_URL,
  },
];

export function PrivacySection({ openUrl }: { openUrl: (url: string) => Promise<void> }) {
  // A rejected openUrl is ignored here: the press then shows no message, unlike in HelpSection.
  return (
    <Section title="Terms & Privacy">
      <RowGroup>
        {PAGES.map(({ url, ...row }, index) => (
          <AccountRow
            {...row}
            first={index === 0}
            key={row.testID}
            onPress={() => void openUrl(url).catch(() => {})}
            opensBrowser
          />
        ))}
      </RowGroup>
    </Section>
  );
}
