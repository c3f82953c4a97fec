/** Why a member's request failed: a word for screens to go by, and a message that may say more. */
export class MemberRequestError<Word extends string> extends Error {
  constructor(
    readonly failure: Word,
    message: string = failure,
  ) {
    super(message);
  }
}
