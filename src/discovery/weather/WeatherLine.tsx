/*
 * Draws a weather icon beside its text, for both the event page and the feed. Callers choose the
 * words; this picks the icon for day or night and the colours for the ground it lies on.
 */
import { StyleSheet, View } from 'react-native';

import { type WeatherKind } from '@/data/weather/weather-repository';
import { SymbolIcon } from '@/design/Symbol';
import { Text } from '@/design/Text';
import { SaltmereType, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { WEATHER_ICONS, WEATHER_NIGHT_ICONS } from '@/discovery/weather/weather-icons';

interface WeatherLineProps {
  kind: WeatherKind;
  /**
   * Left out or undefined counts as day, which suits a line about a whole day.
   */
  isDaytime?: boolean;
  text: string;
  /** What a screen reader says of the whole line. */
  label: string;
  /** The line lies on the feed's canvas, where the page's muted text is hard to read. */
  onCanvas?: boolean;
  testID: string;
}

export function WeatherLine({
  kind,
  isDaytime = true,
  text,
  label,
  onCanvas = false,
  testID,
}: WeatherLineProps) {
  const colors = useSaltmereColors();
  // Kinds without a night icon fall back to the daytime one: clear at night gives the moon, rain
  // at night the usual rain cloud.
  const icon = (isDaytime ? undefined : WEATHER_NIGHT_ICONS[kind]) ?? WEATHER_ICONS[kind];
  // The row is a single element to a screen reader, which says `label` instead of the visible
  // text.
  return (
    <View accessible accessibilityLabel={label} role="img" style={styles.row} testID={testID}>
      <SymbolIcon
        color={onCanvas ? colors.canvasLink : colors.accentText}
        names={icon}
        size={16}
        weight="semibold"
      />
      <Text color={onCanvas ? 'canvasMuted' : 'textMuted'} lines={2} style={styles.text}>
        {text}
      </Text>
    </View>
  );
}

/**
 * Shrinking lets a long text wrap beside the icon rather than run out of the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: Spacing.two },
  text: { ...SaltmereType.meta, flexShrink: 1 },
});
