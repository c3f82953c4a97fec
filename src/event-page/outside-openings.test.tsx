/*
 * Presses the ticket, ride and directions buttons with the link opener mocked, and checks which
 * addresses are tried and what the page says when opening fails. Each test starts with an opener
 * that succeeds; a test that needs a failure sets it up just before the press.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { GetThere } from '@/event-page/get-there/GetThere';
import { TicketAction } from '@/event-page/tickets/TicketAction';
import { openUrl } from '@/platform/outside/links';
import { sampleEvent, sampleVenue } from '@test/event-samples';

jest.mock('@/platform/outside/links');

/**
 * The async act lets the opening and its outcome settle, so a failure note has rendered by the
 * time the press returns.
 */
const press = (testID: string) => act(async () => fireEvent.press(screen.getByTestId(testID)));
const opened = () => jest.mocked(openUrl).mock.calls.map(([url]) => url);

beforeEach(() => {
  // The reset also drops the recorded calls that opened() reads, so each test counts from zero.
  jest.mocked(openUrl).mockReset().mockResolvedValue();
});

describe('tickets', () => {
  const url = 'https://www.ticketmaster.com/event/1';
  const template = 'https://go.example/c/1/2/3?u={url}';
  const link = { url, provider: 'ticketmaster.com' };
  const hint = () => screen.getByRole('link', { name: 'Get Tickets' }).props.accessibilityHint;

  it('open through the affiliate template, and say so', async () => {
    render(<TicketAction affiliateTemplate={template} link={link} saleNote="Soon." />);
    expect(hint()).toBe(
      'Opens the ticket page on ticketmaster.com. Paid link: Saltmere may earn a commission if you buy tickets.',
    );
    expect(screen.getByTestId('event-ticket-paid-link')).toBeOnTheScreen();
    await press('event-tickets');
    // The page's address is percent-encoded, so its own slashes stay inside the u parameter:
    // u=https%3A%2F%2Fwww.ticketmaster.com%2Fevent%2F1.
    expect(opened()).toEqual([template.replace('{url}', encodeURIComponent(url))]);
  });

  it('tell of a failure until the next press', async () => {
    render(<TicketAction link={link} />);
    expect(hint()).toBe('Opens the ticket page on ticketmaster.com');
    expect(screen.queryByTestId('event-ticket-paid-link')).toBeNull();
    // Refuses the first press only; the second meets the resolving mock from beforeEach, and the
    // note is gone afterwards.
    jest.mocked(openUrl).mockRejectedValueOnce(new Error('no browser'));
    await press('event-tickets');
    expect(screen.getByText("Couldn't open the ticket page.")).toBeOnTheScreen();
    await press('event-tickets');
    expect(screen.queryByTestId('event-tickets-failed')).toBeNull();
    expect(opened()).toEqual([url, url]);
  });
});

describe('the way there', () => {
  const show = (locationPrecision: string) =>
    render(<GetThere event={sampleEvent({ venue: { ...sampleVenue, locationPrecision } })} />);

  it('falls back from a ride app to its web page', async () => {
    show('exact');
    // Refuses the first attempt only, so a single press goes on from the lyft: address to the
    // https: one and counts as a success.
    jest.mocked(openUrl).mockRejectedValueOnce(new Error('no app'));
    await press('event-ride-lyft');
    expect(opened()).toEqual([
      expect.stringMatching(/^lyft:\/\/ridetype\?/),
      expect.stringMatching(/^https:\/\/lyft\.com\/ride\?/),
    ]);
    expect(screen.queryByTestId('event-ride-failed')).toBeNull();

    // From here on each attempt fails, app and web alike, so the notes appear.
    jest.mocked(openUrl).mockRejectedValue(new Error('nothing'));
    await press('event-ride-uber');
    expect(screen.getByText("Couldn't open Uber.")).toBeOnTheScreen();
    await press('event-directions');
    expect(screen.getByText("Couldn't open maps.")).toBeOnTheScreen();
  });

  it('says when the map service has to search', () => {
    show('unreviewed');
    expect(
      screen.getByText('Maps will search for this place by its name and street.'),
    ).toBeOnTheScreen();
    expect(screen.queryByTestId('event-ride-uber')).toBeNull();
  });
});
