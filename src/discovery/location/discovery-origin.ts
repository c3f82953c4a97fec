/*
 * Defines the origin that discovery looks from, and builds, rewords, changes and reads it.
 * manualOrigin and deviceOrigin bring loose input under the rules: an offered radius, a recognised
 * time zone and, for the phone, coarse coordinates. parseDiscoveryOrigin sends stored data through
 * the same two builders, so old values are brought under those rules as well. The wording
 * functions branch on the source, because a chosen place is known by its label while the phone's
 * position may have no place name. No function alters the origin it is given.
 */
import { isValidPoint, type DiscoveryArea } from '@/common/geography';
import { deviceTimeZone, isTimeZoneName, SALTMERE_TIME_ZONE } from '@/common/zoned-time';

/**
 * These numbers are both the type and the accepted values, so a new radius is added here alone.
 * They rise from left to right, an order that widerRadii passes on.
 */
export const DISCOVERY_RADII_MILES = [10, 25, 50, 100] as const;
export type DiscoveryRadius = (typeof DISCOVERY_RADII_MILES)[number];
export const DISCOVERY_RADIUS_MILES: DiscoveryRadius = 25;

/** Coarse on purpose: about half a mile, enough to list events and too little to find a door. */
export const DEVICE_COORDINATE_DECIMALS = 2;

interface OriginBase {
  latitude: number;
  longitude: number;
  label: string;
  radiusMiles: DiscoveryRadius;
  timeZone: string;
}

export interface ManualOrigin extends OriginBase {
  source: 'manual';
}

export interface DeviceOrigin extends OriginBase {
  source: 'device';
  /** The place that the point was named after. */
  place: string | null;
}

/** Where discovery looks from: a place the member chose, or the phone's position. */
export type DiscoveryOrigin = ManualOrigin | DeviceOrigin;

/**
 * The zone and the radius are unknown because stored JSON arrives here unchecked; the builders
 * replace what they can't use.
 */
interface OriginInput {
  latitude: number;
  longitude: number;
  label: string;
  timeZone?: unknown;
  radiusMiles?: unknown;
}

/**
 * Matches exactly and does not look for the closest radius: 40 and the text "50" both give 25.
 */
export function discoveryRadius(value: unknown): DiscoveryRadius {
  return DISCOVERY_RADII_MILES.find((miles) => miles === value) ?? DISCOVERY_RADIUS_MILES;
}

export function manualOrigin(input: OriginInput): ManualOrigin {
  return {
    latitude: input.latitude,
    longitude: input.longitude,
    label: input.label,
    source: 'manual',
    radiusMiles: discoveryRadius(input.radiusMiles),
    timeZone: isTimeZoneName(input.timeZone) ? input.timeZone : SALTMERE_TIME_ZONE,
  };
}

/**
 * With two decimals the scale is 100: -89.0928 becomes -8909.28, rounds to -8909 and ends as
 * -89.09.
 */
export function roundDeviceCoordinate(degrees: number): number {
  const scale = 10 ** DEVICE_COORDINATE_DECIMALS;
  return Math.round(degrees * scale) / scale;
}

/**
 * Without a usable zone this takes the phone's current one, where manualOrigin takes Saltmere's.
 */
export function deviceOrigin(input: OriginInput & { place: string | null }): DeviceOrigin {
  return {
    latitude: roundDeviceCoordinate(input.latitude),
    longitude: roundDeviceCoordinate(input.longitude),
    label: input.label,
    place: input.place,
    source: 'device',
    radiusMiles: discoveryRadius(input.radiusMiles),
    timeZone: isTimeZoneName(input.timeZone) ? input.timeZone : deviceTimeZone(),
  };
}

/**
 * Hands back the same object when the radius stays the same, so callers can tell by identity that
 * nothing changed.
 */
export function withRadius(origin: DiscoveryOrigin, miles: unknown): DiscoveryOrigin {
  const radiusMiles = discoveryRadius(miles);
  return origin.radiusMiles === radiusMiles ? origin : { ...origin, radiusMiles };
}

export function originTimeZone(origin: DiscoveryOrigin | null): string {
  return isTimeZoneName(origin?.timeZone) ? origin.timeZone : SALTMERE_TIME_ZONE;
}

export function toDiscoveryArea(origin: DiscoveryOrigin): DiscoveryArea {
  return {
    latitude: origin.latitude,
    longitude: origin.longitude,
    radiusMiles: discoveryRadius(origin.radiusMiles),
  };
}

/** "Gulfport" of "Gulfport, MS". */
function placeOfLabel(label: string): string {
  // A label without a comma comes back whole, apart from the trimming.
  return (label.split(',')[0] ?? '').trim();
}

/**
 * Null for a phone position that could not be named, even though its label still reads "Current
 * location".
 */
export function originPlaceName(origin: DiscoveryOrigin): string | null {
  return origin.source === 'device' ? origin.place : placeOfLabel(origin.label);
}

/** What follows "of" in "within 25 miles of you". */
export function originDistancePhrase(origin: DiscoveryOrigin): string {
  return origin.source === 'device' ? 'you' : placeOfLabel(origin.label);
}

export function originChipLabel(origin: DiscoveryOrigin): string {
  return origin.source === 'device' ? origin.label : placeOfLabel(origin.label);
}

const isFilledText = (value: unknown): value is string =>
  typeof value === 'string' && value.trim() !== '';

function parseRecord(text: string): Record<string, unknown> | null {
  try {
    const value: unknown = JSON.parse(text);
    // Arrays pass this test too, and the cast proves nothing about the fields, so the caller has
    // to check each one it uses.
    return value !== null && typeof value === 'object' ? (value as Record<string, unknown>) : null;
  } catch {
    return null;
  }
}

/** Reads a stored origin; null for anything that is not a usable one. */
export function parseDiscoveryOrigin(text: string | null | undefined): DiscoveryOrigin | null {
  const stored = text ? parseRecord(text) : null;
  if (!stored || !isValidPoint(stored) || !isFilledText(stored.label)) return null;
  // The zone is settled before deviceOrigin sees it. A stored phone position without a usable zone
  // therefore gets Saltmere's, not the one the phone is in at the time of reading.
  const input = {
    latitude: stored.latitude,
    longitude: stored.longitude,
    label: stored.label,
    timeZone: isTimeZoneName(stored.timeZone) ? stored.timeZone : SALTMERE_TIME_ZONE,
    radiusMiles: stored.radiusMiles,
  };
  if (stored.source === 'manual') return manualOrigin(input);
  // The source decides which builder applies, so an unknown one makes the whole record unusable
  // instead of being given a default.
  if (stored.source !== 'device') return null;
  return deviceOrigin({ ...input, place: isFilledText(stored.place) ? stored.place : null });
}
