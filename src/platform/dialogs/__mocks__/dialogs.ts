/** For tests that call `jest.mock('@/platform/dialogs/dialogs')`: people who go ahead, and answer at once. */
export const notify = jest.fn(async () => {});
export const confirm = jest.fn(async () => true);
export const choose = jest.fn(async () => 0);
export const withdrawDialogs = jest.fn();
