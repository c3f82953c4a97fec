/*
 * Tests the order in which provideBrowser looks for a browser and tries installers, without
 * touching the system. setUp keeps one variable that the fake finder returns and the fake
 * installers overwrite, so an installer's effect shows at the next look. The progress lines are
 * collected in said for comparison.
 */
import { NO_BROWSER } from './find-browser';
import { type Installer, provideBrowser } from './provide-browser';

/** Installers of which only the one named brings a browser; `null` stands for one that fails. */
function setUp(found: string | undefined, brings: Record<string, string | undefined | null>) {
  const said: string[] = [];
  let browser = found;
  const installers = Object.entries(brings).map(([doing, brought]): Installer => ({
    doing,
    install: () => {
      if (brought === null) throw new Error('out of reach');
      browser = brought;
    },
  }));
  return {
    said,
    provide: () =>
      provideBrowser(
        () => browser,
        installers,
        (line) => said.push(line),
      ),
  };
}

test.each([
  ['takes the browser that is there', 'chrome', { apt: 'chromium' }, [], 'chrome'],
  ['installs one', undefined, { apt: 'chromium', download: 'own' }, ['apt'], 'chromium'],
  [
    'goes on after a failure',
    undefined,
    { apt: null, download: 'own' },
    ['apt', 'out of reach', 'download'],
    'own',
  ],
  [
    'and after a package without one',
    undefined,
    { apt: undefined, download: 'own' },
    ['apt', 'download'],
    'own',
  ],
])('%s', (_, found, brings, expectedWords, expected) => {
  // The words show which installers were reached: a failing one leaves its name and then its error
  // message, while one that brings nothing leaves its name alone.
  const { said, provide } = setUp(found, brings);
  expect(provide()).toBe(expected);
  expect(said).toEqual(expectedWords);
});

test('says what to install where nothing brings a browser', () => {
  const { provide } = setUp(undefined, { download: null });
  expect(provide).toThrow(NO_BROWSER);
});
