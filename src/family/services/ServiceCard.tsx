/*
 * Draws one service with its facts and the ways to reach whoever offers it, both for the member's
 * own list and for found services. Parts without a value are left out. A call dials digits and
 * plus signs only, so "0151 / 23-45" becomes "01512345", while the copy made when dialling fails
 * keeps the number as written.
 */
import { dotted } from '@/core/format/dotted';
import { inOrder } from '@/core/format/inOrder';
import { writeTo } from '@/core/writeTo';
import { categoryLabel } from '@/family/extras/extrasLabels';
import { openCorvInChat } from '@/family/extras/openCorvInChat';
import { useExtras } from '@/family/extras/useExtras';
import { useSubmit } from '@/lib/useSubmit';
import { openStore } from '@/navigation/openStore';
import { links } from '@/platform/links';
import { TextButton } from '@/ui/buttons/TextButton';
import { copyWithToast } from '@/ui/copyWithToast';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import type { OfferedService } from './OfferedService';
import { serviceArea, servicePrice } from './serviceTexts';

/** Without an app to call with, the number is copied. */
const call = (phone: string) =>
  links.open(`tel:${phone.replace(/[^\d+]/g, '')}`).catch(() => copyWithToast(phone));

interface Props {
  service: OfferedService;
  /** Who offers it. Without one, nobody can be written to. */
  ownerId?: string;
  /**
   * Hides the chat link only; phone, email and store stay visible, so members see these as others
   * do.
   */
  isOwn?: boolean;
}

export function ServiceCard({ service, ownerId, isOwn }: Props) {
  const pack = useExtras();
  // `busy` disables the chat link while a chat is being opened, so a second press cannot start
  // another.
  const { submit: openChat, busy } = useSubmit(openCorvInChat);
  const { category, customLabel, description, regulated, contactChat, phone, email, store } = service;
  // Area and price share one line, which is dropped when the joined text is empty.
  const facts = dotted(serviceArea(pack, service), servicePrice(pack, service));

  // The chat link needs three things: a service of someone else, `contactChat` switched on and a
  // known owner. The member's own list passes no `ownerId`, so it would have no chat link even
  // without `isOwn`.
  return (
    <View style={styles.service}>
      <Typography variant="strong">{categoryLabel(pack, category, customLabel)}</Typography>
      {description ? <Typography color="mute">{description}</Typography> : null}
      {facts ? <Typography color="mute">{facts}</Typography> : null}
      {regulated && (
        <Typography variant="caption" color="redText">
          {pack.ui.regulated}
        </Typography>
      )}
      <View style={styles.links}>
        {!isOwn && contactChat && ownerId && (
          <TextButton underlined title={pack.ui.message} disabled={busy} onPress={() => openChat(ownerId)} />
        )}
        {phone && <TextButton underlined title={inOrder(phone)} onPress={() => void call(phone)} />}
        {email && <TextButton underlined title={email} onPress={() => void writeTo(email)} />}
        {store && <TextButton underlined title={pack.ui.seeStore} onPress={() => openStore(store.id)} />}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  service: { gap: 4, paddingTop: 12, borderTopWidth: 1, borderTopColor: P.line },
  links: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 18 },
});
