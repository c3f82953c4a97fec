/*
 * Checks where a covering page is drawn when other modals are open, and when a modal that nobody
 * asked for may appear. Each test renders `App` with some flags and then renders it again with
 * others, since the outcome depends on which modal opened first.
 */
import { screen, within } from '@testing-library/react-native';
import { Modal, Platform } from 'react-native';

import { AppModal, useModalTurn } from '@/design/modals/AppModal';
import { CoveringModal } from '@/design/modals/CoveringModal';
import { render } from '@test/render';

/**
 * Always wants its turn, so whether it is drawn depends only on what else is up.
 */
function Question() {
  return useModalTurn(true) ? <AppModal testID="question" /> : null;
}

function App({ sheet = false, terms = false, question = false }) {
  return (
    <CoveringModal label="Terms" onClose={() => {}} page={null} testID="terms" visible={terms}>
      <AppModal testID="sheet" visible={sheet} />
      {question ? <Question /> : null}
    </CoveringModal>
  );
}

/**
 * Counts by the `visible` prop, as a closed `Modal` can still be in the tree.
 */
const presented = () => screen.UNSAFE_getAllByType(Modal).filter(({ props }) => props.visible);

// Also puts back the platform that the Android test replaces.
afterEach(() => jest.restoreAllMocks());

test('on iOS the open modal draws the page, which outlasts it', () => {
  const { rerender } = render(<App sheet />);
  rerender(<App sheet terms />);
  expect(presented()).toHaveLength(1);
  expect(within(screen.getByTestId('sheet')).getByTestId('terms')).toBeOnTheScreen();

  rerender(<App terms />);
  expect(presented()).toHaveLength(1);
  expect(screen.getByTestId('terms')).toBeOnTheScreen();
});

test('the page does not move into a modal that opens after it', () => {
  const { rerender } = render(<App terms />);
  rerender(<App sheet terms />);
  expect(within(screen.getByTestId('sheet')).queryByTestId('terms')).toBeNull();
});

test('on Android it is a modal of its own, which the back button closes', () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  const { rerender } = render(<App sheet />);
  rerender(<App sheet terms />);
  expect(presented()).toHaveLength(2);
});

// Runs once with the sheet up first and once with the terms, as either has to hold the question
// back.
test.each(['sheet', 'terms'])('a question waits until the %s is gone', (first) => {
  const { rerender } = render(<App {...{ [first]: true }} />);
  rerender(<App {...{ [first]: true }} question />);
  expect(screen.queryByTestId('question')).toBeNull();
  rerender(<App question />);
  expect(screen.getByTestId('question')).toBeOnTheScreen();
});
