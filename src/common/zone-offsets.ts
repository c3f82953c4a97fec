/** What the engine knows of time zones. `Temporal` spares the start the 20 ms that `Intl` takes. */

interface TemporalZones {
  Now: { timeZoneId(): string };
  Instant: {
    fromEpochMilliseconds(instant: number): {
      toZonedDateTimeISO(timeZone: string): { offsetNanoseconds: number };
    };
  };
}

/** Newer browsers have it, the phones' engine does not. */
const { Temporal } = globalThis as { Temporal?: TemporalZones };

export function engineTimeZone(): string {
  return Temporal?.Now.timeZoneId() ?? new Intl.DateTimeFormat().resolvedOptions().timeZone;
}

/** Tells the zone's offset from UTC at a whole second, in milliseconds. Throws for an unknown name. */
export function offsetSource(timeZone: string): (instant: number) => number {
  if (!Temporal) return offsetByWallClock(timeZone);
  const offset = (instant: number) =>
    Temporal.Instant.fromEpochMilliseconds(instant).toZonedDateTimeISO(timeZone).offsetNanoseconds /
    1e6;
  const throwForUnknownName = () => void offset(0);
  throwForUnknownName();
  return offset;
}

function offsetByWallClock(timeZone: string): (instant: number) => number {
  const format = new Intl.DateTimeFormat('en-US', {
    timeZone,
    hour12: false,
    year: 'numeric',
    month: 'numeric',
    day: 'numeric',
    hour: 'numeric',
    minute: 'numeric',
    second: 'numeric',
  });
  return (instant) => {
    const text = format.format(instant);
    const [month, day, year, hour, minute, second] = text.match(/\d+/g)!.map(Number) as [
      number,
      number,
      number,
      number,
      number,
      number,
    ];
    // Engines write midnight as 0 or 24, and a phone's own setting may bring back the 12-hour clock.
    const half = /[ap]m/i.exec(text)?.[0].toLowerCase();
    const hours = half ? (hour % 12) + (half === 'pm' ? 12 : 0) : hour % 24;
    const wall = Date.UTC(year, month - 1, day, hours, minute, second);
    return wall - instant;
  };
}
