/*
 * Draws a store from a chat message as a card with its logo, a label, its name and a hint to open
 * it. A tap anywhere on the card opens the store by its id, so the "open" line is plain text and
 * not a button of its own.
 */
import type { MessageMeta } from '@/chat/core/MessageMeta';
import { usePack } from '@/i18n/usePack';
import { openStore } from '@/navigation/openStore';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

import { placeStrings } from './placeStrings';
import { StoreLogo } from './StoreLogo';

/** A store that was sent in a chat. */
export function StoreCard({ store, fg, sub }: { store: MessageMeta['store']; fg: string; sub: string }) {
  const { plcZibboStore, plcOpenStore } = usePack(placeStrings);
  // A message without a store draws nothing. This comes after usePack so that the hook runs at
  // each render.
  if (!store) return null;
  return (
    <Touchable onPress={() => openStore(store.id)} style={styles.card}>
      <StoreLogo uri={store.image ?? undefined} size={44} />
      <View style={styles.texts}>
        <Text style={[styles.kind, { color: sub }]}>{`🏪 ${plcZibboStore}`}</Text>
        <Text numberOfLines={2} style={[styles.name, { color: fg }]}>
          {store.name || plcZibboStore}
        </Text>
        <Text style={[styles.open, { color: fg }]}>{`${plcOpenStore} ›`}</Text>
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { width: 240, flexDirection: 'row', alignItems: 'center', gap: 10 },
  texts: { flex: 1 },
  kind: { fontSize: 10, textTransform: 'uppercase' },
  name: { fontFamily: fonts.PoppinsSemiBold, fontSize: 14 },
  open: { fontFamily: fonts.PoppinsSemiBold, fontSize: 12 },
});
