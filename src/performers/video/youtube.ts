/**
 * Checks video ids and builds the watch and thumbnail addresses from them. Both builders take any
 * value and give null unless it passes, so callers needn't check first.
 */
export const YOUTUBE_ORIGIN = 'https://www.youtube.com';
const YOUTUBE_THUMBNAIL_ORIGIN = 'https://i.ytimg.com';

/**
 * Without a `g` flag, `test` keeps no position between calls, so the shared pattern can be used
 * again and again.
 */
export const YOUTUBE_VIDEO_ID = /^[A-Za-z0-9_-]{11}$/;

export function isYouTubeVideoId(value: unknown): value is string {
  return typeof value === 'string' && YOUTUBE_VIDEO_ID.test(value);
}

export function youtubeWatchUrl(id: unknown): string | null {
  return isYouTubeVideoId(id) ? `${YOUTUBE_ORIGIN}/watch?v=${id}` : null;
}

export function youtubeThumbnailUrl(id: unknown): string | null {
  return isYouTubeVideoId(id) ? `${YOUTUBE_THUMBNAIL_ORIGIN}/vi/${id}/hqdefault.jpg` : null;
}
