/*
 * Renders the posted page once for each row and checks its heading, its sentence, the time line
 * and the open button. A row overrides the shared live community props, so it names only what
 * differs.
 */
import { screen } from '@testing-library/react-native';

import { ContributionPosted } from '@/beacon/contribution/ContributionPosted';
import { type ContributionPostedParams } from '@/beacon/contribution/posted-link';
import { render } from '@test/render';

// The business row is live but has a null eventId, so it expects no open button although its words
// offer one.
test.each<[Partial<ContributionPostedParams>, string, RegExp, string | null]>([
  [{}, 'Your Vedude is live', /Feed on Saturday, March 7, 2026\.$/, 'Open event'],
  [{ path: 'business', eventId: null }, 'Your event is live', /business page\.$/, null],
  [{ outcome: 'held' }, 'Publishing your Vedude', /less than a minute/, null],
  [{ outcome: 'held', hold: 'held' }, 'Not live yet', /Questions: \S+@\S+\.$/, null],
  [{ outcome: 'already-listed' }, 'Already on Saltmere', /Nothing new/, 'Open existing event'],
])('says what came of %j', (posted, title, sentence, opens) => {
  render(
    <ContributionPosted
      details={{
        title: 'Mic',
        date: '2026-03-07',
        place: 'Pier',
        startTime: null,
        endTime: '21:00',
      }}
      eventId="event"
      onBack={jest.fn()}
      onOpenEvent={jest.fn()}
      outcome="live"
      path="community"
      {...posted}
    />,
  );
  expect(screen.getByRole('header')).toHaveTextContent(title);
  expect(screen.getByText(sentence)).toBeVisible();
  // The details give an end without a start, so the 21:00 is dropped.
  expect(screen.getByTestId('contribution-posted-time')).toHaveTextContent('Time not listed');
  // No match gives undefined through the optional chain, and ?? turns that into the null that the
  // rows use.
  expect(screen.queryByText(/^Open/)?.props.children ?? null).toBe(opens);
});
