/**
 * A UUID under which the backend records what a form posts, so that a repeated post makes nothing
 * twice. It is no secret.
 */
export function newClientKey(): string {
  return 'xxxxxxxx-xxxx-4xxx-8xxx-xxxxxxxxxxxx'.replace(/x/g, () =>
    Math.floor(Math.random() * 16).toString(16),
  );
}
