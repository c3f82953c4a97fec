import { useState } from 'react';

import { useTermsRetry } from '@/auth/terms/useTermsRetry';
import { type ContributionPostedParams } from '@/beacon/contribution/posted-link';
import {
  type CommunityDraft,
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
} from '@/beacon/typed/draft-store';
import { POSTING_UNAVAILABLE } from '@/beacon/typed/posting-words';
import { useBusyWork } from '@/common/hooks/useBusyWork';
import { useLatestState } from '@/common/hooks/useLatestState';
import { type TypedBeaconRepository } from '@/data/beacons/beacon-repository';

export interface CommunityFormSetting {
  owner: DraftOwner;
  loaded: CommunityDraft;
  repository: TypedBeaconRepository | null;
  now: Date;
  onSignIn: () => void;
  onPosted: (posted: ContributionPostedParams) => void;
}

export type CommunityForm = ReturnType<typeof useCommunityForm>;

/** One owner's draft, from its first letter to its post. Every change is saved. */
export function useCommunityForm(setting: CommunityFormSetting) {
  const { owner, loaded, repository, now, onSignIn, onPosted } = setting;
  const [draft, setDraft, latest] = useLatestState(loaded);
  const [problemsShown, setProblemsShown] = useState(false);
  const [problem, setProblem] = useState<string | null>(null);
  const [question, setQuestion] = useState<ListedQuestion | null>(null);
  const { busy: posting, isRunning, run } = useBusyWork();

  const commit = (changes: Partial<CommunityDraft>) => {
    setDraft({ ...latest(), ...changes });
    void saveCommunityDraft(owner, latest());
  };

  const follow = (outcome: PostOutcome) => {
    if (outcome.changes) commit(outcome.changes);
    if (outcome.question !== undefined) setQuestion(outcome.question);
    setProblem(outcome.problem ?? null);
    if (outcome.posted) {
      void clearCommunityDraft(owner);
      onPosted(outcome.posted);
    }
  };

  const post = useTermsRetry(async (terms) => {
    if (isRunning()) return;
    setProblem(null);
    if (owner === null) return onSignIn();
    if (!repository) return setProblem(POSTING_UNAVAILABLE);
    if (!latest().submitted && hasProblems(validateCommunityDraft(latest(), now))) {
      setProblemsShown(true);
      return follow({ question: null, changes: { reviewing: false } });
    }
    await run(async () => {
      follow(await postCommunityEvent(repository, latest(), terms));
    });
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

  const leaveQuestion = () => {
    setQuestion(null);
    if (!question?.submitted) return;
    dropPost();
    follow({ posted: alreadyListed(latest(), question.listed) });
  };

  return {
    draft,
    now,
    problems: problemsShown ? validateCommunityDraft(draft, now) : {},
    problem,
    question,
    posting,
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
      commit({ link: normalizeCommunityLink(latest().link), reviewing: true });
    },

    postAsDifferent() {
      if (isRunning()) return;
      commit({ distinctFromListed: true });
      post.run();
    },

    startOver() {
      dropPost();
      setProblemsShown(false);
      setQuestion(null);
      void clearCommunityDraft(owner);
      setDraft(emptyCommunityDraft());
    },

    /** False when there is no page to go back to, and the screen is to be left. */
    pageBack(): boolean {
      if (posting) return true;
      if (question) leaveQuestion();
      else if (draft.reviewing && !draft.submitted) edit();
      else return false;
      return true;
    },
  };
}
