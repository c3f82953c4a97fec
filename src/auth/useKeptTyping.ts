import { NavigationRouteContext } from 'expo-router/react-navigation';
import { use, useEffect, useEffectEvent, useId, useState } from 'react';

import { useAuth } from '@/auth/AuthProvider';
import {
  countEndedSignIns,
  dropTyping,
  isTypingGivenUp,
  keepTyping,
  lateTyping,
  notePageOpen,
  openTyping,
  readTyping,
  takeOverTyping,
} from '@/auth/kept-typing';
import { useIsShown } from '@/common/hooks/useIsShown';

export interface KeptTyping<Value> {
  /** What a page begins with: what the same member had typed and has not given up. */
  read: () => Value | undefined;
  /** Told of all that is typed, and of undefined once it is sent. */
  keep: (value: Value | undefined) => void;
}

interface Choices {
  /** For the changes in a form with a Save: a press on the tab in front gives them up as well. */
  isForm?: boolean;
}

/**
 * What a member types goes with its page, but not when the page closes because the sign-in has run
 * out, another page has come back or the tab in front was pressed. Text whose sending fails after its
 * page has closed is kept too, for the next page.
 */
export function useKeptTyping<Value>(
  subject: string,
  { isForm = false }: Choices = {},
): KeptTyping<Value> {
  const member = useAuth().user?.id;
  const isShown = useIsShown();
  const page = useId();
  // There is none where a part of the app is drawn by itself.
  const route = use(NavigationRouteContext)?.key ?? '';
  // Signing in again closes pages too, and those that it closes are older.
  const [opened] = useState(countEndedSignIns);

  const takeOver = useEffectEvent((of: string) =>
    takeOverTyping(of, subject, { id: page, isOpen: isShown }),
  );

  useEffect(() => {
    if (member === undefined) return;
    openTyping(member);
    notePageOpen(route);
    takeOver(member);
    return () => {
      if (countEndedSignIns() === opened && isTypingGivenUp(route, isForm))
        dropTyping(member, subject, page);
    };
  }, [member, subject, opened, page, route, isForm]);

  return {
    read: () =>
      member === undefined ? undefined : (readTyping(member, subject) as Value | undefined),
    keep: (value) => {
      if (member === undefined) return;
      if (value === undefined) return dropTyping(member, subject, page);
      keepTyping(member, subject, value, { id: page, isOpen: isShown });
      if (!isShown()) lateTyping.notify({ member, subject, value });
    },
  };
}

/** For a page that was opened again before the text sent from the last one came back. */
export function useLateTyping<Value>(subject: string, take: (value: Value) => void): void {
  const member = useAuth().user?.id;
  const hear = useEffectEvent((late: { member: string; subject: string; value: unknown }) => {
    if (late.member === member && late.subject === subject) take(late.value as Value);
  });
  useEffect(() => lateTyping.subscribe((late) => hear(late)), []);
}
