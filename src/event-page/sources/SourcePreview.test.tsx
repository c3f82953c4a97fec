/*
 * Covers the source section, from its link and captured time to the folded mentions, and the hook
 * that loads those mentions. The first cases render the section with sample events whose source
 * fields are changed; the last two call the time formatter and the hook directly. The link opener
 * rejects by default, so a press on the source link takes the failing path.
 */
import { act, fireEvent, render, renderHook, screen } from '@testing-library/react-native';

import { type Event } from '@/data/events/event';
import { type EventSourceLink } from '@/data/events/event-sources-repository';
import { formatCapturedAt } from '@/event-page/sources/captured-line';
import { SourcePreview } from '@/event-page/sources/SourcePreview';
import { useEventSources } from '@/event-page/sources/useEventSources';
import { openUrl } from '@/platform/outside/links';
import { sampleEvent } from '@test/event-samples';

jest.mock('@/platform/outside/links');

const venue: EventSourceLink = {
  label: 'Venue',
  name: 'Pier Hall',
  url: 'https://pier-hall.example/tonight',
  kind: 'venue',
  primary: true,
};
/**
 * Has no address, so it adds to the number of mentions but not to the number of links.
 */
const listing = { ...venue, label: 'Listing', name: 'Coast Calendar', url: null };

const show = (changes: Partial<Event>, mentions?: EventSourceLink[]) =>
  render(<SourcePreview event={sampleEvent(changes)} mentions={mentions} />);

beforeEach(() => {
  jest.mocked(openUrl).mockReset().mockRejectedValue(new Error('no browser'));
});

it('leads to the listing, and keeps silent when that fails', async () => {
  const sourcePostUrl = 'https://www.pier-hall.example/tonight';
  show({
    sourcePostUrl,
    sourceTitle: 'Tonight at the hall',
    sourceCapturedAt: '2026-03-07T01:30:00Z',
    timeZone: 'America/New_York',
  });
  // 01:30 UTC on March 7 is 8:30 PM on March 6 in New York, so both the day and the hour must
  // follow the event's own zone.
  for (const text of ['pier-hall.example', 'Tonight at the hall', 'Captured Mar 6, 8:30 PM']) {
    expect(screen.getByText(text)).toBeOnTheScreen();
  }
  const link = screen.getByRole('link', { name: 'View original source' });
  expect(link.props.accessibilityHint).toBe('Opens pier-hall.example');
  await act(async () => fireEvent.press(link));
  expect(openUrl).toHaveBeenCalledWith(sourcePostUrl);
});

it('names who posted a social find, and says so without a link too', () => {
  const socialFind = { postedBy: 'Pier Hall', onFacebook: true } as const;
  const note = 'Announced on social media. Check with the organizer for updates.';
  show({ sourcePostUrl: 'https://social.example/1', sourceTitle: 'Post', socialFind });
  expect(screen.getByText('From Pier Hall on Facebook')).toBeOnTheScreen();
  expect(screen.getByText('View original post ›')).toBeOnTheScreen();
  // For a social find the attribution takes the title's place, so the two must not appear
  // together.
  expect(screen.queryByText('Post')).toBeNull();
  expect(screen.getByText(note)).toBeOnTheScreen();
  screen.unmount();

  // This address yields no source link, so the attribution disappears with the origin block. The
  // note hangs on socialFind alone and stays.
  show({ sourcePostUrl: 'https://social', socialFind });
  expect(screen.queryByText('From Pier Hall on Facebook')).toBeNull();
  expect(
    screen.getByText('This event was listed without a link to its original source.'),
  ).toBeOnTheScreen();
  expect(screen.getByText(note)).toBeOnTheScreen();
});

it('unfolds two mentions or more', () => {
  show({}, [venue]);
  expect(screen.getByText('Source')).toBeOnTheScreen();
  expect(screen.queryByTestId('event-sources-toggle')).toBeNull();
  screen.unmount();

  show({}, [listing, venue]);
  expect(screen.getByText('Sources · 2 mentions')).toBeOnTheScreen();
  expect(screen.queryByTestId('event-sources-list')).toBeNull();
  fireEvent.press(screen.getByRole('button', { name: 'Show all 2 sources', expanded: false }));
  // Two rows but one link, because the listing has no address and the event brings no source link
  // of its own.
  expect(screen.getAllByRole('link')).toHaveLength(1);
  expect(screen.getByRole('link', { name: 'Open Venue, Pier Hall' })).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('button', { name: 'Hide all sources', expanded: true }));
  expect(screen.queryByTestId('event-sources-list')).toBeNull();
});

it('has no captured line without a readable time', () => {
  // Without a zone the default applies, one hour behind the New York result above.
  expect(formatCapturedAt('2026-03-07T01:30:00Z')).toBe('Captured Mar 6, 7:30 PM');
  expect(formatCapturedAt('March 7')).toBeNull();
  expect(formatCapturedAt(undefined)).toBeNull();
});

it('knows no mentions of another event, or after a failure', async () => {
  const findForEvent = jest.fn<Promise<EventSourceLink[]>, [string]>();
  const create = jest.fn(() => ({ findForEvent }));
  findForEvent.mockResolvedValueOnce([venue]);
  const { result, rerender } = renderHook(
    ({ id }: { id: string | null }) => useEventSources(id, create),
    { initialProps: { id: 'known' } },
  );
  await act(async () => {});
  expect(result.current).toEqual([venue]);

  // A promise that never settles keeps 'slow' loading, so its empty result shows that the mentions
  // of 'known' were cleared and not carried over.
  findForEvent.mockReturnValueOnce(new Promise(() => {}));
  findForEvent.mockRejectedValueOnce(new Error('503'));
  for (const id of ['slow', 'broken', null]) {
    await act(async () => rerender({ id }));
    expect(result.current).toEqual([]);
  }
  // The repository outlives each change of id, as long as the factory stays the same function.
  expect(create).toHaveBeenCalledTimes(1);
});
