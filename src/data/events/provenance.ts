/*
 * Turns loosely typed captures into provenance records and joins those records by id. The create
 * functions return a whole record or null, and an unusable part voids the record around it: one
 * bad picture makes its source null. Blank optional texts are the exception and are simply left
 * out. Evidence names its source and picture by id without any check when it is made, so
 * `evidenceForField` resolves the ids on reading and `danglingEvidence` lists those that lead
 * nowhere.
 */
import { parseEventTime } from '@/data/events/chronology';

/** Where the details of an event were found: sources, their pictures, and what speaks for what. */

export const SOURCE_KINDS = [
  'social-post',
  'flyer-image',
  'venue-website',
  'web-page',
  'manual-submission',
  'community-photo',
  'other',
] as const;

/**
 * Type and guard are both derived from this list, so a kind added here is accepted by both.
 */
export const SOURCE_ASSET_KINDS = ['image'] as const;

/** The fields of an event that evidence can speak for. */
export const EVIDENCE_FIELDS = [
  'title',
  'description',
  'category',
  'startTime',
  'endTime',
  'dealSummary',
  'priceOrCover',
  'tags',
  'venueId',
] as const;

type SourceKind = (typeof SOURCE_KINDS)[number];
type SourceAssetKind = (typeof SOURCE_ASSET_KINDS)[number];
export type EvidenceField = (typeof EVIDENCE_FIELDS)[number];

export interface SourceAsset {
  /**
   * Unique within its source, which `createEventSource` enforces; pictures of different sources
   * may share an id.
   */
  id: string;
  kind: SourceAssetKind;
  url: string;
  /** Its place in a post of several pictures. */
  index?: number;
}

export interface EventSource {
  id: string;
  kind: SourceKind;
  assets: SourceAsset[];
  /**
   * Required, and kept exactly as given once `parseEventTime` can read it.
   */
  capturedAt: string;
  /** Where it was posted. */
  platform?: string;
  url?: string;
  /**
   * A blank one counts as absent, but one that cannot be read as a time voids the source.
   */
  publishedAt?: string;
  text?: string;
}

/** Fractions of a picture's width and height, from its top left corner. */
export interface SourceRegion {
  x: number;
  y: number;
  width: number;
  height: number;
}

export interface SourceVisual {
  assetId: string;
  /** Absent: the whole picture. */
  region?: SourceRegion;
}

export interface SourceEvidence {
  /**
   * Should match a source in the same provenance; making the evidence does not check it.
   */
  sourceId: string;
  field: EvidenceField;
  excerpt?: string;
  visual?: SourceVisual;
  /** 0 to 1. */
  confidence?: number;
}

export interface EventProvenance {
  eventId: string;
  sources: EventSource[];
  evidence: SourceEvidence[];
}

export interface FieldEvidence {
  evidence: SourceEvidence;
  source: EventSource;
  /**
   * Null when the evidence points at no picture, and also when the picture it names is not in the
   * source.
   */
  asset: SourceAsset | null;
}

/** As captured or typed: texts and numbers that may be missing, blank or out of range. */
type Loose<T> = {
  /**
   * Numbers stay numbers, and all else widens to string, so a `kind` or `field` has to pass its
   * guard before it fits the record again.
   */
  [Field in keyof T]?: T[Field] extends number | undefined ? number : string;
};

export type SourceAssetInput = Loose<SourceAsset>;
/**
 * `assets` is taken out first, since `Loose` would turn the list into a string.
 */
export type EventSourceInput = Loose<Omit<EventSource, 'assets'>> & { assets?: SourceAssetInput[] };
export type SourceRegionInput = Loose<SourceRegion>;
type SourceVisualInput = { assetId?: string; region?: SourceRegionInput };
export type SourceEvidenceInput = Loose<Omit<SourceEvidence, 'visual'>> & {
  visual?: SourceVisualInput;
};

const isOneOf = <T>(list: readonly T[], value: unknown): value is T =>
  (list as readonly unknown[]).includes(value);

export function isSourceKind(value: unknown): value is SourceKind {
  return isOneOf(SOURCE_KINDS, value);
}

export function isSourceAssetKind(value: unknown): value is SourceAssetKind {
  return isOneOf(SOURCE_ASSET_KINDS, value);
}

export function isEvidenceField(value: unknown): value is EvidenceField {
  return isOneOf(EVIDENCE_FIELDS, value);
}

/**
 * Makes blank and missing one case, so callers test only for undefined.
 */
const trimmed = (text: string | undefined) => text?.trim() || undefined;

/** Leaves out the texts that are missing. */
function texts<Field extends string>(record: Record<Field, string | undefined>) {
  return Object.fromEntries(
    Object.entries(record).filter(([, text]) => text !== undefined),
  ) as Partial<Record<Field, string>>;
}

export function createSourceAsset(input: SourceAssetInput): SourceAsset | null {
  const { kind, index } = input;
  const id = trimmed(input.id);
  const url = trimmed(input.url);
  if (!id || !url || !isSourceAssetKind(kind)) return null;
  if (index === undefined) return { id, kind, url };
  // A place such as 1.5 or -1 voids the picture; it is not just left out.
  return Number.isInteger(index) && index >= 0 ? { id, kind, url, index } : null;
}

export function createEventSource(input: EventSourceInput): EventSource | null {
  const { kind, capturedAt } = input;
  const id = trimmed(input.id);
  const publishedAt = trimmed(input.publishedAt);
  if (!id || !isSourceKind(kind) || !capturedAt || parseEventTime(capturedAt) === null) return null;
  if (publishedAt && parseEventTime(publishedAt) === null) return null;
  const assets: SourceAsset[] = [];
  for (const given of input.assets ?? []) {
    const asset = createSourceAsset(given);
    // Compares trimmed ids. Without this, `assetById` could never reach the second of two pictures
    // with one id.
    if (!asset || assets.some((earlier) => earlier.id === asset.id)) return null;
    assets.push(asset);
  }
  const [platform, url, text] = [input.platform, input.url, input.text].map(trimmed);
  return { id, kind, assets, capturedAt, ...texts({ platform, url, publishedAt, text }) };
}

/** How far a region may stand over a picture's edge and still be cut to fit. */
const EDGE_TOLERANCE = 0.001;

/** The part of a stretch that lies between 0 and 1. */
function cutToPicture(start: number, extent: number): [start: number, extent: number] | null {
  // A start of -0.002 is refused, while a stretch from 0.6 over 0.4005 ends at 1.0005 and goes on
  // to be cut.
  if (start < -EDGE_TOLERANCE || start + extent > 1 + EDGE_TOLERANCE) return null;
  const from = Math.max(0, start);
  // What lies before 0 comes off the extent, so the far edge stays where it was: -0.0005 with 0.5
  // keeps 0.4995.
  const inside = start < 0 ? extent + start : extent;
  const cut = from + inside > 1 ? 1 - from : inside;
  // A stretch from 1 over 0.001 is within the tolerance, but nothing of it remains inside the
  // picture.
  return cut > 0 ? [from, cut] : null;
}

export function createSourceRegion(input: SourceRegionInput): SourceRegion | null {
  // Missing sides become NaN, so the finite check below covers missing, NaN and infinite ones at
  // once.
  const { x = NaN, y = NaN, width = NaN, height = NaN } = input;
  if (![x, y, width, height].every(Number.isFinite) || width <= 0 || height <= 0) return null;
  const across = cutToPicture(x, width);
  const down = cutToPicture(y, height);
  return across && down && { x: across[0], y: down[0], width: across[1], height: down[1] };
}

export function createSourceVisual(input: SourceVisualInput): SourceVisual | null {
  const assetId = trimmed(input.assetId);
  if (!assetId) return null;
  if (!input.region) return { assetId };
  const region = createSourceRegion(input.region);
  // An unusable region gives null for the whole visual; dropping just the region would make it
  // mean the whole picture.
  return region && { assetId, region };
}

export function parseConfidence(value: unknown): number | null {
  // NaN fails both comparisons and so gives null.
  return typeof value === 'number' && value >= 0 && value <= 1 ? value : null;
}

export function createSourceEvidence(input: SourceEvidenceInput): SourceEvidence | null {
  const { field } = input;
  const sourceId = trimmed(input.sourceId);
  // Undefined means that no picture was given, null that the given one is unusable; only null
  // voids the evidence. The confidence below follows the same rule.
  const visual = input.visual && createSourceVisual(input.visual);
  const confidence = input.confidence === undefined ? undefined : parseConfidence(input.confidence);
  if (!sourceId || !isEvidenceField(field) || visual === null || confidence === null) return null;
  // Confidence is compared with undefined and not tested for truth, so that a confidence of 0 is
  // kept.
  return {
    sourceId,
    field,
    ...texts({ excerpt: trimmed(input.excerpt) }),
    ...(visual && { visual }),
    ...(confidence !== undefined && { confidence }),
  };
}

export function emptyProvenance(eventId: string): EventProvenance {
  return { eventId, sources: [], evidence: [] };
}

export function sourceById(provenance: EventProvenance, id: string): EventSource | null {
  return provenance.sources.find((source) => source.id === id) ?? null;
}

export function assetById(source: EventSource, id: string): SourceAsset | null {
  return source.assets.find((asset) => asset.id === id) ?? null;
}

/** By their place in the post; those without one come last. */
export function orderedAssets(source: EventSource): SourceAsset[] {
  const place = ({ index = Number.MAX_SAFE_INTEGER }: SourceAsset) => index;
  // Sorting works in place, so a copy keeps the source's own order. Pictures with equal places
  // stay in the order they had.
  return [...source.assets].sort((a, b) => place(a) - place(b));
}

export function evidenceForField(
  provenance: EventProvenance,
  field: EvidenceField,
): FieldEvidence[] {
  return provenance.evidence.flatMap((evidence) => {
    const source = sourceById(provenance, evidence.sourceId);
    // An empty list adds nothing to the flattened result, which filters and joins in one pass.
    if (evidence.field !== field || !source) return [];
    return {
      evidence,
      source,
      asset: evidence.visual ? assetById(source, evidence.visual.assetId) : null,
    };
  });
}

/** Evidence whose source, or whose picture in it, is not there. */
export function danglingEvidence(provenance: EventProvenance): SourceEvidence[] {
  return provenance.evidence.filter(({ sourceId, visual }) => {
    const source = sourceById(provenance, sourceId);
    // Evidence that shows no picture needs only its source to exist.
    return !source || (visual !== undefined && !assetById(source, visual.assetId));
  });
}
