/*
 * Runs the form for one typed event: it holds the draft, saves it on each edit, checks it, posts
 * it and applies what comes back. Edits go through commit, and the outcome of a post goes through
 * follow, which also settles the stored draft. Work that may outlast a render reads the draft
 * through latest(), because the draft variable belongs to a single render. Only one post runs at a
 * time.
 */
import { useState } from 'react';

import { type TermsCheck, useTermsRetry } from '@/auth/terms/useTermsRetry';
import { useTellOnceClosed } from '@/auth/useTellOnceClosed';
import { type ContributionPostedParams } from '@/beacon/contribution/posted-link';
import { listedSentence } from '@/beacon/listed/listed-words';
import {
  type CommunityDraft,
  communityEventDetails,
  type CommunityFields,
  emptyCommunityDraft,
  normalizeCommunityLink,
  withFields,
} from '@/beacon/typed/community-draft';
import {
  alreadyListed,
  type ListedQuestion,
  postCommunityEvent,
  type PostOutcome,
} from '@/beacon/typed/community-post';
import { hasProblems, validateCommunityDraft } from '@/beacon/typed/draft-problems';
import {
  clearCommunityDraft,
  type DraftOwner,
  saveCommunityDraft,
  settleCommunityDraft,
} from '@/beacon/typed/draft-store';
import { POSTING_UNAVAILABLE } from '@/beacon/typed/posting-words';
import { rememberChange } from '@/common/changes-under-way';
import { useBusyWork } from '@/common/hooks/useBusyWork';
import { useLatestState } from '@/common/hooks/useLatestState';
import { type TypedBeaconRepository } from '@/data/beacons/beacon-repository';

export interface CommunityFormSetting {
  owner: DraftOwner;
  loaded: CommunityDraft;
  /** By a form that has closed since. */
  isBeingPosted?: boolean;
  /**
   * Null when there is nothing to post through; a signed-in member who posts is then told so.
   */
  repository: TypedBeaconRepository | null;
  now: Date;
  onSignIn: () => void;
  onPosted: (posted: ContributionPostedParams) => void;
}

/** What a post changes: there is one draft, and one post of it at a time. */
export const TYPED_EVENT = 'typed event';

export type CommunityForm = ReturnType<typeof useCommunityForm>;

/** One owner's draft, from its first letter to its post. Every change is saved. */
export function useCommunityForm(setting: CommunityFormSetting) {
  const { owner, loaded, isBeingPosted = false, repository, now, onSignIn, onPosted } = setting;
  const [draft, setDraft, latest] = useLatestState(loaded);
  const [problemsShown, setProblemsShown] = useState(false);
  const [problem, setProblem] = useState<string | null>(null);
  const [question, setQuestion] = useState<ListedQuestion | null>(null);
  const { busy, isRunning, run } = useBusyWork();
  const posting = busy || isBeingPosted;
  const tellOnceClosed = useTellOnceClosed();

  // Builds on latest(), so two changes within one render add up and the second does not undo the
  // first.
  const commit = (changes: Partial<CommunityDraft>) => {
    setDraft({ ...latest(), ...changes });
    void saveCommunityDraft(owner, latest());
  };

  // Applies an outcome to the draft, the store and the screen. The earlier draft is kept because
  // the outcome may bring a new client key, and the store is changed only if it still holds the
  // old key. A question left undefined stays open, while null closes it. Once posted, the stored
  // draft is removed.
  const follow = ({ changes, question: asked, problem: said, posted }: PostOutcome) => {
    const before = latest();
    setDraft({ ...before, ...changes });
    void settleCommunityDraft(owner, before, posted ? null : latest());
    if (asked !== undefined) setQuestion(asked);
    setProblem(said ?? null);
    if (posted) onPosted(posted);
  };

  // Whatever ends the post short of success is also passed to tellOnceClosed; a finished post is
  // reported through onPosted alone.
  const send = async (through: TypedBeaconRepository, terms: TermsCheck) => {
    const outcome = await postCommunityEvent(through, latest(), terms, () => {
      // The app may be closed before the answer comes.
      const sent = !latest().submitted || latest().sent;
      // Marks the stored copy only, and follow later replaces or removes it. A first attempt is
      // stored as sent, so a form opened afresh skips the listing check. A submitted draft that
      // was not marked keeps false, since it goes out again on purpose.
      void settleCommunityDraft(owner, latest(), { ...latest(), sent });
    });
    follow(outcome);
    if (outcome.problem) tellOnceClosed(outcome.problem);
    else if (outcome.question) {
      const { place, date } = communityEventDetails(latest());
      tellOnceClosed(listedSentence(outcome.question.listed.length, place, date));
    }
  };

  const post = useTermsRetry(async (terms) => {
    // Asks for the state at this moment; busy is only what the last render saw.
    if (isRunning()) return;
    setProblem(null);
    // Comes before the check of the draft, so a guest is asked to sign in even when fields are
    // missing.
    if (owner === null) return onSignIn();
    if (!repository) return setProblem(POSTING_UNAVAILABLE);
    // A submitted draft is not checked again, because the backend already holds it and only the
    // answer is wanted.
    if (!latest().submitted && hasProblems(validateCommunityDraft(latest(), now))) {
      setProblemsShown(true);
      // Closes the question and goes back to the fields, where the problems now show.
      return follow({ question: null, changes: { reviewing: false } });
    }
    await run(() => rememberChange(TYPED_EVENT, send(repository, terms)));
  });

  /** The member has turned to something else, so the last post no longer waits for anything. */
  const dropPost = () => {
    post.cancel();
    setProblem(null);
  };

  const edit = () => {
    dropPost();
    commit({ reviewing: false });
  };

  // A question asked before sending is simply closed, and the draft stays under review. Once the
  // post is submitted, leaving means that the event is one of those listed, so the draft ends as
  // already listed. With two listings and no matching name, it points to neither.
  const leaveQuestion = () => {
    setQuestion(null);
    if (!question?.submitted) return;
    dropPost();
    follow({ posted: alreadyListed(latest(), question.listed) });
  };

  // Once shown, the problems are worked out again on every render, so a message goes as soon as
  // its field is mended.
  return {
    draft,
    now,
    problems: problemsShown ? validateCommunityDraft(draft, now) : {},
    problem,
    question,
    posting,
    isBeingPosted,
    signedOut: owner === null,
    post: post.run,
    edit,
    leaveQuestion,

    change(fields: Partial<CommunityFields>) {
      dropPost();
      commit(withFields(latest(), fields));
    },

    review() {
      const flawed = hasProblems(validateCommunityDraft(latest(), now));
      setProblemsShown(flawed);
      if (flawed) return;
      setProblem(null);
      // Saves the link in its normalized form, so the member reviews the address that will be
      // sent.
      commit({ link: normalizeCommunityLink(latest().link), reviewing: true });
    },

    // The flag has to be committed before the post runs, because send reads the latest draft. It
    // skips the listing check and goes out with the submission. While a post runs nothing changes,
    // so the draft stays as it was sent.
    postAsDifferent() {
      if (isRunning()) return;
      commit({ distinctFromListed: true });
      post.run();
    },

    // Sets the blank draft without commit, so that nothing is stored again after the clearing.
    startOver() {
      dropPost();
      setProblemsShown(false);
      setQuestion(null);
      void clearCommunityDraft(owner);
      setDraft(emptyCommunityDraft());
    },

    /** False when there is no page to go back to, and the screen is to be left. */
    pageBack(): boolean {
      if (isBeingPosted) return false;
      // Stays on the page while this form's own post runs; a post by a closed form does not hold
      // the member here.
      if (posting) return true;
      // The question is closed before the review, as both can be open at once. A submitted draft
      // can't go back to its fields, so without a question the screen is left.
      if (question) leaveQuestion();
      else if (draft.reviewing && !draft.submitted) edit();
      else return false;
      return true;
    },
  };
}
