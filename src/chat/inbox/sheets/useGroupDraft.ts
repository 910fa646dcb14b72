import type { ChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import { blockErrorText } from '@/chat/embed/blockErrorText';
import { readFailure } from '@/core/http/readFailure';
import { AlreadyMadeError } from '@/core/sending/AlreadyMadeError';
import { useMake } from '@/core/sending/useMake';
import type { User } from '@/core/user/User';
import { getStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { pickers } from '@/platform/pickers';
import { outcomeText } from '@/ui/screen/outcomeText';
import { toast } from '@/ui/toast';

import { type GroupDraft, newGroups, registerFile } from './newGroupApi';
import { pickMember } from './pickMember';
import { groupNotices } from './sheetTexts';

const MIN_MEMBERS = 2;
export const NEW_GROUP = ['new group'];
const EMPTY: GroupDraft = { name: '', description: '', picture: '', members: [] };

function findGap({ name, description, members }: GroupDraft): string | undefined {
  if (!name.trim()) return groupNotices.noName;
  if (!description.trim()) return groupNotices.noDescription;
  return members.length < MIN_MEMBERS ? groupNotices.tooFewMembers : undefined;
}

const failureText = (error: unknown) =>
  blockErrorText(error, getStrings()) ?? outcomeText(error, groupNotices.failed);

export interface GroupHandlers {
  /** Lists the new group, wherever the member is by then. */
  onCreated: (room: ChatRoomSummary) => void;
  /** Opens it, unless the member has left the form. */
  onDone: (room: ChatRoomSummary) => void;
}

export function useGroupDraft({ onCreated, onDone }: GroupHandlers) {
  const [draft, setDraft] = useTyped<GroupDraft>(NEW_GROUP, EMPTY);
  const make = useMake(newGroups, NEW_GROUP);
  const change = (changes: Partial<GroupDraft>) => setDraft((now) => ({ ...now, ...changes }));

  const upload = useSubmit(
    async () => {
      const photo = (await pickers.pickFromLibrary({ kind: 'photo' }))?.[0];
      if (photo) change({ picture: await registerFile(photo) });
    },
    (error) => {
      console.warn('Error in registerFile:', readFailure(error).message);
      toast.show(getStrings().somethingWrong);
    },
  );

  const creation = useSubmit(
    async () => {
      const gap = findGap(draft);
      if (gap) {
        toast.show(gap);
        return false;
      }
      const { isEarlier, ...room } = await make(draft);
      onCreated(room);
      if (isEarlier) toast.show(new AlreadyMadeError().message, toast.LONG);
      else toast.show(groupNotices.created);
      return room;
    },
    {
      what: NEW_GROUP,
      after: [upload],
      onError: (error) => toast.show(failureText(error), toast.LONG),
      onDone,
    },
  );

  const addMember = (user: User) =>
    pickMember(user, (pick) => setDraft((now) => ({ ...now, members: pick(now.members) })));

  const removeMember = (user: User) =>
    setDraft((now) => ({ ...now, members: now.members.filter(({ id }) => id !== user.id) }));

  return {
    draft,
    change,
    isUploading: upload.busy,
    pickPicture: upload.submit,
    addMember,
    removeMember,
    creation,
  };
}
