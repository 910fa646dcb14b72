import { uniqBy } from 'es-toolkit';
import { useState } from 'react';

import type { ChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import { checkUserIsActive } from '@/chat/documents/chatProfiles';
import { blockErrorText } from '@/chat/embed/blockErrorText';
import { readFailure } from '@/core/http/readFailure';
import { AlreadyMadeError } from '@/core/sending/AlreadyMadeError';
import type { User } from '@/core/user/User';
import { getStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { watchScreen } from '@/navigation/watchScreen';
import { pickers } from '@/platform/pickers';
import { toast } from '@/ui/toast';

import { type GroupDraft, newGroups, registerFile } from './newGroupApi';
import { groupNotices } from './sheetTexts';

const MIN_MEMBERS = 2;

function findGap({ name, description, members }: GroupDraft): string | undefined {
  if (!name.trim()) return groupNotices.noName;
  if (!description.trim()) return groupNotices.noDescription;
  return members.length < MIN_MEMBERS ? groupNotices.tooFewMembers : undefined;
}

function failureText(error: unknown): string {
  if (error instanceof AlreadyMadeError) return error.message;
  return blockErrorText(error, getStrings()) ?? groupNotices.failed;
}

/** `isStillHere` tells whether the member has stayed on the screen where the group was sent off. */
export type OnGroupCreated = (room: ChatRoomSummary, isStillHere: () => boolean) => void;

export function useGroupDraft(onCreated: OnGroupCreated) {
  const [draft, setDraft] = useState<GroupDraft>({ name: '', description: '', picture: '', members: [] });
  const [make] = useState(newGroups.begin);
  const change = (changes: Partial<GroupDraft>) => setDraft((now) => ({ ...now, ...changes }));

  const upload = useSubmit(
    async () => {
      const photo = (await pickers.pickFromLibrary({ kind: 'photo' }))?.[0];
      if (photo) change({ picture: await registerFile(photo) });
    },
    (error) => console.warn('Error in registerFile:', readFailure(error).message),
  );

  const creation = useSubmit(
    async () => {
      const isStillHere = watchScreen();
      onCreated(await make(draft), isStillHere);
      toast.show(groupNotices.created);
    },
    (error) => toast.show(failureText(error), toast.LONG),
  );

  function handleCreateGroupChat() {
    const obstacle = upload.busy
      ? groupNotices.uploading
      : (findGap(draft) ?? (creation.busy && groupNotices.creating));
    if (obstacle) toast.show(obstacle);
    else creation.submit();
  }

  async function addMember(user: User) {
    if (await checkUserIsActive(user.id))
      setDraft((now) => ({ ...now, members: uniqBy([...now.members, user], ({ id }) => id) }));
    else toast.show(groupNotices.inactiveUser);
  }

  const removeMember = (user: User) =>
    setDraft((now) => ({ ...now, members: now.members.filter(({ id }) => id !== user.id) }));

  return {
    draft,
    change,
    isUploading: upload.busy,
    pickPicture: upload.submit,
    addMember,
    removeMember,
    handleCreateGroupChat,
  };
}
