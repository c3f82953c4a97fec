/*
 * Lays out a titled group of parts in two panels, one for each colour scheme, and offers small
 * helpers for naming and lining up what stands in them. `Specimen` wraps each panel in a scheme
 * scope and passes the ground down; the panel then looks up its own colours inside that scope.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { type ColorSchemeName, ColorSchemeScope } from '@/design/ColorSchemeScope';
import { Text } from '@/design/Text';
import { type ColorRole, SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface SpecimenProps {
  title: string;
  /** What the parts stand on in the app. */
  ground?: ColorRole;
  /** One under the other on every screen: for parts that measure the window. */
  wide?: boolean;
  children: ReactNode;
}

/** Shows parts twice, in light and in dark: side by side where there is room. */
export function Specimen({ title, ground = 'background', wide = false, children }: SpecimenProps) {
  // The same children are mounted once in each panel. State inside them is therefore separate,
  // while a test id set on one of them is found twice.
  return (
    <View style={styles.specimen}>
      <Text accessibilityRole="header" type="heading">
        {title}
      </Text>
      <View style={styles.panels}>
        {(['light', 'dark'] as const).map((scheme) => (
          <ColorSchemeScope key={scheme} scheme={scheme}>
            <Panel ground={ground} scheme={scheme} wide={wide}>
              {children}
            </Panel>
          </ColorSchemeScope>
        ))}
      </View>
    </View>
  );
}

interface PanelProps {
  ground: ColorRole;
  scheme: ColorSchemeName;
  wide: boolean;
  children: ReactNode;
}

/**
 * Apart from `Specimen` because a hook reads the context above its own component: called there, it
 * would miss the scope that is rendered further down.
 */
function Panel({ ground, scheme, wide, children }: PanelProps) {
  const colors = useSaltmereColors();
  // The anchor ground has a border and a muted text colour of its own; every other ground shares
  // the usual pair.
  const onAnchor = ground === 'anchor';
  return (
    <View
      style={[
        styles.panel,
        wide && styles.wide,
        {
          backgroundColor: colors[ground],
          borderColor: onAnchor ? colors.anchorBorder : colors.border,
        },
      ]}
      testID={`kit-${scheme}`}
    >
      <Text
        color={onAnchor ? 'onAnchorMuted' : 'textMuted'}
        type="caption"
      >{`${scheme} · ${ground}`}</Text>
      {children}
    </View>
  );
}

/** One state or size of a part, with its name. */
export function Sample({ name, children }: { name: string; children: ReactNode }) {
  return (
    <View style={styles.sample}>
      <Text color="textMuted" type="caption">
        {name}
      </Text>
      {children}
    </View>
  );
}

export function SampleRow({ children }: { children: ReactNode }) {
  return <View style={styles.row}>{children}</View>;
}

/**
 * Two panels share a row once it holds 340 + 340 and the gap; below that the second wraps, and
 * growing lets it fill the line. A basis of 100% leaves no room for a neighbour, so wide panels
 * are always stacked.
 */
const styles = StyleSheet.create({
  specimen: { gap: Spacing.two },
  panels: { flexDirection: 'row', flexWrap: 'wrap', gap: Spacing.two },
  panel: {
    flexGrow: 1,
    flexShrink: 1,
    flexBasis: 340,
    gap: Spacing.three,
    padding: Spacing.three - Spacing.one,
    borderWidth: 1,
    borderRadius: SaltmereRadius.card,
    overflow: 'hidden',
  },
  wide: { flexBasis: '100%' },
  sample: { gap: Spacing.one, alignItems: 'flex-start' },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'flex-end', gap: Spacing.three },
});
