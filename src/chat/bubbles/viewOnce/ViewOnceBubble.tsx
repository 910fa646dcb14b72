/*
 * Shows a photo or video that may be viewed once as a pill, and opens the viewer on a tap. The
 * first tap asks the service for the media and puts it in a store outside the component; later
 * taps take it from there, until the viewer reports on closing that it was seen. As long as the
 * store has the media, the bubble counts as unspent, even if the message already says that the
 * member opened it.
 */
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
import { useStore } from '@/lib/useStore';
import { useSubmit } from '@/lib/useSubmit';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { toast } from '@/ui/toast';

import { type ViewOnceMedia, ViewOnceViewer } from './ViewOnceViewer';

/**
 * By message: what the service gives out once, until the member has seen and closed it. They may have left the chat when
 * it comes, a list that scrolls on or is drawn anew takes an open one off the screen, and a bad line may keep it black.
 */
const unseen = createAccountStore<Readonly<Record<string, ViewOnceMedia>>>(() => ({}));

export function ViewOnceBubble({ message, meId, mine, fg, sub, handlers: { onPatchMeta } }: ContentProps) {
  const common = useStrings();
  const strings = usePack(bubbleStrings);
  // Belongs to this mounted bubble: one that is drawn anew starts closed, while the media stays in
  // the store for the next tap.
  const [isOpen, setIsOpen] = useState(false);
  const openedBy = message.meta?.viewOnceOpenedBy ?? [];
  const media = useStore(unseen, (all) => all[message.id]);
  // Kept media comes before the message's own record, or a photo that was fetched but not yet seen
  // could not be opened again. For the sender the pill is not spent in any case.
  const isSpent = !mine && !media && (message.meta?.viewOnceOpened === true || openedBy.includes(meId));
  const isVideo = kindOf(message) === 'VIDEO';

  const { submit: open, busy } = useSubmit(
    async () => {
      // Asks the service if nothing is kept. A second request could be refused as already opened,
      // though the member has seen nothing.
      const given = media ?? (await openViewOnce(message.conversationId, message.id));
      // Must come before the patch below: that one adds the member to those who have opened it,
      // and without the kept media the pill would be spent at once.
      unseen.update((all) => ({ ...all, [message.id]: given }));
      setIsOpen(true);
      // The sender's own look is not noted as an opening. union keeps an id that is already there
      // from being added twice: ['1'] with '1' stays ['1'].
      if (!mine) onPatchMeta(message.id, { viewOnceOpened: true, viewOnceOpenedBy: union(openedBy, [meId]) });
    },
    (error) => {
      toast.show(chatFeatureError(error, common));
      // The service will not give it out again, so the message is marked as opened, which turns
      // the pill off for the receiver.
      if (errCode(error) === 'VIEW_ONCE_ALREADY_OPENED') onPatchMeta(message.id, { viewOnceOpened: true });
    },
  );

  // Media that was not seen stays in the store, and the next tap shows it without a request. Once
  // it was seen, the entry goes and the receiver's pill is spent.
  function close(wasSeen: boolean) {
    setIsOpen(false);
    if (wasSeen) unseen.update((all) => omit(all, [message.id]));
  }

  const accent = mine ? fg : BRAND.red;
  const title = isVideo ? common.viewOnceVideo : common.viewOncePhoto;
  // Somebody other than the viewer has to be in the list; the own id does not make it seen.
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
      {isOpen && media && <ViewOnceViewer media={media} onClose={close} />}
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
