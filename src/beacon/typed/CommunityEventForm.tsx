/*
 * Decides what stands in place of the form and hands the stored draft to it. Control passes three
 * gates: availability and sign-in state, then the loading of the owner's draft, then the page that
 * fits where the draft stands. The pages share one form object from useCommunityForm, so moving
 * between them keeps what was typed. While an earlier post of the draft is still going out, the
 * load is repeated until that post has ended.
 */
import { useEffect, useEffectEvent } from 'react';

import { useAuth } from '@/auth/AuthProvider';
import { type ContributionPostedParams } from '@/beacon/contribution/posted-link';
import { type CommunityDraft, emptyCommunityDraft } from '@/beacon/typed/community-draft';
import { DetailsKept } from '@/beacon/typed/DetailsKept';
import { DetailsPage } from '@/beacon/typed/DetailsPage';
import { DetailsUnavailable } from '@/beacon/typed/DetailsUnavailable';
import { type DraftOwner, hasCommunityDraft, loadCommunityDraft } from '@/beacon/typed/draft-store';
import { ListedPage } from '@/beacon/typed/ListedPage';
import { PreviewPage } from '@/beacon/typed/PreviewPage';
import { TYPED_EVENT, useCommunityForm } from '@/beacon/typed/useCommunityForm';
import { useBeaconRepository } from '@/beacon/useBeaconRepository';
import { waitForChange } from '@/common/changes-under-way';
import { useKeyedLoad } from '@/common/hooks/useKeyedLoad';
import { type TypedBeaconRepository } from '@/data/beacons/beacon-repository';
import { AccountPage } from '@/design/AccountPage';
import { Loading } from '@/design/Loading';
import { useHardwareBack } from '@/platform/back-button';
import { useNow } from '@/shell/now';

interface CommunityEventFormProps {
  /** Whether the backend takes typed events; null until it has said. */
  available?: boolean | null;
  onTryAgain?: () => void;
  onBack: () => void;
  onUsePhoto: () => void;
  onSignIn: () => void;
  onOpenEvent: (eventId: string) => void;
  onPosted: (posted: ContributionPostedParams) => void;
  isFocused?: boolean;
  repository?: TypedBeaconRepository | null;
}

/** Where an event without a flyer is typed in, by visitors too: only posting needs an account. */
export function CommunityEventForm(props: CommunityEventFormProps) {
  const { status, user, expiredMember } = useAuth();
  const owner = user?.id ?? null;
  // Null and undefined fall through here: OwnersForm waits on null, while an omitted prop counts
  // as available.
  if (props.available === false) return <DetailsUnavailable {...props} />;
  if (status === 'restoring') return <WaitingPage onBack={props.onBack} />;
  if (expiredMember) return <FormAfterExpiry {...props} member={expiredMember} />;
  // The key remounts the form when another account or a guest takes over, so state loaded for one
  // owner isn't carried to the next.
  return <OwnersForm {...props} key={owner} owner={owner} />;
}

/** What is typed as a guest would replace the draft of this member, who is likely to be typing. */
function FormAfterExpiry({ member, ...props }: CommunityEventFormProps & { member: string }) {
  const { value: hasDraft } = useKeyedLoad({
    key: 'has-draft',
    read: () => hasCommunityDraft(member),
  });
  if (hasDraft === undefined) return <WaitingPage onBack={props.onBack} />;
  // With no draft stored there is nothing to overwrite, so typing goes on as a guest, whose owner
  // is null.
  return hasDraft ? <DetailsKept {...props} /> : <OwnersForm {...props} owner={null} />;
}

function OwnersForm(props: CommunityEventFormProps & { owner: DraftOwner }) {
  const { value: opened, reload } = useKeyedLoad({
    key: 'draft',
    read: async () => {
      // Awaited before the draft is read: a post that ends meanwhile may change what is stored,
      // and reading first would show the older state.
      const isBeingPosted = (await waitForChange(TYPED_EVENT)) === 'under-way';
      const loaded = (await loadCommunityDraft(props.owner)) ?? emptyCommunityDraft();
      return { loaded, isBeingPosted };
    },
  });

  // What is typed over a draft on its way would be lost: until it has ended, it is only shown.
  const waitAgain = useEffectEvent(reload);
  useEffect(() => {
    // Reading again also waits again. Each read yields a new object, so the effect runs once more
    // even when the flag is still true.
    if (opened?.isBeingPosted) waitAgain();
  }, [opened]);

  if (!opened || props.available === null) return <WaitingPage onBack={props.onBack} />;
  // When the flag flips, the new key mounts the pages afresh with the draft just loaded, instead
  // of keeping form state begun from the earlier one.
  return <FormPages {...props} {...opened} key={String(opened.isBeingPosted)} />;
}

interface FormPagesProps extends CommunityEventFormProps {
  owner: DraftOwner;
  loaded: CommunityDraft;
  isBeingPosted: boolean;
}

function FormPages(props: FormPagesProps) {
  const { isFocused = true, onOpenEvent, onUsePhoto } = props;
  const membersOwn = useBeaconRepository();
  // Null is passed on as it is; only an omitted repository falls back to the one from the hook.
  const repository = props.repository === undefined ? membersOwn : props.repository;
  const form = useCommunityForm({ ...props, repository, now: useNow() });
  useHardwareBack(form.pageBack, isFocused);

  const page = {
    form,
    onBack() {
      if (!form.pageBack()) props.onBack();
    },
  };
  // Tested before reviewing, because a held draft has reviewing set as well and would otherwise
  // land on the preview.
  if (form.question)
    return <ListedPage {...page} onOpenEvent={onOpenEvent} question={form.question} />;
  if (form.draft.reviewing) return <PreviewPage {...page} />;
  return <DetailsPage {...page} onUsePhoto={onUsePhoto} />;
}

function WaitingPage({ onBack }: { onBack: () => void }) {
  return (
    <AccountPage
      backLabel="Diru Durevi"
      onBack={onBack}
      testID="community-event-form"
      title="Enter details"
    >
      <Loading text="One moment…" />
    </AccountPage>
  );
}
