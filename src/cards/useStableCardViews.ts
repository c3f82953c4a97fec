import { useEffect, useState } from 'react';

type ViewOf<View> = (eventId: string) => View | undefined;

/**
 * A card's view stays the same object for as long as it shows the same: a press then redraws one
 * card of a list, not all. Its functions do what they would do now, however old the view is.
 */
export function useStableCardViews<View extends object>(viewOf: ViewOf<View>): ViewOf<View> {
  const [views] = useState(() => holdViews<View>());
  useEffect(() => views.follow(viewOf));
  return (eventId) => views.hold(eventId, viewOf(eventId));
}

function holdViews<View extends object>() {
  const held = new Map<string, View>();
  let current: ViewOf<View> = () => undefined;

  /** The view with functions that look up the current ones. */
  function withCurrentActions(eventId: string, view: View): View {
    const act = (name: string) => () => {
      const now = current(eventId)?.[name as keyof View];
      if (typeof now === 'function') now();
    };
    const entries = Object.entries(view).map(([name, value]) => [
      name,
      typeof value === 'function' ? act(name) : value,
    ]);
    return Object.fromEntries(entries) as View;
  }

  return {
    follow(viewOf: ViewOf<View>) {
      current = viewOf;
    },
    hold(eventId: string, view: View | undefined): View | undefined {
      const before = held.get(eventId);
      if (!view || (before && showsSame(before, view))) return view && before;
      const next = withCurrentActions(eventId, view);
      held.set(eventId, next);
      return next;
    },
  };
}

function showsSame<View extends object>(one: View, other: View): boolean {
  return Object.entries(other).every(
    ([name, value]) => typeof value === 'function' || one[name as keyof View] === value,
  );
}
