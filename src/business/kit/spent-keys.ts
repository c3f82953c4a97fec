import { newClientKey } from '@/platform/crypto/client-key';

/**
 * Client keys that have made their business or event. The same form can be open in two tabs, and
 * what is typed into the second would come back from the backend as what the first made.
 */
const spent = new Set<string>();

export function spendKey(clientKey: string): void {
  spent.add(clientKey);
}

export const isSpent = (clientKey: string) => spent.has(clientKey);

export function withUnspentKey<Form extends { clientKey: string }>(form: Form): Form {
  return isSpent(form.clientKey) ? { ...form, clientKey: newClientKey() } : form;
}
