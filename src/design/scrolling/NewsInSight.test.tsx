/*
 * Checks when a page asks to be moved for a FailureNote. bringIntoSight is mocked, so the test
 * counts calls and no scrolling takes place.
 */
import { AccountPage } from '@/design/AccountPage';
import { AppModal } from '@/design/modals/AppModal';
import { FailureNote } from '@/design/notices/FailureNote';
import { bringIntoSight } from '@/design/scrolling/bring-into-sight';
import { render } from '@test/render';

jest.mock('@/design/scrolling/bring-into-sight');

it('a page moves for a text that is new on it, and for none of a modal', () => {
  const page = (text: string | null, inModal: string | null = null) => (
    <AccountPage backLabel="Account" title="Friends">
      <FailureNote testID="note" text={text} />
      <AppModal visible>
        <FailureNote testID="in-modal" text={inModal} />
      </AppModal>
    </AccountPage>
  );
  const moves = () => jest.mocked(bringIntoSight).mock.calls.length;
  const { rerender } = render(page('That didn’t save.'));
  // The text was there from the first render, so it isn't news.
  expect(moves()).toBe(0);
  // The null in between makes the same words count as new when they return.
  rerender(page(null));
  rerender(page('That didn’t save.'));
  expect(moves()).toBe(1);
  // Neither the repeated text nor the modal's new one adds a call.
  rerender(page('That didn’t save.'));
  rerender(page('That didn’t save.', 'Sign in again.'));
  expect(moves()).toBe(1);
});
