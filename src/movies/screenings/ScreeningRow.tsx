/*
 * Draws one screening as a row: artwork and words in a button that opens the event, and a separate
 * toggle beneath it. The row first works out each piece of text, then uses most of them twice, for
 * the visible lines and for the single spoken label. A piece that comes out null or empty is
 * dropped from both. The origin mark and the toggle also draw nothing when they have nothing to
 * show.
 */
import { StyleSheet, View } from 'react-native';

import { FeedArtWell } from '@/cards/art/FeedArtWell';
import { useFeedArt } from '@/cards/art/useFeedArt';
import { CommunityBeaconMark } from '@/cards/CommunityBeaconMark';
import { keepTimesWhole } from '@/cards/event-words';
import { originSpoken } from '@/cards/origin-spoken';
import { SocialFindMark } from '@/cards/SocialFindMark';
import { useCardVaduvodu } from '@/cards/vaduvodu/useCardVaduvodu';
import { VaduvoduMark } from '@/cards/vaduvodu/VaduvoduMark';
import { type Event } from '@/data/events/event';
import { eventPlaceName, eventWhereLine, placeIdOf } from '@/data/events/event-place';
import { isCommunityBeacon } from '@/data/events/event-traits';
import { filmNamedInListing } from '@/data/events/films/film-listing';
import { ButtonFrame } from '@/design/buttons/ButtonFrame';
import { useRowRule } from '@/design/RowList';
import { Text } from '@/design/Text';
import { SaltmereRadius, Spacing } from '@/design/tokens';
import { useSaltmereColors } from '@/design/useSaltmereColors';
import { CATEGORY_ART } from '@/discovery/category-art';
import {
  screeningDay,
  screeningPriceWords,
  screeningWhen,
} from '@/movies/screenings/screening-words';
import { theaterAtVenue } from '@/movies/theaters/theater-lookup';
import { useOptionalNow } from '@/shell/now';
import { VADUVODU_ADDED_LABEL, vaduvoduToggleWords } from '@/vaduvodu/draft/draft-words';
import { PLAN_WITH_FRIENDS_ADD } from '@/vaduvodu/entrances/plan-with-friends-words';

export const SCREENING_ART_SIZE = 64;
/**
 * Kept outside the component so that every render passes the same object.
 */
const ART_BOX = { width: SCREENING_ART_SIZE, height: SCREENING_ART_SIZE };
/**
 * Serves as the row's padding, its gap and part of the toggle's margin, so the toggle stays in
 * line with the words when this changes.
 */
const INSET = Spacing.three - Spacing.one;

export interface ScreeningRowOptions {
  /** Off on the page of the place itself. */
  showPlace?: boolean;
  /** Stands under a heading that says tonight. */
  tonight?: boolean;
  /** For a list that mixes days under no headings: each row says its own, unless it is this one. */
  todayKey?: string;
  /**
   * Goes before each id in the row: the default gives "movies-screening-when-7" for event 7.
   */
  testIDPrefix?: string;
  /**
   * Left out, the main button gets no press handler.
   */
  onOpenEvent?: (eventId: string) => void;
}

export function ScreeningRow({
  event,
  first,
  showPlace = true,
  tonight = false,
  todayKey,
  testIDPrefix = 'movies-',
  onOpenEvent,
}: ScreeningRowOptions & { event: Event; first: boolean }) {
  const rule = useRowRule(first);
  // When `showPlace` is off, the well gets a copy of this with the place photo and its error
  // handler blanked, so a place's own page does not repeat its photo on each row.
  const art = useFeedArt(event);
  // The clock may have no time to give yet; `screeningWhen` accepts that and formats without it.
  const { time, tag, confirmed } = screeningWhen(event, useOptionalNow(), { tonight });
  // Null in two cases, when the list did not ask for days and when the screening is today. Either
  // way the line shows the time alone.
  const day = todayKey === undefined ? null : screeningDay(event, todayKey);
  // When a film is recognised in the title, its name takes the bold first line and the full title
  // drops to a muted caption. Otherwise the title itself is the bold line.
  const film = filmNamedInListing(event.title);
  const where = showPlace ? eventWhereLine(event) : null;
  // Looks for a known cinema at the event's place, which adds an "At ..." line below the general
  // place line.
  const cinema = showPlace ? theaterAtVenue(placeIdOf(event)) : null;
  const atCinema = cinema && `At ${cinema.name}`;
  // Line breaks and runs of spaces become single spaces, so they do not waste the two lines
  // allowed. A description of blanks alone becomes an empty string and shows no line.
  const about = event.description?.replace(/\s+/g, ' ').trim();
  const price = screeningPriceWords(event);
  // The order here is the order in which a screen reader says the parts. The origin comes from
  // here because its drawn mark is hidden from assistive technology. The description is left out
  // to keep the label short enough to listen to.
  const spoken = [originSpoken(event), event.title, day, time, tag, where, atCinema, price];
  // Ends in the event's id, so the same part has a different test id in each row.
  const id = (part: string) => `${testIDPrefix}screening-${part}-${event.id}`;

  return (
    <View style={rule}>
      <ButtonFrame
        accessibilityHint="Opens event details"
        accessibilityLabel={spoken.filter(Boolean).join(', ')}
        onPress={onOpenEvent && (() => onOpenEvent(event.id))}
        style={styles.main}
        testID={`${testIDPrefix}screening-${event.id}`}
      >
        <FeedArtWell
          art={showPlace ? art : { ...art, placePhotoUri: undefined, onPlacePhotoError: undefined }}
          box={ART_BOX}
          event={event}
          fallbackMark={(CATEGORY_ART[event.category] ?? CATEGORY_ART.other).icon}
          testIdPrefix={testIDPrefix}
        />
        <View style={styles.words}>
          <OriginMark event={event} testID={id('origin')} />
          {film ? (
            <Text lines={2} style={styles.bold} testID={id('film')} type="body">
              {film}
            </Text>
          ) : null}
          <Text
            color={film ? 'textMuted' : 'text'}
            lines={2}
            style={!film && styles.bold}
            type={film ? 'caption' : 'body'}
          >
            {event.title}
          </Text>
          <Text
            color={confirmed ? 'accentText' : 'textMuted'}
            lines={2}
            style={styles.bold}
            testID={id('when')}
            type="meta"
          >
            {keepTimesWhole(day ? `${day} · ${time}` : time)}
            {tag ? <Text color="textMuted" style={styles.tag}>{` · ${tag}`}</Text> : null}
          </Text>
          {where ? (
            <Text color="textMuted" lines={2} type="meta">
              {where}
            </Text>
          ) : null}
          {atCinema ? (
            <Text
              color="accentText"
              lines={1}
              style={styles.bold}
              testID={id('theater')}
              type="meta"
            >
              {atCinema}
            </Text>
          ) : null}
          {about ? (
            <Text color="textMuted" lines={2} testID={id('about')} type="caption">
              {about}
            </Text>
          ) : null}
          {price ? (
            <Text lines={1} style={styles.bold} testID={id('price')} type="meta">
              {price}
            </Text>
          ) : null}
        </View>
      </ButtonFrame>
      <CollectToggle eventId={event.id} testID={id('vaduvodu')} />
    </View>
  );
}

/**
 * A community beacon wins over a social find when an event is both.
 */
function OriginMark({ event, testID }: { event: Event; testID: string }) {
  const { socialFind } = event;
  const mark = isCommunityBeacon(event) ? (
    <CommunityBeaconMark />
  ) : (
    socialFind && <SocialFindMark placeName={eventPlaceName(event)} socialFind={socialFind} />
  );
  // Returning null, not an empty view, matters because the column of words puts a gap around each
  // child it has.
  if (!mark) return null;
  return (
    <View aria-hidden testID={testID}>
      {mark}
    </View>
  );
}

/**
 * Stands beside the main button in the tree, not inside it, so that pressing it does not open the
 * event as well.
 */
function CollectToggle({ eventId, testID }: { eventId: string; testID: string }) {
  const colors = useSaltmereColors();
  // The hook returns a lookup function, which is then called with this event's id. No result means
  // no toggle for the event.
  const vaduvodu = useCardVaduvodu()(eventId);
  if (!vaduvodu) return null;
  const { selected, onPress } = vaduvodu;
  // One label is both shown and spoken. It is set after the spread words, so it replaces any
  // accessibility label among them.
  const label = selected ? VADUVODU_ADDED_LABEL : PLAN_WITH_FRIENDS_ADD;
  return (
    <ButtonFrame
      {...vaduvoduToggleWords(selected)}
      accessibilityLabel={label}
      onPress={onPress}
      selected={selected}
      style={[styles.toggle, selected && { backgroundColor: colors.accentSurface }]}
      testID={testID}
    >
      <VaduvoduMark active={selected} size={22} tone="onLight" />
      <Text color={selected ? 'text' : 'accentText'} style={styles.toggleLabel} type="label">
        {label}
      </Text>
    </ButtonFrame>
  );
}

/**
 * The words begin after padding, artwork and gap, INSET + 64 + INSET. The toggle reaches the same
 * point with a margin of INSET + 64 and its own padding of INSET. Its negative top margin pulls it
 * up into the bottom padding of the main button.
 */
const styles = StyleSheet.create({
  main: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: INSET,
    padding: INSET,
  },
  words: { flex: 1, gap: Spacing.half },
  bold: { fontWeight: '700' },
  tag: { fontWeight: '500' },
  toggle: {
    minHeight: 44,
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacing.two,
    marginTop: -Spacing.two,
    marginBottom: Spacing.two,
    // With its own padding, the mark stands under the words.
    marginLeft: INSET + SCREENING_ART_SIZE,
    marginRight: Spacing.one,
    paddingHorizontal: INSET,
    borderRadius: SaltmereRadius.pill,
  },
  toggleLabel: { flexShrink: 1 },
});
