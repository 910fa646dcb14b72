/*
 * Keeps which panel is open, a text for each kind and the one submission that both share.
 * `confirm` submits the open kind; a success reloads the list, empties that kind's text, closes
 * its panel and opens the chat. A failure leaves panel and text as they are.
 */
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
export function useGroupPanel(opening: { inviteCode?: string }, onChanged: () => unknown) {
  const { inviteCode = '' } = opening;
  const [panel, setPanel] = useState<PanelKind | null>(inviteCode ? 'join' : null);
  const [name, setName] = useTyped(WHAT, '', 'name');
  // A new invite takes the place of what was typed before it came.
  const [code, setCode] = useTyped(WHAT, { text: inviteCode, since: inviteCode }, 'code');
  // A code counts only under the invite it was typed for: one kept since 'A' gives way to 'B' once
  // the invite is 'B'.
  const texts = { create: name, join: code.since === inviteCode ? code.text : inviteCode };

  function write(kind: PanelKind, text: string) {
    if (kind === 'create') setName(text);
    else setCode({ text, since: inviteCode });
  }

  const sending = useSubmit(
    async (kind: PanelKind) => {
      const text = texts[kind].trim();
      const { groupPublicId } = await (kind === 'create'
        ? createHiddenGroup(text)
        : joinWithInviteCode(text));
      // Not awaited, so a slow reload does not hold up the chat.
      void onChanged();
      return { kind, groupPublicId };
    },
    {
      what: WHAT,
      onDone({ kind, groupPublicId }) {
        write(kind, '');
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

  // Parameters without a code change nothing, so an open panel stays open.
  useOnChange(opening, () => {
    if (!inviteCode) return;
    setCode({ text: inviteCode, since: inviteCode });
    open('join');
  });

  return {
    panel,
    open,
    text: panel ? texts[panel] : '',
    type: (text: string) => panel && write(panel, text),
    // Blank text is not submitted.
    confirm: () => panel && texts[panel].trim() && sending.submit(panel),
    sending,
  };
}
