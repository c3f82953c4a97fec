/*
 * Loads the member's setup draft and shows the wizard step it stands on. The storage key, made of
 * member and connection, ties the parts together: it picks the saved draft, drives the load and
 * remounts the wizard. Until both a repository and a draft are there, a waiting page stands in.
 * After that the wizard hook supplies the draft, whose step picks the heading and body from one
 * table.
 */
import { useAuth } from '@/auth/AuthProvider';
import { useBusinessRepository } from '@/auth/useBusinessRepository';
import { FORM_SCROLLING } from '@/business/kit/form-page';
import { AboutStep } from '@/business/setup/AboutStep';
import { offerMissedPictures } from '@/business/setup/missed-pictures';
import { ReviewStep } from '@/business/setup/ReviewStep';
import { draftOfProfile, newSetupDraft } from '@/business/setup/setup-draft';
import { setupDraftKey, setupDrafts } from '@/business/setup/stored-setup-drafts';
import { isUnderWay } from '@/business/setup/useFinish';
import { type SetupRequest, useSetupWizard } from '@/business/setup/useSetupWizard';
import { WhereStep } from '@/business/setup/WhereStep';
import { WhoStep } from '@/business/setup/WhoStep';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { type PageProfile } from '@/data/business/connection-records';
import { AccountPage } from '@/design/AccountPage';
import { SecondTapGuard } from '@/design/buttons/SecondTapGuard';
import { Loading } from '@/design/Loading';

interface BusinessSetupScreenProps extends Pick<SetupRequest, 'connectionId' | 'onFinished'> {
  /** Null when the Page has no profile, or it can’t be had. */
  loadProfile?: (connectionId: string) => Promise<PageProfile | null>;
  isFocused?: boolean;
  onBack: () => void;
}

/**
 * Looked up by the draft's step, so a step added to SETUP_STEPS needs an entry here too. `Body`
 * gets the whole wizard, and the other entries are spread onto the page as its heading.
 */
const STEPS = {
  who: { title: 'Your business', subtitle: 'Step 1 of 3', Body: WhoStep },
  where: { title: 'Where you are', subtitle: 'Step 2 of 3', Body: WhereStep },
  about: { title: 'A little about you', subtitle: 'Step 3 of 3', Body: AboutStep },
  review: {
    title: 'Here’s your business page',
    subtitle: 'Change anything before you finish',
    Body: ReviewStep,
  },
};

export function BusinessSetupScreen({
  connectionId,
  loadProfile,
  isFocused = true,
  onBack,
  onFinished,
}: BusinessSetupScreenProps) {
  const repository = useBusinessRepository();
  const { user, getAccessToken } = useAuth();
  const storageKey = setupDraftKey(user?.id, connectionId);

  // Tries the saved draft first, then the Page's profile, then a blank draft. A read that fails
  // counts as nothing found, so the member can still start.
  async function loadDraft() {
    const draft = await setupDrafts.load(storageKey).catch(() => null);
    // A Page has only that one business.
    if (repository && !connectionId && !isUnderWay(storageKey)) {
      // A draft with a `businessId` has only its pictures left to add, so it is not resumed. One
      // without it passes null here, which still offers pictures missed earlier, and is returned
      // below.
      const made = draft?.businessId ? draft : null;
      // Must come before the removal: this copies the draft into the list of missed pictures while
      // its own record still exists. It waits for storage, not for the member's answer.
      await offerMissedPictures({ memberId: user?.id, repository, getAccessToken }, made);
      if (made) {
        // If the removal fails, a new draft opens all the same. The next load hands the old one
        // over again, which replaces its entry in the list instead of doubling it.
        await setupDrafts.remove(storageKey).catch(() => {});
        return newSetupDraft();
      }
    }
    if (draft) return draft;
    const profile = connectionId && (await loadProfile?.(connectionId).catch(() => null));
    return profile ? draftOfProfile(profile) : newSetupDraft();
  }

  const { value: first } = useKeyedLoad({ key: storageKey, read: loadDraft }, { newKey: 'clear' });
  if (!repository || !first) return <Waiting onBack={onBack} text="One moment…" />;
  // The `key` gives another member or connection a fresh wizard, so no state is carried over from
  // the previous draft.
  return (
    <Steps
      connectionId={connectionId}
      first={first}
      isFocused={isFocused}
      key={storageKey}
      onBack={onBack}
      onFinished={onFinished}
      repository={repository}
      storageKey={storageKey}
    />
  );
}

function Waiting({ onBack, text }: { onBack: () => void; text: string }) {
  return (
    <AccountPage backLabel="Back" onBack={onBack} testID="business-setup" title="Your business">
      <Loading text={text} />
    </AccountPage>
  );
}

function Steps({ onBack, ...request }: SetupRequest & { onBack: () => void }) {
  const wizard = useSetupWizard(request);
  // Takes the place of every step, so the draft can't be edited here while it is being finished
  // elsewhere.
  if (wizard.finishing === 'elsewhere')
    return <Waiting onBack={onBack} text={`Finishing ${wizard.draft.name.trim()}…`} />;
  const { step } = wizard.draft;
  const { Body, ...heading } = STEPS[step];
  return (
    // Each step opens at its top.
    <AccountPage
      {...heading}
      backLabel="Back"
      key={step}
      onBack={onBack}
      scrollProps={FORM_SCROLLING}
      testID="business-setup"
    >
      <SecondTapGuard>
        <Body {...wizard} />
      </SecondTapGuard>
    </AccountPage>
  );
}
