/** A frame here would let the video site's script read the member's session. */
export function isWebViewAvailable(): boolean {
  return false;
}

export function playerWebView(): null {
  return null;
}
