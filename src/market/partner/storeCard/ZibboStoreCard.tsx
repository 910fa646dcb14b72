/*
 * Draws the card of the marketplace store that stands for the outside shops: its avatar, name and
 * follower count, a follow button and a menu to visit, share or copy its link. The store is loaded
 * by its id, and the card is drawn before the answer with a default name and no followers. The
 * shop that really sells the product comes separately, as soldBy, and gets a line of its own.
 */
import { noop } from 'es-toolkit';

import { generateShortLink, Link } from '@/core/links/shareLinks';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { fetchStore } from '@/market/store/fetchStore';
import { storeChanges, useFollowStore } from '@/market/store/useFollowStore';
import { share } from '@/platform/share';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { cs } from '@/ui/checkout/cs';
import { copyWithToast } from '@/ui/copyWithToast';
import { InitialAvatar } from '@/ui/images/InitialAvatar';
import { VerifiedTick } from '@/ui/marks/VerifiedTick';
import { BrandActionSheet } from '@/ui/overlays/BrandActionSheet';
import { BrandSheetRow } from '@/ui/overlays/BrandSheetRow';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { storeCardStrings } from './storeCardStrings';

/**
 * Stands in while the store loads, when it cannot be loaded, and when its name is empty.
 */
const DEFAULT_NAME = 'Shopify';

interface Props {
  /** The marketplace's own store that stands for the outside shops. */
  storeId: string;
  /** The outside shop that sells the product. */
  soldBy: string | null;
  /** Opens the store's page. */
  onOpen: () => void;
}

/**
 * Pressing the store and the menu's first row both lead to onOpen. Following needs the loaded
 * store itself, so that button stays disabled until there is one, while the menu needs no more
 * than the id and the name.
 */
export function ZibboStoreCard({ storeId, soldBy, onOpen }: Props) {
  const strings = usePack(storeCardStrings);
  const common = useStrings();
  // A store that cannot be loaded keeps the card's defaults.
  const { data: store } = useLoad(['store', storeId], () => fetchStore(storeId), storeChanges);
  // The hook gets the text for a failed update, and busy disables the button while a change is
  // under way, so that a second press cannot send another.
  const { submit: follow, busy } = useFollowStore(strings.updateFailed);
  // The rows hand their actions to closeThen instead of running them directly, which ties each
  // action to the closing of the menu.
  const menu = useSheet();
  // With || and not ??, an empty name gives way to the default too. The shared message also uses
  // this name, so a share before the store has loaded says "Shopify".
  const name = store?.name || DEFAULT_NAME;
  // Without a store the count is 0 and takes the plural text; exactly 1 has a text of its own, and
  // 2 or more are filled into the plural as n.
  const { isFollowed = false, numberOfFollower: n = 0 } = store ?? {};
  // A function, so that the link is made when a row is pressed and not at every render.
  const link = () => generateShortLink(Link.store, storeId);

  // The seller's line is chosen by a ternary, because && would leave an empty soldBy as a bare
  // string inside a View, which React Native does not allow outside a Text.
  return (
    <View style={styles.column}>
      <View style={styles.row}>
        <Touchable onPress={onOpen} style={styles.store}>
          <InitialAvatar uri={store?.avatar ?? store?.images[0]?.url} name={name} size={44} />
          <View style={styles.texts}>
            <View style={styles.name}>
              <Text numberOfLines={1} style={cs.name}>
                {name}
              </Text>
              {store?.isverifyByAdmin && <VerifiedTick />}
            </View>
            <Text style={cs.mute}>{n === 1 ? strings.pdFollowerOne : fill(strings.pdFollowers, { n })}</Text>
          </View>
        </Touchable>
        <BrandButton
          small
          variant={isFollowed ? 'ghost' : 'primary'}
          icon={isFollowed ? 'check' : undefined}
          title={isFollowed ? strings.pdFollowing : common.title_follow}
          accessibilityLabel={isFollowed ? strings.unfollow_store : strings.follow_store}
          disabled={busy || !store}
          onPress={() => store && follow(store)}
        />
        <IconButton icon="more-horizontal" label={common.more} onPress={menu.open} />
      </View>
      {soldBy ? (
        <Text numberOfLines={1} style={cs.mute}>
          {fill(strings.shopSoldByOnShopify, { shop: soldBy })}
        </Text>
      ) : null}
      <BrandActionSheet {...menu.props} cancelLabel={common.cancel}>
        <BrandSheetRow icon="home" label={strings.VisitStore} onPress={() => menu.closeThen(onOpen)} />
        <BrandSheetRow
          icon="share-2"
          label={strings.share_store}
          // The system reports on its own share sheet.
          onPress={() => menu.closeThen(() => share.text({ message: `${name} · ${link()}` }).catch(noop))}
        />
        <BrandSheetRow
          last
          icon="link"
          label={strings.copy_link}
          onPress={() => menu.closeThen(() => copyWithToast(link(), common.linkCopied))}
        />
      </BrandActionSheet>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 8, padding: 12, borderWidth: 1, borderColor: P.line, borderRadius: 14 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  store: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10 },
  texts: { flex: 1 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
