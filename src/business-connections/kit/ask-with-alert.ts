/*
 * Asks a question in a dialog and runs the handler of the chosen action.
 */
import { BUSINESS_CONNECTIONS_COPY } from '@/business-connections/words/connections-words';
import { type Choice, choose } from '@/platform/dialogs/dialogs';

export interface AlertAction extends Choice {
  onPress: () => void;
}

export type Ask = (title: string, message: string, actions: readonly AlertAction[]) => void;

/** Returns at once. Only the action that is chosen runs. */
export const askWithAlert: Ask = (title, message, choices) => {
  // The answer is an index into `choices`, so their order matters. Null means none was chosen, and
  // 0 is a real choice.
  void choose({ title, message, choices, cancelLabel: BUSINESS_CONNECTIONS_COPY.cancel }).then(
    (index) => index !== null && choices[index]?.onPress(),
  );
};
