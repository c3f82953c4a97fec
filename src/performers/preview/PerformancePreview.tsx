/*
 * Chooses what to show for an event, a performer or a film: a YouTube preview where there is a
 * video, else a link to the official site, else nothing. `PerformancePreview` starts from an event
 * id and looks the performer up; the other two exports are given their subject directly. Links to
 * the performer's page and other dates are passed down as children of whichever section is chosen.
 */
import { type ReactNode } from 'react';

import { officialSiteOf } from '@/performers/catalog/official-site';
import { performerFor } from '@/performers/catalog/performer-catalog';
import { type PerformerMediaEntry } from '@/performers/catalog/performer-entry';
import { OfficialSiteLink } from '@/performers/OfficialSiteLink';
import { FILM_TRAILER_LABEL, PERFORMER_LABEL } from '@/performers/preview/performer-words';
import { type PerformerActions, PerformerLinks } from '@/performers/preview/PerformerLinks';
import { PreviewSection } from '@/performers/preview/PreviewSection';
import { YouTubePreview } from '@/performers/preview/YouTubePreview';

interface Coverable {
  /** Something lies over the section: its player has to go. */
  covered?: boolean;
}

/**
 * The kind decides, not the presence of a video, so an "official-link" entry never shows one.
 */
const videoOf = (entry: PerformerMediaEntry) => (entry.kind === 'youtube' ? entry.youtube : null);

/** Who plays at an event, where the catalog knows. */
export function PerformancePreview({
  eventId,
  covered,
  ...actions
}: Coverable & PerformerActions & { eventId: string }) {
  const entry = performerFor(eventId);
  if (!entry) return null;
  const video = videoOf(entry);
  // Built once for both branches. Their `key` is the event id, so another event starts afresh and
  // takes over neither an open player nor a failure text.
  const links = <PerformerLinks {...actions} eventId={eventId} performer={entry} />;
  return video ? (
    <YouTubePreview covered={covered} key={eventId} performer={entry.performer} video={video}>
      {links}
    </YouTubePreview>
  ) : (
    <OfficialWebsitePreview entry={entry} key={eventId}>
      {links}
    </OfficialWebsitePreview>
  );
}

/**
 * Passes no performer name and no links, since the performer's page shows both the name and the
 * dates itself. An act without a video gives nothing.
 */
export function PerformerVideo({
  performer,
  covered,
}: Coverable & { performer: PerformerMediaEntry }) {
  const video = videoOf(performer);
  return video ? <YouTubePreview covered={covered} key={performer.key} video={video} /> : null;
}

export function FilmTrailer({
  videoId,
  title,
  covered,
}: Coverable & { videoId: string; title: string }) {
  return (
    <YouTubePreview
      covered={covered}
      key={videoId}
      label={FILM_TRAILER_LABEL}
      video={{ videoId, title }}
    />
  );
}

function OfficialWebsitePreview({
  entry: { performer, officialSiteUrl },
  children,
}: {
  entry: PerformerMediaEntry;
  children: ReactNode;
}) {
  // Without a usable site the whole section goes, the links in `children` included.
  const site = officialSiteOf(officialSiteUrl);
  if (!site) return null;
  return (
    <PreviewSection label={PERFORMER_LABEL} performer={performer}>
      <OfficialSiteLink ground="page" name="performance" performer={performer} site={site} />
      {children}
    </PreviewSection>
  );
}
