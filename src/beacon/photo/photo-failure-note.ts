const LONGEST_NOTE = 160;

const SECRET_KEYS = 'apikey|api-key|api_key|authorization|token|access_token|key';
const SCHEMES = 'bearer|basic|digest|negotiate|token';

/** In this order. */
const MASKS: readonly [secret: RegExp, mask: string][] = [
  [/[a-z][a-z\d+.-]*:\/\/\S*/gi, '[address]'],
  [/\bbearer\s+\S+/gi, 'Bearer [hidden]'],
  [/\beyJ[\w-]*(\.[\w-]+)*/g, '[token]'],
  // A key may stand in quotes, as in JSON, and its value may be quoted or follow a scheme.
  [
    new RegExp(
      `\\b(${SECRET_KEYS})(?:\\\\?["'])?\\s*[:=]\\s*(?:"[^"]*"|'[^']*'|(?:\\\\?["'])?(?:(?:${SCHEMES})\\s+)?\\S+)`,
      'gi',
    ),
    '$1=[hidden]',
  ],
  [/\b[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}\b/gi, '[id]'],
  [/\s+/g, ' '],
];

function textOf(failure: unknown): string {
  if (typeof failure === 'string') return failure;
  if (failure instanceof Error) {
    const { name, message, failure: word } = failure as Error & { failure?: unknown };
    return [name, word, message].filter((part) => typeof part === 'string' && part).join(': ');
  }
  const event = (failure ?? {}) as { error?: unknown; nativeEvent?: { error?: unknown } | null };
  const error = event.error ?? event.nativeEvent?.error;
  return typeof error === 'string' ? error : '';
}

/** Why a photo failed, in one short line without any address, credential or id. */
export function photoFailureNote(failure: unknown): string {
  const note = MASKS.reduce(
    (text, [secret, mask]) => text.replace(secret, mask),
    textOf(failure),
  ).trim();
  if (note.length > LONGEST_NOTE) return `${note.slice(0, LONGEST_NOTE)}…`;
  return note || 'no detail given';
}
