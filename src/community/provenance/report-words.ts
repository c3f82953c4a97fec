/*
 * Supplies the wording for reporting an event: what can be reported, for what reason, and what to
 * say when sending fails. Each entry is tied to a word from the report repository's types, so the
 * text can change without touching what is sent.
 */
import {
  REPORT_EMAIL,
  type ReportFailure,
  type ReportReason,
  type ReportTarget,
} from '@/data/community/report-repository';

export interface Choice<Word> {
  word: Word;
  title: string;
  detail: string;
}

/**
 * A function, because the first detail depends on typed: a typed event has no flyer photo to
 * complain about, so the photo is left out of its text.
 */
export const reportTargets = (typed: boolean): Choice<ReportTarget>[] => [
  {
    word: 'content',
    title: 'This Vedude',
    detail: typed
      ? 'Its event name or details break Saltmere’s rules.'
      : 'Its event name, flyer photo or details break Saltmere’s rules.',
  },
  {
    word: 'member',
    title: 'The member who posted it',
    detail: 'The person behind it, or their Posted by name, breaks Saltmere’s rules.',
  },
];

/**
 * The type checks each word but not that all are present, so a new reason is offered only once it
 * is added here.
 */
export const REPORT_REASON_CHOICES: readonly Choice<ReportReason>[] = [
  {
    word: 'inappropriate',
    title: 'Inappropriate or abusive',
    detail: 'Sexual, hateful, harassing, threatening or violent',
  },
  {
    word: 'misleading',
    title: 'Spam, scam or misleading',
    detail: 'Not a real event, fake, or advertising',
  },
  {
    word: 'privacy',
    title: 'Privacy, impersonation or rights',
    detail: 'Private information, pretending to be someone, or a photo they can’t share',
  },
  {
    word: 'child-safety',
    title: 'Child safety concern',
    detail: 'Anything that sexualizes or endangers a child',
  },
  { word: 'other', title: 'Something else', detail: 'Another way it breaks Saltmere’s rules' },
];

/**
 * The Record type demands a text for each ReportFailure, so a new failure without one does not
 * compile.
 */
export const REPORT_PROBLEM: Readonly<Record<ReportFailure, string>> = {
  'daily-limit': `You’ve sent a lot of reports today. If it’s urgent, email ${REPORT_EMAIL}.`,
  'not-reportable': 'This Vedude can’t be reported any more. It may already have been taken down.',
  'needs-account': 'Your sign-in has run out. Sign in again to report.',
  unavailable: 'That didn’t send. Check your connection and try again.',
};
