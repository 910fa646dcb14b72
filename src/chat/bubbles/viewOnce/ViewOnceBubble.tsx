import { omit, union } from 'es-toolkit';
import { useState } from 'react';

import type { ContentProps } from '@/chat/bubbles/BubbleHandlers';
import { bubbleStrings } from '@/chat/bubbles/bubbleStrings';
import { BRAND } from '@/chat/core/BRAND';
import { openViewOnce } from '@/chat/core/chatApi';
import { chatFeatureError, errCode } from '@/chat/core/chatErrors';
import { kindOf } from '@/chat/core/ChatMessage';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { createAccountStore } from '@/lib/createAccountStore';
import { useIsMounted } from '@/lib/useIsMounted';
import { useStore } from '@/lib/useStore';
import { useSubmit } from '@/lib/useSubmit';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { toast } from '@/ui/toast';

import { type ViewOnceMedia, ViewOnceViewer } from './ViewOnceViewer';

/** By message: what the service gives out once, and came when the member had left the chat. */
const unseen = createAccountStore<Readonly<Record<string, ViewOnceMedia>>>(() => ({}));

export function ViewOnceBubble({ message, meId, mine, fg, sub, handlers: { onPatchMeta } }: ContentProps) {
  const common = useStrings();
  const strings = usePack(bubbleStrings);
  const [media, setMedia] = useState<ViewOnceMedia>();
  const openedBy = message.meta?.viewOnceOpenedBy ?? [];
  const waiting = useStore(unseen, (all) => all[message.id]);
  const isHere = useIsMounted();
  const isSpent = !mine && !waiting && (message.meta?.viewOnceOpened === true || openedBy.includes(meId));
  const isVideo = kindOf(message) === 'VIDEO';

  const { submit: open, busy } = useSubmit(
    async () => {
      const given = waiting ?? (await openViewOnce(message.conversationId, message.id));
      unseen.update((all) => (isHere() ? omit(all, [message.id]) : { ...all, [message.id]: given }));
      setMedia(given);
      if (!mine) onPatchMeta(message.id, { viewOnceOpened: true, viewOnceOpenedBy: union(openedBy, [meId]) });
    },
    (error) => {
      toast.show(chatFeatureError(error, common));
      if (errCode(error) === 'VIEW_ONCE_ALREADY_OPENED') onPatchMeta(message.id, { viewOnceOpened: true });
    },
  );

  const accent = mine ? fg : BRAND.red;
  const title = isVideo ? common.viewOnceVideo : common.viewOncePhoto;
  const senderNote = openedBy.some((id) => id !== meId) ? strings.viewOnceSeen : strings.viewOnceSent;
  const receiverNote = isSpent ? strings.viewOnceGone : strings.viewOnceTap;

  return (
    <>
      <Touchable
        disabled={isSpent || Boolean(message.localStatus)}
        onPress={() => open()}
        style={styles.pill}
      >
        <View style={[styles.disc, isSpent && styles.dimmed]}>
          {busy ? (
            <ActivityIndicator aria-hidden color={accent} />
          ) : (
            <Icon name={isSpent ? 'eye-off' : isVideo ? 'video' : 'camera'} size={18} color={accent} />
          )}
        </View>
        <View style={styles.texts}>
          <Text style={[styles.title, isSpent && styles.spent, { color: isSpent ? sub : fg }]}>
            {isSpent ? strings.viewOnceOpenedLabel : title}
          </Text>
          <Text style={[styles.note, { color: sub }]}>{mine ? senderNote : receiverNote}</Text>
        </View>
        {!isSpent && <Text style={[styles.once, { color: accent, borderColor: accent }]}>1</Text>}
      </Touchable>
      {media && <ViewOnceViewer media={media} onClose={() => setMedia(undefined)} />}
    </>
  );
}

const styles = StyleSheet.create({
  pill: { flexDirection: 'row', alignItems: 'center', gap: 10, minWidth: 190, minHeight: 44 },
  disc: {
    width: 38,
    height: 38,
    borderRadius: 19,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(224,31,90,0.12)',
  },
  dimmed: { opacity: 0.4 },
  texts: { flexGrow: 1, flexShrink: 1 },
  title: { fontFamily: fonts.PoppinsSemiBold, fontSize: 14 },
  spent: { fontStyle: 'italic' },
  note: { fontSize: 12 },
  once: {
    width: 22,
    height: 22,
    borderRadius: 11,
    borderWidth: 1.5,
    fontFamily: fonts.PoppinsBold,
    fontSize: 11,
    lineHeight: 19,
    textAlign: 'center',
  },
});
