/*
 * Words an import item's title and time for display, with fallbacks for what the post did not
 * give.
 */
import { formatDayKey } from '@/business-connections/local-time';
import { IMPORTS_COPY } from '@/business-connections/words/imports-words';
import { lineOf } from '@/common/line-of';
import { type ImportItem } from '@/data/business/imports-records';

/**
 * Replaces null or undefined only; an empty title would stay empty.
 */
export function itemTitle({ title }: ImportItem): string {
  return title ?? 'An announcement with no name yet';
}

/**
 * `untimed` wins over any start label.
 */
export function itemTime({ untimed, startLabel }: ImportItem): string | null {
  return untimed ? IMPORTS_COPY.allDay : startLabel;
}

export function itemWhen(item: ImportItem): string | null {
  // An empty line becomes null, so callers need just one test for "no date known".
  return lineOf(formatDayKey(item.localDate), itemTime(item)) || null;
}
