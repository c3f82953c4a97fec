/*
 * Draws the design tokens straight from their tables: type styles, icon weights, colour roles and
 * category tints. Entries are listed with `Object.entries`, so a token added to a table shows up
 * here without a change. The small components exist so that their colours are read inside a
 * `Specimen` panel, and `Swatches` serves both colour tables.
 */
import { StyleSheet, Text, View } from 'react-native';

import { Sample, SampleRow, Specimen } from '@/design/kit/Specimen';
import { SymbolIcon } from '@/design/Symbol';
import { icon } from '@/design/symbol-names';
import {
  CategoryTints,
  type ColorTable,
  SaltmereRadius,
  SaltmereType,
  Spacing,
} from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

export function TokenSamples() {
  return (
    <>
      <Specimen title="Type">
        <TypeScale />
      </Specimen>
      <Specimen title="Icons">
        <Icons />
      </Specimen>
      <Specimen title="Colours">
        <Roles />
      </Specimen>
      <Specimen title="Category tints">
        <Swatches colors={CategoryTints} />
      </Specimen>
    </>
  );
}

/**
 * The colour comes after the token's style in the array, so it wins if a style should bring one.
 * Each line begins with the token's own key.
 */
function TypeScale() {
  const colors = useSaltmereColors();
  return Object.entries(SaltmereType).map(([name, style]) => (
    <Text key={name} style={[style, { color: colors.text }]}>
      {`${name}: live music by the water`}
    </Text>
  ));
}

/**
 * Each weight gets a sample with the same three icons at the same size, so that only the weight
 * differs between samples. The three take different colour roles.
 */
function Icons() {
  const colors = useSaltmereColors();
  return (
    <SampleRow>
      {(['regular', 'semibold', 'bold'] as const).map((weight) => (
        <Sample key={weight} name={weight}>
          <View style={styles.icons}>
            <SymbolIcon
              color={colors.text}
              names={icon('calendar', 'calendar_month')}
              size={26}
              weight={weight}
            />
            <SymbolIcon
              color={colors.accentText}
              names={icon('water.waves', 'waves')}
              size={26}
              weight={weight}
            />
            <SymbolIcon
              color={colors.beaconAction}
              names={icon('camera.fill', 'photo_camera')}
              size={26}
              weight={weight}
            />
          </View>
        </Sample>
      ))}
    </SampleRow>
  );
}

/**
 * Reads the table inside the panel, so the light and the dark panel list their own values. The
 * category tints are one constant table, passed in from outside, and come out alike in both.
 */
function Roles() {
  return <Swatches colors={useSaltmereColors()} />;
}

/**
 * The outline and the words take their colours from the scheme, not from the swatch, so a colour
 * close to the ground still shows where it ends.
 */
function Swatches({ colors }: { colors: ColorTable | typeof CategoryTints }) {
  const { text, textMuted, fieldBorder } = useSaltmereColors();
  return (
    <View style={styles.swatches}>
      {Object.entries(colors).map(([name, color]) => (
        <View key={name} style={styles.swatch}>
          <View style={[styles.colour, { backgroundColor: color, borderColor: fieldBorder }]} />
          <View style={styles.swatchWords}>
            <Text numberOfLines={1} style={[styles.swatchName, { color: text }]}>
              {name}
            </Text>
            <Text style={[styles.swatchValue, { color: textMuted }]}>{color}</Text>
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * Each swatch is exactly half the width, so the container has a gap between rows only: with one
 * between columns, two halves would come to more than 100% and every swatch would wrap onto its
 * own line.
 */
const styles = StyleSheet.create({
  icons: { flexDirection: 'row', gap: Spacing.two },
  swatches: { flexDirection: 'row', flexWrap: 'wrap', rowGap: Spacing.two },
  swatch: { width: '50%', flexDirection: 'row', alignItems: 'center', gap: Spacing.two },
  swatchWords: { flex: 1 },
  swatchName: { fontSize: 11, lineHeight: 14, fontWeight: '700' },
  swatchValue: { fontSize: 11, lineHeight: 14 },
  colour: { width: 32, height: 32, borderWidth: 1, borderRadius: SaltmereRadius.tag },
});
