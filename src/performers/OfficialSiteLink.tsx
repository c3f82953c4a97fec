/*
 * Renders a link button with the performer's official site. A press hands the address to `open`
 * from `useOutsideOpening`, and the `failure` text from the same hook appears under the button as
 * a live text while it is set. The caller picks `ground` to suit the surface behind the link, and
 * that picks the three text colours from `INKS`.
 */
import { StyleSheet } from 'react-native';

import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { type ColorRole, Spacing } from '@/design/tokens';
import { type OfficialSite } from '@/performers/catalog/official-site';
import { useOutsideOpening } from '@/platform/outside/useOutsideOpening';

/**
 * `satisfies` checks each role against `ColorRole` yet keeps the literal keys, so `ground` accepts
 * just "page" and "masthead". A new ground needs all three inks, because the component reads each
 * of them.
 */
const INKS = {
  page: { label: 'accentText', host: 'textMuted', failure: 'onUrgentSurface' },
  masthead: { label: 'onAnchor', host: 'onAnchorMuted', failure: 'onAnchor' },
} satisfies Record<string, Record<string, ColorRole>>;

interface OfficialSiteLinkProps {
  performer: string;
  site: OfficialSite;
  ground: keyof typeof INKS;
  /** Begins the test ids. */
  name: string;
}

export function OfficialSiteLink({ performer, site, ground, name }: OfficialSiteLinkProps) {
  // The words given to `open` end up in the failure text: "the website" gives "Couldn't open the
  // website."
  const { failure, open } = useOutsideOpening();
  const ink = INKS[ground];
  return (
    <>
      <ButtonFrame
        accessibilityHint={`Opens ${site.host}`}
        accessibilityLabel={`${performer} official website`}
        accessibilityRole="link"
        hitSlop={Spacing.two}
        onPress={() => void open('the website', site.url)}
        style={styles.link}
        testID={`${name}-official-website`}
      >
        <Text color={ink.label} type="label">
          Official website ↗
        </Text>
        <Text color={ink.host} lines={1} testID={`${name}-official-host`} type="meta">
          {site.host}
        </Text>
      </ButtonFrame>
      {failure ? (
        <Text color={ink.failure} live testID={`${name}-open-failed`} type="meta">
          {failure}
        </Text>
      ) : null}
    </>
  );
}

const styles = StyleSheet.create({
  link: {
    minHeight: 44,
    maxWidth: '100%',
    alignSelf: 'flex-start',
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    columnGap: Spacing.two,
  },
});
