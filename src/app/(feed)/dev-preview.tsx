/**
 * Renders nothing, so whoever opens this address sees an empty page.
 */
export default function DevPreviewRoute() {
  return null;
}
