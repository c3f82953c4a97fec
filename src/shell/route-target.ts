/** A path, with or without a query, or a pattern such as "/venue/[id]" with its parameters. */
export type RouteTarget = string | { pathname: string; params?: RouteParams };

export type RouteParams = Record<string, string | number | boolean | null | undefined>;

/** A screen of a stack; `name` is its pattern within that stack, as in "venue/[id]". */
export interface StackEntry {
  name: string;
  params?: object;
}

function pathOf(target: RouteTarget): string {
  return typeof target === 'string' ? (target.split('?')[0] ?? '') : target.pathname;
}

/** The parameters that the target's screen is given, its query among them. */
export function paramsOfTarget(target: RouteTarget): Record<string, string> {
  if (typeof target === 'string') {
    return Object.fromEntries(new URLSearchParams(target.split('?').slice(1).join('?')));
  }
  return Object.fromEntries(
    Object.entries(target.params ?? {})
      .filter(([, value]) => value != null)
      .map(([key, value]) => [key, String(value)]),
  );
}

/**
 * Where in a stack the screen stands that the target would open, or -1. Only the parameters that
 * are part of the path tell two screens apart.
 */
export function indexInStack(entries: readonly StackEntry[], target: RouteTarget): number {
  const path = pathOf(target);
  const name = path.replace(/^\//, '').replace(/\/$/, '');
  const keys = Array.from(path.matchAll(/\[([^\]]+)\]/g), ([, key]) => key as string);
  const wanted: Record<string, unknown> = typeof target === 'string' ? {} : (target.params ?? {});
  return entries.findLastIndex((entry) => {
    const held = (entry.params ?? {}) as Record<string, unknown>;
    return (
      entry.name === name &&
      keys.every((key) => String(held[key] ?? '') === String(wanted[key] ?? ''))
    );
  });
}
