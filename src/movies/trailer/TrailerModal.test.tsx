/*
 * Drives `TrailerModal` through a small screen that owns the request, with a fake player standing
 * for the phone. The cases follow a trailer from the press on Play to one of its ends: closed by
 * the person or the system, failed with a message, or handed to YouTube because there is no web
 * view.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { router, Stack } from 'expo-router';
import { renderRouter } from 'expo-router/testing-library';
import { useState } from 'react';
import { Button } from 'react-native';

import { TrailerModal, type TrailerRequest } from '@/movies/trailer/TrailerModal';
import { fakePlayer } from '@test/fake-player';

const WATCH_URL = 'https://www.youtube.com/watch?v=sample-01-x';

function openTrailer(key = 'sample-01-x') {
  // Clearing the request in `onClose` unmounts the modal, so a second press on Play starts afresh.
  function Film() {
    const [request, setRequest] = useState<TrailerRequest | null>(null);
    const play = () => setRequest({ filmTitle: 'Slack Water', trailer: { key, name: 'Teaser' } });
    return (
      <>
        <Button onPress={play} title="Play" />
        {request && <TrailerModal onClose={() => setRequest(null)} request={request} />}
      </>
    );
  }
  // `other` exists so that a test can push a screen over the one with the trailer.
  renderRouter({ _layout: () => <Stack />, index: Film, other: () => null });
  fireEvent.press(screen.getByText('Play'));
}

/**
 * Hidden elements are included, so null means that the modal is gone and not merely hidden from
 * accessibility.
 */
const modal = () => screen.queryByTestId('trailer-modal-title', { includeHiddenElements: true });

type Phone = ReturnType<typeof fakePlayer>;

test.each<[string, (phone: Phone) => void]>([
  ['its button', () => fireEvent.press(screen.getByLabelText('Close trailer'))],
  ['the system’s back', () => fireEvent(screen.getByTestId('trailer-modal'), 'requestClose')],
  ['another screen', () => act(() => router.push('/other' as never))],
  ['leaving the app', (phone) => phone.leaveApp()],
  ['the loss of Android’s renderer', (phone) => phone.send('onRenderProcessGone')],
  ['the loss of the iPhone’s', (phone) => phone.send('onContentProcessDidTerminate')],
])('plays until it is closed by %s', (_, close) => {
  const phone = fakePlayer();
  openTrailer();
  // An error with code 5 must not end the player: title and player are both still there
  // afterwards.
  phone.post({ type: 'error', code: 5 });
  expect(modal()).toHaveTextContent('Slack Water');
  expect(screen.getByLabelText('YouTube player: Teaser')).toBeOnTheScreen();
  close(phone);
  expect(modal()).toBeNull();
  // Closing must not count as a wish to go on in YouTube.
  expect(phone.openUrl).not.toHaveBeenCalled();
});

test.each([
  [{ type: 'error', code: 150 }, "This video can't play inside Saltmere."],
  [{ type: 'unreachable' }, "Couldn't load YouTube's player. Check your connection and try again."],
])('after %j it says why and still leads to YouTube', (message, text) => {
  const phone = fakePlayer();
  openTrailer();
  phone.post(message);
  expect(screen.getByTestId('trailer-modal-failed')).toHaveTextContent(text);
  // The message takes the player's place, while the link below it stays.
  expect(screen.queryByTestId('youtube-player')).toBeNull();
  fireEvent.press(screen.getByLabelText('Watch on YouTube: Teaser'));
  expect(phone.openUrl.mock.calls).toEqual([[WATCH_URL]]);
});

test('without a web view each press opens YouTube once, also after a refusal', () => {
  const phone = fakePlayer({ hasWebView: false });
  // The refusal must neither keep the modal from closing nor stop the next press from trying
  // again.
  phone.openUrl.mockRejectedValue(new Error('refused'));
  openTrailer();
  expect(modal()).toBeNull();
  fireEvent.press(screen.getByText('Play'));
  // One call for each of the two presses; a repeated effect would add a third.
  expect(phone.openUrl.mock.calls).toEqual([[WATCH_URL], [WATCH_URL]]);
});

// The pattern covers both the player and the link in the footer, so with a web view neither may
// appear, and without one nothing may be opened.
test.each([true, false])('a key that is no video id leads nowhere (web view: %s)', (hasWebView) => {
  const phone = fakePlayer({ hasWebView });
  openTrailer('"></script>');
  expect(screen.queryByTestId(/youtube/)).toBeNull();
  expect(phone.openUrl).not.toHaveBeenCalled();
});
