/*
 * Tests the local screenings page and a cinema's own page by rendering them in a sample session
 * with a set clock and event list, then reading row ids back from the screen. Today is Friday,
 * March 6, 2026 unless a test moves the clock. The cases follow one screening through the tonight,
 * weekend and chosen lists, and cover the fallback of a stale choice, failed reloads, and
 * collecting without opening.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { RefreshControl } from 'react-native';

import { type Event } from '@/data/events/event';
import { TheaterScreen } from '@/movies/theater-page/TheaterScreen';
import { MOVIE_THEATERS } from '@/movies/theaters/theater-table';
import { sampleDraft } from '@test/sample-draft';
import { at, eventAt, renderInSession, settle, venueAt } from '@test/sample-session';

import { localView } from './local-view';
import { MoviesLocalScreen } from './MoviesLocalScreen';

/**
 * The first theater in the table must have a venueId, since HALL is built from it and the tests
 * tie the two together.
 */
const CINEMA = MOVIE_THEATERS[0]!;
/**
 * The id is upper-cased so that tying the hall to the cinema can't depend on matching letter case.
 */
const HALL = venueAt('Hall', 1, { id: CINEMA.venueId!.toUpperCase() });
const ACTIONS = { onBack: jest.fn(), onOpenEvent: jest.fn(), onOpenTheater: jest.fn() };

/**
 * Runs 19:00 to 21:00 on the given day of the month. The changes are spread last, so they can
 * override the title, times or venue.
 */
const movie = (id: string, day: number, changes: Partial<Event> = {}) =>
  eventAt(HALL, `Movie Night: ${id}`, {
    id,
    category: 'arts-and-culture',
    startTime: at('19:00', day),
    endTime: at('21:00', day),
    ...changes,
  });

/** The ids of the screenings in the lists whose rows begin in this way. */
const rows = (prefix = 'movies-') =>
  screen
    .queryAllByTestId(new RegExp(`^${prefix}screening-\\w+$`))
    .map(({ props }) => props.testID.split('-').at(-1));
/**
 * Throws when the id is not on screen, so a press also asserts that its target is there.
 */
const press = (id: string) => fireEvent.press(screen.getByTestId(id));

describe('local screenings', () => {
  it('lists tonight’s once above the weekend’s, and follows the clock', async () => {
    const untimed = movie('untimed', 6, {
      startTime: at('00:00'),
      endTime: undefined,
      startTimeKnown: false,
    });
    // Differs from untimed only in its id and qualifier, so the qualifier alone must move it from
    // the weekend list to tonight's.
    const dusk = { ...untimed, id: 'dusk', timeQualifier: 'tonight' as const };
    // Same venue, category and hours as a film night but with a title that names no film; it must
    // appear in neither list.
    const concert = movie('concert', 6, { title: 'Brass' });
    const view = await renderInSession(<MoviesLocalScreen {...ACTIONS} />, [
      movie('fri', 6),
      movie('sat', 7),
      untimed,
      dusk,
      concert,
    ]);
    expect(rows('movies-tonight-')).toEqual(['fri', 'dusk']);
    expect(rows('movies-weekend-')).toEqual(['untimed', 'sat']);
    expect(screen.getByTestId('movies-tonight-screening-when-dusk')).toHaveTextContent(
      'Time not listed',
    );
    // Today has screenings, so the last list opens on today and repeats dusk there, worded
    // differently from the row in tonight's section.
    expect(screen.getByTestId('movies-screening-when-dusk')).toHaveTextContent('Tonight');

    // One minute past the 21:00 end of fri, which drops out. The row dusk has no end time and
    // stays.
    view.change({ now: at('21:01') });
    expect(rows('movies-tonight-')).toEqual(['dusk']);
  });

  it('opens on what the weekend leaves when today has none, until a choice is made', async () => {
    await renderInSession(<MoviesLocalScreen {...ACTIONS} />, [movie('sat', 7), movie('tue', 10)]);
    // Saturday's screening already stands in the weekend section, so only Tuesday's is left for
    // the default list.
    expect(rows()).toEqual(['tue']);
    press('movies-day-2026-03-09');
    expect(screen.getByText('No film screenings listed on Monday, March 9.')).toBeTruthy();
    press('movies-show-all');
    // An explicit choice of all repeats what the sections above show, so sat comes back.
    expect(rows()).toEqual(['sat', 'tue']);
  });

  it('forgets a chosen day that has become yesterday', () => {
    const view = localView(
      [movie('sat', 7)],
      { kind: 'day', key: '2026-03-06' },
      '2026-03-07',
      Date.parse(at('00:01', 7)),
    );
    // The strip built from March 7 no longer holds March 6. Saturday has a screening, so the
    // default is that day and not all.
    expect(view.choice).toEqual({ kind: 'day', key: '2026-03-07' });
  });

  it('keeps the list when a return to the page fails, but not when a pull does', async () => {
    const view = await renderInSession(<MoviesLocalScreen {...ACTIONS} refocusToken={0} />, [
      movie('fri', 6),
    ]);
    // Clearing the calls first makes the count below cover only the return to the page. The
    // rejection stays in force for the pull as well.
    view.listEvents.mockClear().mockRejectedValue(new Error('offline'));
    view.rerender(<MoviesLocalScreen {...ACTIONS} refocusToken={1} />);
    await settle();
    expect(view.listEvents).toHaveBeenCalledTimes(1);
    expect(rows()).toEqual(['fri']);

    await act(async () => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
    expect(screen.getByTestId('movies-screenings-failed')).toBeTruthy();
    // The theater cards don't depend on the screenings read, so they outlast its failure.
    expect(screen.getByTestId(`movies-theater-${CINEMA.id}`)).toBeTruthy();
  });

  it('speaks a screening whole, and collects it without opening it', async () => {
    const { DraftProvider, draft } = sampleDraft();
    await renderInSession(
      <DraftProvider>
        <MoviesLocalScreen {...ACTIONS} />
      </DraftProvider>,
      [movie('Heron', 6, { priceOrCover: ' NO COVER CHARGE ' })],
    );
    expect(screen.getByTestId('movies-screening-Heron').props.accessibilityLabel).toMatch(
      new RegExp(`^Movie Night: Heron, 7:00 PM - 9:00 PM, Hall · .+, At ${CINEMA.name}, No cover$`),
    );
    expect(screen.getByTestId('movies-screening-film-Heron')).toHaveTextContent('Heron');
    await act(async () => press('movies-screening-vaduvodu-Heron'));
    expect(draft().has('Heron')).toBe(true);
    expect(ACTIONS.onOpenEvent).not.toHaveBeenCalled();
  });
});

describe('a cinema’s screenings', () => {
  it('are those at its venue, and show all days again once the chosen one is over', async () => {
    const view = await renderInSession(<TheaterScreen {...ACTIONS} theaterId={CINEMA.id} />, []);
    expect(screen.getByTestId('movies-theater-screenings-empty')).toBeTruthy();

    // Shares the day and the film-like title but not the venue, so only the venue can keep it off
    // the cinema's page.
    const elsewhere = movie('elsewhere', 6, { venue: venueAt('Pier'), venueId: 'Pier' });
    view.listEvents.mockResolvedValue([
      movie('fri', 6),
      elsewhere,
      movie('brass', 6, { title: 'Brass' }),
      movie('sat', 7),
    ]);
    await act(async () => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
    expect(rows()).toEqual(['fri', 'sat']);
    expect(screen.queryByTestId('movies-screening-theater-fri')).toBeNull();

    press('movies-theater-day-2026-03-06');
    expect(rows()).toEqual(['fri']);
    // Friday's only screening is over, so the chosen day gives way to all days and Saturday's row
    // shows.
    view.change({ now: at('21:01') });
    expect(rows()).toEqual(['sat']);
    expect(screen.getByTestId('movies-theater-day-all')).toBeSelected();
  });
});
