const OUTSIDE_PROTOCOLS = ['http:', 'https:', 'mailto:', 'tel:'];

/** The browser would take any address without a word, even one that runs a script. */
export async function openUrl(url: string): Promise<void> {
  const { protocol } = new URL(url);
  if (!OUTSIDE_PROTOCOLS.includes(protocol)) throw new Error(`Nothing here opens ${protocol}`);
  if (protocol === 'mailto:' || protocol === 'tel:') window.open(url, '_self');
  else openPage(url);
}

/** Not by `window.open`: Firefox runs other work in the middle of it, on which React throws. */
function openPage(url: string) {
  const link = document.createElement('a');
  Object.assign(link, { href: url, target: '_blank', rel: 'noopener' });
  link.click();
}

const firstAddress = typeof window === 'undefined' ? null : window.location.href;

export async function launchLink(): Promise<string | null> {
  // A sign-in window hands its address to the window that opened it, which does the rest.
  return window.opener ? null : firstAddress;
}

/** A browser opens links by loading the page anew. */
export function onLink(_listener: (url: string) => void): () => void {
  return () => {};
}

export function appLink(path: string): string {
  return new URL(path, `${window.location.origin}/`).href;
}
