/** For an `AccountPage` with fields: the keyboard of iOS would cover the lower ones. */
export const FORM_SCROLLING = { automaticallyAdjustKeyboardInsets: true };
