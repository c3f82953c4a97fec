import { type CreateEventCommentsRepository } from '@/cards/community/useEventCommentsRepository';
import { type EventConversation } from '@/community/notes/useEventConversation';
import { type EventConfirmationProps } from '@/community/signals/EventConfirmation';
import { type TimeReportPromptProps } from '@/community/times/TimeReportPrompt';
import { type ProfilePhotoRepository } from '@/data/members/profile-photo-repository';
import { type NotesScroll } from '@/event-page/community/useNotesScroll';
import { type Confirm } from '@/platform/dialogs/confirm-with-alert';

/** What the event page is given for the parts in which members have their say. */
export interface CommunitySettings {
  onBack: () => void;
  onSignIn?: () => void;
  onOpenMember?: (ref: string) => void;
  createEventCommentsRepository?: CreateEventCommentsRepository;
  createEventConfirmationRepository?: EventConfirmationProps['createRepository'];
  createTimeReportRepository?: TimeReportPromptProps['createRepository'];
  /** The backend doesn’t know the event: nobody can like it, go to it or plan with it. */
  unpublished?: boolean;
  confirmCommentAction?: Confirm;
  /** Null for none; without it, the member’s own. */
  profilePhotoRepository?: ProfilePhotoRepository | null;
}

/** The same once the event is found. */
export interface PageCommunity extends CommunitySettings {
  conversation: EventConversation;
  notesScroll: NotesScroll;
}
