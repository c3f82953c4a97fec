import { useEffect, useEffectEvent, useState } from 'react';

const TYPING_PAUSE_MS = 250;

export const isWorthSearching = (text: string) => text.trim().length >= 2;

/**
 * Searches once the typing pauses, and finds nothing when that fails. The last matches stay until
 * the next have come, also without a source and while the text is too short.
 */
export function useTypedSearch<Source, Match>(
  source: Source | null,
  text: string,
  search: (source: Source) => Promise<Match[]>,
): Match[] {
  const [matches, setMatches] = useState<Match[]>([]);
  const ask = useEffectEvent(search);

  useEffect(() => {
    if (source === null || !isWorthSearching(text)) return;
    let current = true;
    const pause = setTimeout(async () => {
      const found = await ask(source).catch(() => []);
      if (current) setMatches(found);
    }, TYPING_PAUSE_MS);
    return () => {
      current = false;
      clearTimeout(pause);
    };
  }, [source, text]);

  return matches;
}
