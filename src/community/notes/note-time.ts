import { shortMonthName } from '@/common/date-words';

const SPOKEN_UNITS: Readonly<Record<string, string>> = { m: 'minute', h: 'hour', d: 'day' };

/** "5m"; from a week on the date, in the phone’s own time zone. Empty for what is no time. */
export function commentWhen(createdAt: string, now: Date): string {
  const written = new Date(createdAt);
  const minutes = Math.floor((now.getTime() - written.getTime()) / 60_000);
  if (Number.isNaN(minutes)) return '';
  if (minutes < 1) return 'just now';
  if (minutes < 60) return `${minutes}m`;
  const hours = Math.floor(minutes / 60);
  if (hours < 24) return `${hours}h`;
  const days = Math.floor(hours / 24);
  if (days < 7) return `${days}d`;
  return `${shortMonthName(written.getMonth() + 1)} ${written.getDate()}`;
}

export function commentWhenSpoken(createdAt: string, now: Date): string {
  return commentWhen(createdAt, now).replace(
    /^(\d+)([mhd])$/,
    (_all, count: string, unit: string) =>
      `${count} ${SPOKEN_UNITS[unit]}${count === '1' ? '' : 's'} ago`,
  );
}
