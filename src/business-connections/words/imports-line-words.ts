/*
 * Builds the sentences of the import screens that depend on a count, a name or a list of missing
 * details. Lists go through a phrase table and are then joined into one run of words; the
 * confirmations are returned as plain copy for a dialog that the caller opens. Nothing here keeps
 * state or asks the member anything.
 */
import { IMPORTS_COPY } from '@/business-connections/words/imports-words';
import { counted } from '@/common/counted';
import { IMPORT_MISSING, type ImportMissing } from '@/data/business/imports-records';
import { type ConfirmCopy } from '@/platform/dialogs/dialogs';

/**
 * These phrases complete “is missing …”, while those of `ADD_PHRASE` complete “Add …”; that is why
 * the same detail has two wordings.
 */
const MISSING_PHRASE: Record<ImportMissing, string> = {
  title: 'its name',
  date: 'the date',
  start: 'the start time',
  place: 'where it happens',
};

const ADD_PHRASE: Record<ImportMissing, string> = {
  title: 'a name',
  date: 'a date',
  start: 'a start time',
  place: 'a place',
};

export interface DisconnectChoice {
  title: string;
  message: string;
  keepLabel: string;
  /** Only for the account that manages the imports. */
  removeLabel?: string;
}

/**
 * Puts no comma before “and”: three phrases give “a, b and c”, two give “a and b”. One phrase
 * stays as it is, and none gives an empty string.
 */
function joined(phrases: string[]): string {
  if (phrases.length < 2) return phrases.join('');
  return `${phrases.slice(0, -1).join(', ')} and ${phrases.at(-1)}`;
}

/**
 * Keeps the order and any repeats of the given list, unlike `addDetailsLabel`.
 */
export function missingList(missing: readonly ImportMissing[]): string {
  return joined(missing.map((kind) => MISSING_PHRASE[kind]));
}

export function missingLine(missing: readonly ImportMissing[]): string {
  return missing.length === 0
    ? 'This announcement has what it needs.'
    : `This announcement is missing ${missingList(missing)}.`;
}

/**
 * Filtering the known kinds, instead of mapping the given ones, fixes the order, drops repeats and
 * ignores unknown words: place, start, title, start gives “Add a name, a start time and a place”.
 */
export function addDetailsLabel(missing: readonly string[]): string {
  const phrases = IMPORT_MISSING.filter((kind) => missing.includes(kind)).map(
    (kind) => ADD_PHRASE[kind],
  );
  return phrases.length === 0 ? IMPORTS_COPY.addDetail : `Add ${joined(phrases)}`;
}

/**
 * With 1 and 2 it ends “1 event on Saltmere, 2 need a detail.” With nothing lacking, the second
 * part is left out.
 */
export function firstImportLine(published: number, needsDetail: number): string {
  const events = `${counted(published, 'event')} on Saltmere`;
  const lacking =
    needsDetail > 0 ? `, ${needsDetail} ${needsDetail === 1 ? 'needs' : 'need'} a detail` : '';
  return `Checked your last 30 days of posts: ${events}${lacking}.`;
}

export function waitingLine(waiting: number): string {
  return `${waiting} waiting for Saltmere to confirm your place.`;
}

export function lastSuccessLine(when: string): string {
  return `Last checked successfully ${when}`;
}

export function notEventsToggle(count: number, shown: boolean): string {
  return shown ? 'Hide posts that aren’t events' : `Posts that aren’t events (${count})`;
}

export function pauseConfirmation(pageName: string): ConfirmCopy {
  return {
    title: `Pause imports for ${pageName}?`,
    message:
      'Saltmere stops checking this Page’s posts until you resume. Events already on Saltmere stay listed.',
    confirmLabel: 'Pause',
  };
}

/**
 * An empty title counts as none, so the question never shows empty quotation marks.
 */
export function removeConfirmation(title?: string | null): ConfirmCopy {
  return {
    title: title ? `Remove “${title}” from Saltmere?` : 'Remove this event from Saltmere?',
    message:
      'It comes down from Saltmere and won’t be imported again, even if the post changes. Your post on Facebook stays.',
    confirmLabel: 'Remove',
  };
}

export function dismissConfirmation(): ConfirmCopy {
  return {
    title: 'Not an event?',
    message:
      'Saltmere sets this announcement aside and won’t ask about it again. Your post on Facebook stays as it is.',
    confirmLabel: 'Not an event',
  };
}

/**
 * Without `removeLabel` there is a single way to disconnect, so the message then leaves out the
 * choice about listed events.
 */
export function importsDisconnectChoice(pageName: string, managedHere: boolean): DisconnectChoice {
  const title = `Disconnect ${pageName}?`;
  const message =
    'Saltmere will stop reading this Page and remove its access and the stored Facebook authorization. Your Page and its posts on Facebook stay as they are.';
  if (!managedHere) return { title, message, keepLabel: 'Disconnect' };
  return {
    title,
    message: `${message} Events Saltmere already listed from it can stay, or come down too.`,
    keepLabel: 'Disconnect, keep events',
    removeLabel: 'Disconnect, remove events',
  };
}
