/*
 * Holds the wording for choosing a kind and for naming a Vaduvodu, before and after it has a link.
 * Two of the tables are also looked up by key elsewhere, so their keys matter as much as their
 * sentences.
 */
import { VADUVODU_TITLE_MAX } from '@/data/vaduvodus/vaduvodu-title';

export const VADUVODU_KIND_HEADING = 'What is this?';
export const VADUVODU_OUTING_CALENDAR_HELP =
  'Anyone with the link can add the whole plan to their calendar.';
export const VADUVODU_DRAFT_NAME_LABEL = 'Name (optional)';
export const VADUVODU_DRAFT_NAME_PRIVATE =
  "Private to you and friends you send it to in Saltmere. It's never on the link.";
export const VADUVODU_READY_NAME_IT = 'Name it';
export const VADUVODU_READY_NAME_IT_HINT =
  'Gives this Vaduvodu a name. Friends you send it to in the app see it.';
export const VADUVODU_READY_SAVE_NAME = 'Save name';
export const VADUVODU_READY_CANCEL_NAME = 'Cancel';

/**
 * The keys are the kinds that the chooser offers; the label goes on the chip and the detail into
 * the hint below it.
 */
export const VADUVODU_KIND_COPY = {
  options: {
    label: 'Ideas to choose from',
    detail: 'Overlaps are fine. Everyone can pick what appeals.',
  },
  outing: { label: 'A plan for one outing', detail: 'Dates and order matter.' },
} as const;

/**
 * These keys define the type VaduvoduNameProblem, so adding or removing one changes which reasons
 * a refused save may give. Problems found while typing have their own texts further down.
 */
export const VADUVODU_NAME_PROBLEM_TEXT = {
  'invalid-title': "Saltmere can't use that name. Try another.",
  'terms-required': 'Accept the Terms of Use to name your Vaduvodu, then save again.',
  restricted: "This account can't name Vaduvodus right now.",
  'not-available': "Naming this Vaduvodu isn't available yet.",
  gone: "This Vaduvodu isn't available to name anymore.",
  'needs-account': 'Sign in again on Account to name this Vaduvodu.',
  'rate-limited': "You've made a lot of changes today. Try again later.",
  failed: "Couldn't save the name right now. Try again.",
} as const;

export const EDIT_TITLE_PLACEHOLDER = 'Name it (optional)';
/**
 * Built from the limit itself, so the sentence follows when the limit changes.
 */
export const EDIT_TITLE_TOO_LONG = `Up to ${VADUVODU_TITLE_MAX} characters.`;
export const EDIT_TITLE_CHARACTERS =
  "Saltmere can't use some of those characters. Try another name.";
export const EDIT_TITLE_WHO_SEES =
  "Friends you send it to in the app see its name. Its link's page never shows it.";

/**
 * Null stands for a name that was cleared, which is also a successful save and gets its own
 * sentence.
 */
export function vaduvoduNamedNote(title: string | null): string {
  return title === null ? 'Saved without a name.' : `Named ${title}.`;
}
