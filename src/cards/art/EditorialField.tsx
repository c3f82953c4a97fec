/*
 * Works out the gradients of an event's generated art for one box and passes them on to be drawn.
 * Colours come from the palette and the category, sizes from the box, and the lantern's position
 * from the event's id.
 */
import { artworkHash } from '@/cards/art/artwork-recipe';
import { type Box, EDITORIAL_FIELD, FEED_ART_WIDTH, wellMarkSizes } from '@/cards/art/feed-art';
import { glow } from '@/cards/art/glow';
import { LightLayers } from '@/cards/art/LightLayers';
import { type Event } from '@/data/events/event';
import { hexAlpha } from '@/design/paint/color-alpha';
import { gradient } from '@/design/paint/gradient';
import { categoryTint } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';

interface EditorialFieldProps {
  event: Event;
  box: Box;
  testIdPrefix: string;
}

/** Generated art in a well: lights over deep water, tinted by the category. */
export function EditorialField({ event, box, testIdPrefix }: EditorialFieldProps) {
  const colors = useSaltmereColors();
  // One scale for all three glows: a `light` of 0.5 gives radii of 26, 22 and 20.
  const { light } = wellMarkSizes(box);
  const { lanternX, ...strength } = EDITORIAL_FIELD;
  // Chosen by the id and not at random, so that an event keeps its look between renders. With four
  // positions, a hash of 10 picks index 2.
  const hangsAt = lanternX[artworkHash(event.id) % lanternX.length]!;
  // Lowest layer first: the base has to lead, or it would cover the glows. The lantern's position
  // is given for a well of `FEED_ART_WIDTH`, so a box half as wide halves it.
  const layers = {
    base: gradient(
      `linear-gradient(135deg, ${colors.anchor} 0%, ${colors.anchorSurface} 55%, ` +
        `${hexAlpha(colors.accentText, 0.75)} 100%)`,
    ),
    'sea-glass': glow(colors.accentStrong, strength.seaGlass, {
      radius: Math.round(52 * light),
      x: '50%',
      y: '50%',
    }),
    lantern: glow(colors.lantern, strength.lantern, {
      radius: Math.round(44 * light),
      x: Math.round((hangsAt * box.width) / FEED_ART_WIDTH),
      y: 0,
    }),
    accent: glow(categoryTint(event.category), strength.accent, {
      radius: Math.round(40 * light),
      x: 0,
      y: '100%',
    }),
  };
  return (
    <LightLayers
      eventId={event.id}
      layers={layers}
      testIdPrefix={`${testIdPrefix}feed-editorial`}
    />
  );
}
