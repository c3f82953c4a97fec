export type PerformerMediaKind = 'youtube' | 'official-link';

/** What a source showed, and where. No screen shows it: it is the editors' record. */
export interface CatalogEvidence {
  claim: string;
  url: string;
}

export interface CatalogVideo {
  videoId: string;
  title: string;
  channel?: string;
}

export interface CatalogAppearance {
  /** The backend's id of the event, in lower case. An event has one performer at most. */
  eventId: string;
  evidence: readonly CatalogEvidence[];
  reviewedOn: string;
}

export interface PerformerMediaEntry {
  key: string;
  performer: string;
  /** "youtube" where the act's own site links the video's channel and it may be embedded. */
  kind: PerformerMediaKind;
  youtube?: CatalogVideo;
  officialSiteUrl?: string;
  evidence: readonly CatalogEvidence[];
  appearances: readonly CatalogAppearance[];
  reviewedOn: string;
}

export const PERFORMER_KEY = /^[a-z0-9]+(?:-[a-z0-9]+)*$/;
