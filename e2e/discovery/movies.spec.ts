/*
 * Browser tests for the movies pages: the stage with its row of posters, film and cinema pages,
 * local screenings, and the title and genre filters. The backend is reset and the clock held at
 * the same moment before each test, while https addresses are answered by the test itself. Two
 * helpers serve the tests: one returns the address opened in a new tab, the other measures how far
 * a poster is from the middle of the window. Much of the checking is about coming back, when the
 * same film, day or page must still be there.
 */
import { type Page } from '@playwright/test';

import { ids } from '../../backend/ids';
import { GULFPORT, NOW, TODAY } from '../../test/route-visits';
import { shown } from '../support/steps';
import { expect, test } from '../support/test';

test.use({ permissions: ['geolocation'], geolocation: GULFPORT });
test.beforeEach(async ({ page, backend, context }) => {
  await backend.reset(NOW);
  // The date stands still while timers keep running, so a test that needs time to pass must set a
  // later time itself.
  await page.clock.setFixedTime(NOW);
  // Set on the context and not on the page, so that it also covers tabs the app opens. Links to
  // the outside thus never depend on the network.
  await context.route(/^https:/, (route) => route.fulfill({ body: 'Outside' }));
});

/** The address that a press opens outside the app. */
async function opensOutside(page: Page, id: string): Promise<string> {
  // The wait for the new tab begins before the click; started afterwards, it could miss a tab that
  // opens at once.
  const [outside] = await Promise.all([
    page.context().waitForEvent('page'),
    shown(page, id).click(),
  ]);
  // A new tab can start out blank, so its address is read only once it has become an https one.
  await outside.waitForURL(/^https:/);
  const address = outside.url();
  await outside.close();
  return address;
}

async function offCentre(page: Page, id: string): Promise<number> {
  const { x, width } = (await shown(page, id).boundingBox())!;
  // A poster at x 130 with width 120 has its middle at 190; in a window 390 wide that is 5 pixels
  // from the centre at 195. A poster that isn't drawn has no box, and the call throws.
  return Math.abs(x + width / 2 - page.viewportSize()!.width / 2);
}

test('leads from the Feed over the stage to a film, its showtimes, a cinema and back', async ({
  page,
  backend,
}) => {
  await page.goto('/');
  await expect(shown(page, 'feed-movies-link')).toBeVisible();
  // The Feed may show the link, but must not ask for films before it is pressed.
  expect((await backend.requests()).filter(({ path }) => path.includes('movies'))).toEqual([]);
  await shown(page, 'feed-movies-link').click();

  const title = page.getByTestId('movies-stage-title');
  await expect(title).toHaveText('The Last Keeper');
  await expect(page.getByTestId('movies-film-9012')).toHaveCount(0);
  const shelf = page.getByTestId('movies-now-playing-shelf');
  await shelf.evaluate((row) => row.scrollBy(250, 0));
  await expect(title).toHaveText('Far Side of Tuesday');
  // Moving by 250 pixels need not end on a poster's middle, so the check waits until the row has
  // settled there.
  await expect.poll(() => offCentre(page, 'movies-film-9002')).toBeLessThan(1.5);
  expect(await opensOutside(page, 'movies-film-9002-trailer')).toContain('/watch?v=sample9002x');

  // Pressed as soon as the row has moved: its last word comes when another page is in front.
  await shelf.evaluate((row) => row.scrollTo(0, 0));
  await expect(title).toHaveText('The Last Keeper');
  await page.getByTestId('movies-film-9002').evaluate((film) => {
    const row = film.closest('[data-testid="movies-now-playing-shelf"]')!;
    // The press comes from within the first scroll event, and once keeps later events of the same
    // movement from pressing again.
    row.addEventListener('scroll', () => (film as HTMLElement).click(), { once: true });
    row.scrollBy(250, 0);
  });
  await expect(shown(page, 'film-title')).toHaveText('Far Side of Tuesday');
  await shown(page, 'film-find-showtimes').click();
  await expect(page.getByTestId('showtimes-sheet-theaters-label')).toHaveText(
    'THEATERS NEAR GULFPORT',
  );
  expect(await opensOutside(page, 'showtimes-theater-paper-pelican-12')).toMatch(/12\/showtimes$/);
  await page.getByTestId('showtimes-theater-details-little-anchor-playhouse').click();

  await expect(page.getByTestId('showtimes-sheet')).toHaveCount(0);
  await expect(shown(page, 'movies-theater-film-title')).toHaveText('Far Side of Tuesday');
  await expect(shown(page, 'movies-theater-screenings')).toContainText('The Pelican’s Bride');
  await expect(shown(page, 'movies-theater-screenings')).not.toContainText('String Trio');

  // Back goes from cinema to film to stage. The stage must still show the film that was opened,
  // not the first in the row.
  await shown(page, 'masthead-back').click();
  await shown(page, 'film-back').click();
  await expect(title).toHaveText('Far Side of Tuesday');
  await expect.poll(() => offCentre(page, 'movies-film-9002')).toBeLessThan(1.5);
  await shown(page, 'masthead-back').click();
  await expect(shown(page, 'feed-movies-link')).toBeVisible();
});

test('comes from search, and narrows the films by title and genre', async ({ page }) => {
  await page.goto('/search');
  await shown(page, 'search-destination-movies').click();
  const count = page.getByTestId('movies-grid-count');
  await expect(count).toHaveText('20 in theaters');
  // Blanks at the ends and capitals must not matter: this has to find Under the Oak. The array in
  // the next check also demands that it is the only card.
  await page.getByTestId('movies-search-input').fill(' OAK ');
  await expect(page.getByTestId(/^movies-grid-card-/)).toHaveText([/Under the Oak/]);
  // Title and genre must both match, so nothing is left. Clearing the text keeps the genre, and
  // pressing the genre again lifts it.
  await page.getByTestId('movies-genre-science-fiction').click();
  await expect(page.getByText('No films match your search.')).toBeVisible();
  await page.getByTestId('movies-search-clear').click();
  await expect(page.getByTestId(/^movies-grid-card-/)).toHaveText([/Far Side of Tuesday/]);
  await page.getByTestId('movies-genre-science-fiction').click();
  await expect(count).toHaveText('20 in theaters');

  await page.getByTestId('movies-genre-horror').click();
  await page.getByTestId('movies-search-input').fill('crab');
  // One press must remove both the genre and the text, which brings back all 20 films.
  await page.getByTestId('movies-clear-filters').click();
  await expect(count).toHaveText('20 in theaters');
});

test('keeps the cinemas while the list fails, and gets it back', async ({ page, backend }) => {
  await backend.answer({ path: '/api/movies', status: 500 });
  await page.goto('/movies');
  await expect(page.getByTestId('movies-now-playing-failed')).toBeVisible();
  // The cinemas must not depend on the list of films that has just failed.
  await expect(page.getByTestId(/^movies-landing-theater-/)).toHaveCount(3);

  // A failure is served again for 15 seconds.
  await page.clock.setFixedTime(NOW.getTime() + 16_000);
  await page.getByTestId('movies-now-playing-failed-retry').click();
  await expect(page.getByTestId('movies-stage-title')).toHaveText('The Last Keeper');
});

test('lists local screenings by day, and comes back to them from an event', async ({ page }) => {
  // The id is worked out from the event's name and day, so it must agree with what the backend was
  // seeded with.
  const movieNight = ids.event('movie-night', TODAY);
  await page.goto('/movies');
  await page.getByTestId('movies-open-local').click();
  await expect(page.getByTestId('movies-screenings-day')).toHaveText('Today · Wednesday, March 11');
  await page.getByTestId('movies-day-2026-03-14').click();
  await expect(page.getByTestId('movies-screenings')).toContainText('Captain Minnow');
  await page.getByTestId('movies-day-2026-03-16').click();
  // Leaves the single day for the whole list, and this choice must still hold after the visit to
  // the event.
  await page.getByTestId('movies-show-all').click();
  await expect(page.getByTestId('movies-day-group-2026-03-29')).toContainText(
    'Short Film Festival',
  );

  await page.getByTestId(`movies-tonight-screening-${movieNight}`).click();
  await shown(page, 'event-movies').click();
  await expect(shown(page, 'movies-screenings-day')).toHaveText('All upcoming');
  // Exactly one masthead shows that the return did not put a second copy of the page on top of the
  // first.
  await expect(page.getByTestId('movies-local-masthead')).toHaveCount(1);

  await page.getByText('Show 7 farther cinemas').click();
  await page.getByTestId('movies-theater-open-paper-pelican-16').click();
  // The blanks in the cinema's name must arrive encoded in the address for directions.
  expect(await opensOutside(page, 'movies-theater-directions')).toContain('Paper%20Pelican%2016');
  await page.getByTestId('movies-theater-back-to-movies').click();
  await shown(page, 'movies-back-to-events').click();
  await expect(shown(page, 'feed-movies-link')).toBeVisible();
});

test('opens a film by its link, and has Movies beneath it', async ({ page }) => {
  // Opened directly, the film has no earlier page of the app in the history, yet Back must lead to
  // Movies.
  await page.goto('/movies/film/9001');
  await page.getByTestId('film-overview-more').click();
  await expect(page.getByTestId('film-overview-more')).toHaveCount(0);
  await page.getByTestId('film-back').click();
  await expect(page).toHaveURL(/\/movies$/);

  await page.goto('/movies/film/1');
  await page.getByTestId('film-missing').getByText('Back to Movies').click();
  await expect(shown(page, 'movies-stage-title')).toBeVisible();

  // Every plain JavaScript object inherits a property called constructor, so a careless lookup by
  // key would find something here. The page must treat it as an unknown cinema.
  await page.goto('/movies/theater/constructor');
  await expect(page.getByTestId('movies-theater-unknown')).toBeVisible();
});

test('carries awkward titles to a cinema', async ({ page, backend }) => {
  await page.goto('/movies/film/9018');
  await page.getByTestId('film-theater-paper-pelican-12').click();
  await expect(shown(page, 'movies-theater-film-title')).toHaveText(/Found It Again$/);

  // These signs have a meaning of their own in an address. Decoded once too often, 100%25 would
  // turn into 100%, and an unencoded & or ? could cut the title short.
  await backend.answer({ path: '/api/movies', body: { film: { id: 5, title: '100%25 & 5%?' } } });
  await page.goto('/movies/film/5');
  await page.getByTestId('film-theater-paper-pelican-12').click();
  await expect(shown(page, 'movies-theater-film-title')).toHaveText('100%25 & 5%?');
});

test('keeps the film on the stage when the window changes its width', async ({ page }) => {
  await page.goto('/movies');
  const title = page.getByTestId('movies-stage-title');
  const shelf = page.getByTestId('movies-now-playing-shelf');
  await expect(title).toHaveText('The Last Keeper');
  // A share of 1/2 goes to the middle of the row. A share of 1 asks for more than the row can
  // scroll, and the browser stops it at the end, on the last film.
  for (const [share, film, name] of [
    [1 / 2, 'movies-film-9011', 'Windward'],
    [1, 'movies-film-9020', 'Untitled Marsh Project'],
  ] as const) {
    await shelf.evaluate((element, to) => element.scroll(element.scrollWidth * to, 0), share);
    // The window becomes narrower, then much wider, then returns to 390. At each width the same
    // film must be centred and named.
    for (const width of [390, 340, 720, 390]) {
      await page.setViewportSize({ width, height: 844 });
      // The list may draw the poster anew.
      await expect(async () => expect(await offCentre(page, film)).toBeLessThan(1.5)).toPass();
      await expect(title).toHaveText(name);
    }
  }
});

test('shows a film far down the row again after Back, however soon it was pressed', async ({
  page,
}) => {
  await page.goto('/movies');
  const title = page.getByTestId('movies-stage-title');
  const shelf = page.getByTestId('movies-now-playing-shelf');
  await expect(title).toHaveText('The Last Keeper');
  await shelf.evaluate((row) => row.scroll(row.scrollWidth / 2, 0));
  await expect(title).toHaveText('Windward');
  await page.getByTestId('movies-film-9011').click();
  await expect(shown(page, 'film-title')).toHaveText('Windward');
  // The last word of the swipe comes when the row is hidden.
  await shelf.dispatchEvent('scroll');
  await shown(page, 'film-back').click();
  // The row chooses anew which posters it draws, but not at once.
  await page.waitForTimeout(500);
  await expect(page.getByTestId('movies-film-9011')).toBeInViewport();
});

test('keeps the stage clear of the search bar on a small phone', async ({ page }) => {
  await page.setViewportSize({ width: 320, height: 640 });
  await page.goto('/movies');
  // Both boxes are measured afresh in each round until the layout has settled. A caption at 300
  // with height 40 ends at 340, so the search section must begin below that.
  await expect(async () => {
    const caption = (await page.getByTestId('movies-stage-caption').boundingBox())!;
    const search = (await page.getByTestId('movies-search-section').boundingBox())!;
    expect(caption.y + caption.height).toBeLessThan(search.y);
  }).toPass();
});
