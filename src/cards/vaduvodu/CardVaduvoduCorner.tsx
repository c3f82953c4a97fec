import { StyleSheet, View } from 'react-native';

import { CARD_PADDING } from '@/cards/card-measures';
import { type CardVaduvodu } from '@/cards/vaduvodu/useCardVaduvodu';
import { VaduvoduMark } from '@/cards/vaduvodu/VaduvoduMark';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { Text } from '@/design/Text';
import { vaduvoduToggleWords } from '@/vaduvodu/draft/draft-words';

/** What the card's first line leaves free on its right. */
export const VADUVODU_CORNER_INSET = 48;
/** What a line too long to stand beside it leaves free above. */
export const VADUVODU_CORNER_DEPTH = 38;

/** Lies over the top right of a card, and adds its event or takes it out. */
export function CardVaduvoduCorner({
  eventId,
  vaduvodu,
}: {
  eventId: string;
  vaduvodu: CardVaduvodu;
}) {
  const { selected, onPress } = vaduvodu;
  return (
    <View style={styles.corner} testID={`vaduvodu-corner-${eventId}`}>
      <ButtonFrame
        {...vaduvoduToggleWords(selected)}
        hitSlop={8}
        onPress={onPress}
        selected={selected}
        style={styles.button}
        testID={`vaduvodu-card-${eventId}`}
      >
        <Text
          aria-hidden
          color={selected ? 'accentText' : 'textMuted'}
          maxFontSizeMultiplier={1.2}
          style={styles.cue}
          testID={`vaduvodu-${selected ? 'added' : 'add-cue'}-${eventId}`}
        >
          {selected ? 'ADDED' : '+ VADUVODU'}
        </Text>
        <View style={styles.slot}>
          <VaduvoduMark
            active={selected}
            size={24}
            testID={`vaduvodu-mark-${eventId}`}
            tone="onLight"
          />
        </View>
      </ButtonFrame>
    </View>
  );
}

const styles = StyleSheet.create({
  corner: { position: 'absolute', top: 4, right: CARD_PADDING },
  button: { minWidth: 40, minHeight: 32, alignItems: 'flex-end', justifyContent: 'center' },
  cue: { fontSize: 8, lineHeight: 10, fontWeight: '700', letterSpacing: 0.6, opacity: 0.8 },
  slot: { height: 20, justifyContent: 'center' },
});
