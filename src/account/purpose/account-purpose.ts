/*
 * Decides whether a member is asked for the account's purpose, and keeps the answer on the phone
 * under a key per member. The question is due for a fresh, real account with business pages open
 * and nothing stored. Asking again goes through listeners instead and leaves the stored answer
 * alone.
 */
import { type AuthUser } from '@/auth/auth-user';
import { isRealAccount } from '@/business-connections/account-rules';
import { createListeners } from '@/common/listeners';
import { businessPagesEnabled, businessPagesOpen } from '@/data/business/business-release';
import { phoneStorage } from '@/platform/storage/storage';

export type AccountPurpose = 'business' | 'looking' | 'skipped';

const BRAND_NEW_MS = 1_800_000;

const keyOf = (memberId: string) => `saltmere.account-purpose.v1:${memberId}`;

export function isBrandNewAccount({ createdAt }: AuthUser, now: Date): boolean {
  // A missing or unreadable date gives NaN, which fails both comparisons, so the account counts as
  // not new. So does one created later than now.
  const age = now.getTime() - Date.parse(createdAt ?? '');
  return age >= 0 && age < BRAND_NEW_MS;
}

/** Never rejects: what can’t be told is not asked. */
export async function shouldAskAccountPurpose(
  user: AuthUser | null | undefined,
  now: Date,
): Promise<boolean> {
  if (!user || !isBrandNewAccount(user, now)) return false;
  if (!businessPagesEnabled() || !isRealAccount(user)) return false;
  try {
    // Storage is read first, so a member who has answered causes no call to businessPagesOpen.
    return (await phoneStorage.getItem(keyOf(user.id))) === null && (await businessPagesOpen());
  } catch {
    return false;
  }
}

export async function rememberAccountPurpose(
  memberId: string,
  answer: AccountPurpose,
): Promise<void> {
  // A failed write is swallowed: the answer is then not kept, and the question can come up again
  // while the account is new.
  await phoneStorage.setItem(keyOf(memberId), answer).catch(() => {});
}

const listeners = createListeners();

/** Shows the question whatever was answered before. */
export function askAccountPurposeAgain(): void {
  listeners.notify();
}

export function onAskAccountPurposeAgain(listener: () => void): () => void {
  return listeners.subscribe(listener);
}
