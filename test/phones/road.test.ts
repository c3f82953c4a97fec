/*
 * Drives the launched app by test id: a journey from email sign-in to a saved event, a check on
 * tabs that have not been opened, and one on the padding above the tab bar. Each test launches the
 * app itself and waits with `shown` or `comeToRest` before it reads the screen.
 */
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { router } from 'expo-router';
import { createElement, use } from 'react';
import { ScrollView } from 'react-native';
import type * as SafeArea from 'react-native-safe-area-context';
import { SafeAreaInsetsContext } from 'react-native-safe-area-context';

import { MEMBERS } from '../../backend/program/people';
import { CODE, comeToRest, keepSignedIn, launch, shown } from './app';

const press = async (testID: string) => fireEvent.press(await shown(testID));

test('signs in, says "going" to an event of the Feed, saves it, and finds it again', async () => {
  launch('/account');
  await press('account-continue-email');
  const email = await shown('account-email-input');
  fireEvent.changeText(email, 'ana@coast.example');
  fireEvent(email, 'submitEditing');
  fireEvent.changeText(await shown('account-code-input'), CODE);
  await press('account-verify-code');
  await shown('account-signed-in');

  act(() => router.navigate('/'));
  // Today's first cards have ended.
  await press('day-chip-2026-03-12');
  await comeToRest();
  // The pattern matches a card of whichever day is on the screen, so the newly chosen day has to
  // be in place first.
  const card = await shown(/^event-card-/);
  // The bare id ties the lists together: `event-card-x` gives `x`, which is later looked for as
  // `going-row-x`.
  const id = card.props.testID.replace('event-card-', '');
  fireEvent.press(card);
  await comeToRest();
  await press('going-toggle');
  await press('favorite-toggle');
  await comeToRest();
  expect(screen.getByTestId('going-label')).toHaveTextContent('Going');

  act(() => router.navigate('/account'));
  await press('account-saved');
  await comeToRest();
  // The Feed's card has the same test id, so the search is confined to the saved screen.
  expect(within(await shown('saved-events-screen')).getByTestId(`event-card-${id}`)).toBeVisible();
  await press('account-page-back');
  await press('account-going');
  await shown(`going-row-${id}`);
});

test('draws nothing of the tabs that have not been in front', async () => {
  await keepSignedIn(MEMBERS.della.email);
  launch('/');
  await comeToRest();
  expect(screen.getByTestId('feed-canvas')).toBeVisible();
  const ofOtherTabs = /^(account|beacon|map)-/;
  // Hidden elements count too, or a tab drawn behind the Feed would go unnoticed.
  expect(screen.queryAllByTestId(ofOtherTabs, { includeHiddenElements: true })).toHaveLength(0);
});

test('leaves room for the tab bar once, though an iPhone counts it into the safe area of a tab', async () => {
  const outside = { top: 59, right: 0, bottom: 34, left: 0 };
  const toolkit = jest.requireMock<typeof SafeArea>('react-native-safe-area-context');
  const provider = jest.spyOn(toolkit, 'SafeAreaProvider');
  provider.mockImplementation(({ children }) => {
    // The outermost provider finds no insets above it and gives 34; one nested inside it gives 34
    // + 49 = 83.
    const value = use(SafeAreaInsetsContext) ? { ...outside, bottom: 34 + 49 } : outside;
    return createElement(SafeAreaInsetsContext, { value }, children);
  });
  launch('/account');
  await comeToRest();
  // Restored before the expectation, so that a failure cannot leave the mock to a later test.
  provider.mockRestore();
  const { contentContainerStyle } = screen.UNSAFE_getByType(ScrollView).props;
  // This makes 138, from the outer 34; the nested 83 would make it 187.
  expect(contentContainerStyle).toEqual({ paddingBottom: 34 + 80 + 24 });
});
