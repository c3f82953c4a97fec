import { newClientKey } from '@/platform/crypto/client-key';

/**
 * Client keys that have made their event. The same form can be open in two tabs, and what is typed
 * into the second would come back from the backend as what the first made.
 */
const spent = new Set<string>();

export function spendKey(clientKey: string): void {
  spent.add(clientKey);
}

export const isSpent = (clientKey: string) => spent.has(clientKey);

/** What a form sends under its key, and all that went out with it and was not answered. */
interface KeyedForm {
  clientKey: string;
  unanswered: unknown[];
}

export function withNewKey<Form extends KeyedForm>(form: Form): Form {
  return { ...form, clientKey: newClientKey(), unanswered: [] };
}

export function withUnspentKey<Form extends KeyedForm>(form: Form): Form {
  return isSpent(form.clientKey) ? withNewKey(form) : form;
}
