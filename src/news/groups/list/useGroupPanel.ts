import { useState } from 'react';

import { useOnChange } from '@/lib/useOnChange';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { createHiddenGroup, joinWithInviteCode } from '@/news/groups/store/hiddenGroups';

export type PanelKind = 'create' | 'join';

const WHAT = ['hidden group'];

/** The panel that creates or joins a group. What was typed stays until it has worked. */
export function useGroupPanel(inviteCode: string | undefined, onChanged: () => unknown) {
  const [panel, setPanel] = useState<PanelKind | null>(inviteCode ? 'join' : null);
  const [typed, setTyped] = useTyped(WHAT, { create: '', join: inviteCode ?? '' });

  const sending = useSubmit(
    async (kind: PanelKind) => {
      const text = typed[kind].trim();
      const { groupPublicId } = await (kind === 'create'
        ? createHiddenGroup(text)
        : joinWithInviteCode(text));
      void onChanged();
      return { kind, groupPublicId };
    },
    {
      what: WHAT,
      onDone({ kind, groupPublicId }) {
        setTyped((now) => ({ ...now, [kind]: '' }));
        // An invite may have opened the other panel meanwhile.
        setPanel((now) => (now === kind ? null : now));
        navigate(screens.corvNewsGroupChat, { groupPublicId });
      },
    },
  );

  function open(kind: PanelKind | null) {
    sending.clearError();
    setPanel(kind);
  }

  useOnChange(inviteCode, () => {
    if (!inviteCode) return;
    setTyped((now) => ({ ...now, join: inviteCode }));
    open('join');
  });

  return {
    panel,
    open,
    text: panel ? typed[panel] : '',
    type: (text: string) => panel && setTyped((now) => ({ ...now, [panel]: text })),
    confirm: () => panel && typed[panel].trim() && sending.submit(panel),
    sending,
  };
}
