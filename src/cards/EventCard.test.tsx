import { fireEvent, render, screen } from '@testing-library/react-native';

import { EventCard } from '@/cards/EventCard';
import { type Event } from '@/data/events/event';
import { SaltmereColors } from '@/design/tokens';
import { sampleEvent, sampleVenue } from '@test/event-samples';

const NOW = new Date('2026-03-06T19:30:00-06:00');
const HIDDEN = { includeHiddenElements: true };
const ID = sampleEvent().id;

type CardProps = Partial<React.ComponentProps<typeof EventCard>>;

function show(changes: Partial<Event> = {}, props: CardProps = {}) {
  const card = (event: Partial<Event>) => (
    <EventCard event={sampleEvent(event)} now={NOW} {...props} />
  );
  const { rerender } = render(card(changes));
  return { change: (event: Partial<Event>) => rerender(card(event)) };
}

const has = (name: string) => screen.queryByTestId(`${name}-${ID}`, HIDDEN) !== null;
const find = (name: string) => screen.getByTestId(`${name}-${ID}`, HIDDEN);

describe('the picture', () => {
  const fail = (name: string) =>
    fireEvent(find(name), 'error', { nativeEvent: { error: 'not found' } });

  it('falls from the event’s own down to generated art, one failure at a time', () => {
    show({
      imageUrl: 'https://pictures.example/full.png',
      imageCardUrl: 'https://pictures.example/card.png',
      venue: {
        ...sampleVenue,
        photoUrl: 'https://pictures.example/place.png',
        logoUrl: 'https://pictures.example/logo.png',
      },
    });
    const source = () => find('event-image').props.source;
    expect(source()).toEqual([{ uri: 'https://pictures.example/card.png' }]);
    fail('event-image');
    expect(source()).toEqual([{ uri: 'https://pictures.example/full.png' }]);
    fail('event-image');
    expect(has('event-image')).toBe(false);
    fail('venue-photo');
    expect(has('venue-photo')).toBe(false);
    fail('venue-logo');
    expect(has('venue-logo')).toBe(false);
    expect(has('feed-editorial-mark')).toBe(true);
  });

  it('goes on where the copy is the full picture, or the address is empty', () => {
    show({ imageUrl: 'https://pictures.example/full.png', imageCardUrl: undefined });
    fail('event-image');
    expect(has('feed-editorial-mark')).toBe(true);
    screen.unmount();
    show({ imageUrl: '' });
    expect(has('feed-editorial-mark')).toBe(true);
  });

  it('is the logo of a place that is only stated', () => {
    show({
      venueId: null,
      venue: null,
      statedPlace: {
        name: 'Back Bay Bait Shop',
        address: null,
        city: 'Biloxi',
        state: 'MS',
        placeId: 'p',
        logoUrl: 'https://pictures.example/logo.png',
      },
    });
    expect(has('venue-logo')).toBe(true);
    expect(screen.getByText('Back Bay Bait Shop')).toBeOnTheScreen();
  });
});

it.each<[string, Partial<Event>, string | null]>([
  [
    'a member before all others',
    {
      origin: 'community-beacon',
      socialFind: { postedBy: 'Somebody' },
      business: { slug: 'b', name: 'Tideline' },
    },
    'community-beacon',
  ],
  [
    'a post before the business',
    { socialFind: { postedBy: 'Somebody' }, business: { slug: 'b', name: 'Tideline' } },
    'social-find',
  ],
  ['a business', { business: { slug: 'b', name: 'Tideline' } }, 'business-post'],
  ['nobody', {}, null],
])('names %s as its source', (_, changes, mark) => {
  show(changes);
  const marks = ['community-beacon', 'social-find', 'business-post'];
  expect(marks.filter(has)).toEqual(mark ? [mark] : []);
});

it('names a poster only where that says more than the place does', () => {
  show({ socialFind: { postedBy: 'Long Pier Hall, Gulfport' } });
  expect(has('social-find')).toBe(true);
  expect(screen.queryByText(/Posted by/)).toBeNull();
  screen.unmount();
  show({ socialFind: { postedBy: 'Long Pier Hall', onFacebook: true } });
  expect(screen.getByText('From Long Pier Hall on Facebook')).toBeOnTheScreen();
});

describe('while the event is on', () => {
  const on: Partial<Event> = { endTime: '2026-03-06T22:00:00-06:00' };

  it('shows how much has passed', () => {
    show({ ...on, origin: 'community-beacon' }, { onCanvas: true });
    expect(screen.getByText('Live Now')).toBeOnTheScreen();
    expect(screen.getByLabelText('Time elapsed')).toHaveAccessibilityValue({
      min: 0,
      max: 100,
      now: 17,
    });
    expect(find('card-frame')).toHaveStyle({ borderColor: SaltmereColors.light.accentStrong });
  });

  it('says "Ended" afterwards, where the list asks for it', () => {
    const over: Partial<Event> = { endTime: '2026-03-06T19:30:00-06:00' };
    show(over, { markEnded: true });
    expect(has('ended-time')).toBe(true);
    expect(has('time-label')).toBe(false);
    expect(has('ended-artwork')).toBe(true);
    screen.unmount();
    show(over);
    expect(has('ended-time')).toBe(false);
    expect(find('time-label')).toHaveTextContent('7:00 PM - 7:30 PM');
  });
});

describe('the offer', () => {
  const layout = (name: string, width: number) =>
    fireEvent(find(name), 'layout', { nativeEvent: { layout: { x: 0, y: 0, width, height: 30 } } });
  const places = () => ['footer-offer', 'footer-offer-below'].filter(has);
  const save = { saved: false, busy: false, note: null, onPress: () => {} };

  it('stands in one place: beside the category, or below when that line is full', () => {
    const { change } = show({ priceOrCover: '$15 all you can eat' }, { save });
    expect(places()).toEqual(['footer-offer']);
    layout('footer-top', 334);
    layout('footer-category', 110);
    layout('footer-actions', 76);
    layout('footer-offer', 130);
    expect(places()).toEqual(['footer-offer']);
    layout('footer-offer', 135);
    expect(places()).toEqual(['footer-offer-below']);
    // As when the browser hides the page.
    layout('footer-top', 0);
    expect(places()).toEqual(['footer-offer-below']);

    change({ priceOrCover: 'Free' });
    expect(places()).toEqual(['footer-offer']);
    layout('footer-offer', 200);
    expect(places()).toEqual(['footer-offer-below']);
    // The actions have left the first line, which has room again.
    layout('footer-top', 180);
    expect(places()).toEqual(['footer-offer']);
  });

  it('is left out when it says nothing', () => {
    show({ priceOrCover: ' ', dealSummary: '2 for 1' });
    expect(places()).toEqual([]);
  });
});

it('opens the event only where a list lets it', () => {
  const onPress = jest.fn();
  show({}, { onPress });
  expect(find('event-card').props.accessibilityHint).toBe('Opens event details');
  fireEvent.press(screen.getByRole('button', { name: /Low Tide Brass/ }));
  expect(onPress).toHaveBeenCalledTimes(1);
  screen.unmount();
  show();
  expect(screen.queryByRole('button', { name: /Low Tide Brass/ })).toBeNull();
  expect(screen.getByRole('button', { name: 'Add to Calendar' })).toBeOnTheScreen();
});

it('has nothing to do for an event without a day', () => {
  show({ startTime: 'soon' });
  expect(screen.getByText('Time TBA')).toBeOnTheScreen();
  expect(has('footer-actions')).toBe(false);
  expect(has('footer-category')).toBe(true);
});

it('shows whether the event is saved, and what went wrong', () => {
  const onPress = jest.fn();
  show({}, { save: { saved: true, busy: true, note: 'That went wrong.', onPress } });
  const button = screen.getByRole('button', { name: 'Saved', selected: true, busy: true });
  expect(button.props.accessibilityHint).toBe('Removes this event from your saved events');
  fireEvent.press(button);
  expect(onPress).toHaveBeenCalledTimes(1);
  expect(find('save-card-note')).toHaveTextContent('That went wrong.');
});
