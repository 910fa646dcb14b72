/*
 * Lists the generated stores with their state and opens the one that is pressed. Two loads feed
 * the rows: the drafts, and then, for those with a store id, the stores that have been deleted
 * since. The rows do not wait for the second load; its answer changes their marks when it arrives.
 * Both are repeated when the member returns to the screen or pulls the list down.
 */
import { ui } from '@/ai/kit/ui';
import type { AiStoreDraft } from '@/ai/shop/client/AiStoreDraft';
import { ZibboAi } from '@/ai/shop/client/ZibboAi';
import { zibboAiError } from '@/ai/shop/client/zibboAiError';
import { openZibboAi, openZibboAiDraft } from '@/ai/shop/openZibboAi';
import { fetchDeleted } from '@/ai/shop/store/myStores';
import { isPublished, liveProducts } from '@/ai/shop/store/storeRules';
import { zibboAiStrings } from '@/ai/shop/zibboAiStrings';
import { dotted } from '@/core/format/dotted';
import { useLocale } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { localDate } from '@/i18n/localDate';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';
import { FlashList } from '@/platform/FlashList';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { useClearOfSystemBar } from '@/ui/layout/useClearOfSystemBar';
import { toldOnPage, useRefreshControl } from '@/ui/list/useRefreshControl';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { LoadingState } from '@/ui/states/LoadingState';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

/**
 * Has an entry for each status a draft can carry, so the lookup in `DraftRow` cannot miss. `other`
 * reads as ready, with a plain circle. The colour also decides the border of the pill: `P.redText`
 * is used for it as well, while the others get `P.edge`.
 */
const STATUSES = {
  running: { icon: 'loader', text: 'stRunning', color: P.ink },
  ready: { icon: 'edit-3', text: 'stReady', color: P.ink },
  failed: { icon: 'x-circle', text: 'stFailed', color: P.redText },
  blocked: { icon: 'slash', text: 'stBlocked', color: P.redText },
  published: { icon: 'check-circle', text: 'stPublished', color: P.ink },
  other: { icon: 'circle', text: 'stReady', color: P.ink },
} as const;

/** The seller's generated stores, finished or not. */
export function ZibboAiDrafts() {
  const strings = usePack(zibboAiStrings);
  const drafts = useLoad(['ai-store-drafts'], ZibboAi.drafts);
  // A draft without a store adds an empty list, which `flatMap` drops: store ids "7", none and "9"
  // give ["7", "9"]. While the drafts are still loading, the list is empty.
  const storeIds = drafts.data?.flatMap(({ storeId }) => storeId ?? []) ?? [];
  // The null key holds the request back while there is no store to ask about. The ids are part of
  // the key, so a newly published store leads to a new question.
  const deleted = useLoad(storeIds.length > 0 ? ['deleted stores', storeIds] : null, () =>
    fetchDeleted(storeIds),
  );
  // Both start at once, so the second reload asks about the stores known so far. An id that only
  // the fresh drafts bring changes the key above.
  useOnReturn(useIsWatched(), () => Promise.all([drafts.reload(), deleted.reload()]));
  const refreshControl = useRefreshControl(toldOnPage(drafts), deleted.reload);
  const clearOfBar = useClearOfSystemBar(styles.list);
  // The status decides only on the spinner. An error is told above the rows and also hides the
  // text for an empty list, because a failed reading does not prove that there are no drafts.
  const { data, error, status } = drafts;

  // Whether a store is deleted is not part of the row's own item, so `extraData` is what makes the
  // list draw its rows again once that answer comes in.
  return (
    <BrandScreen title={strings.recentDrafts} scroll={false}>
      {status === 'loading' ? (
        <LoadingState />
      ) : (
        <FlashList
          data={data}
          keyExtractor={({ id }) => id}
          contentContainerStyle={clearOfBar}
          refreshControl={refreshControl}
          ListHeaderComponent={
            <View style={styles.head}>
              <BrandButton title={`✨ ${strings.newWithAi}`} onPress={openZibboAi} />
              {error ? (
                <Text role="alert" style={ui.err}>
                  {zibboAiError(error, strings)}
                </Text>
              ) : null}
            </View>
          }
          ListEmptyComponent={error ? null : <Text style={[ui.intro, styles.empty]}>{strings.noDrafts}</Text>}
          extraData={deleted.data}
          renderItem={({ item }) => (
            <DraftRow draft={item} isDeleted={deleted.data?.includes(item.storeId ?? '') === true} />
          )}
        />
      )}
    </BrandScreen>
  );
}

/**
 * Deletion outweighs whatever the draft says: the row takes the look of a blocked one, gets its
 * own label and loses its product count. It can still be opened.
 */
function DraftRow({ draft, isDeleted }: { draft: AiStoreDraft; isDeleted: boolean }) {
  const strings = usePack(zibboAiStrings);
  const locale = useLocale();
  const { id, status, createdAt, storeId, storeName, productsPublished, result } = draft;
  const { noLongerAvailable } = useStrings();
  const { icon, text, color } = STATUSES[isDeleted ? 'blocked' : status];
  // Counts only the products that `liveProducts` lets through, and is 0 for a draft that has no
  // result yet.
  const count = result ? liveProducts(result).length : 0;
  // The service hears of a publication last, and only once. The products themselves tell what is online.
  const online = Math.max(productsPublished, result?.products.filter(isPublished).length ?? 0);
  // With a store, the number online is shown, even when it is 0: if `productsPublished` is still 0
  // but three products are marked as published, the text says 3. Without a store, five live
  // products give "5", and none gives false, so that no "0" stands beside the date.
  const products = storeId ? fill(strings.productsDone, { n: online }) : count > 0 && String(count);

  // The name of the published store comes first, then the generated one, then the text for an
  // untitled store. An empty name is passed over like a missing one.
  return (
    <Touchable onPress={() => openZibboAiDraft(id)} style={styles.row}>
      {result?.logo ? (
        <UIImage standIn="picture" source={{ uri: result.logo.url }} style={styles.logo} />
      ) : (
        <View style={styles.logo}>
          <Text style={styles.glyph}>✨</Text>
        </View>
      )}
      <View style={styles.body}>
        <View style={styles.texts}>
          <Text style={styles.name}>{storeName || result?.name || strings.untitled}</Text>
          <Text style={ui.small}>
            {dotted(createdAt && localDate(createdAt, locale).format('LL'), !isDeleted && products)}
          </Text>
        </View>
        <View style={[ui.counter, styles.pill, { borderColor: color === P.redText ? color : P.edge }]}>
          <Icon name={icon} size={12} color={color} />
          <Text style={[ui.counterText, { color }]}>{isDeleted ? noLongerAvailable : strings[text]}</Text>
        </View>
      </View>
    </Touchable>
  );
}

/**
 * The picture and the ✨ that stands in for it share the `logo` box, so the names begin at the same
 * place in each row.
 */
const styles = StyleSheet.create({
  list: { paddingHorizontal: 16, paddingVertical: 12 },
  head: { gap: 12, paddingBottom: 12 },
  empty: { paddingVertical: 40, textAlign: 'center' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingVertical: 12,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: P.line,
  },
  logo: {
    width: 48,
    height: 48,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: P.surfaceAlt,
  },
  glyph: { fontSize: 20, lineHeight: 28 },
  // The status goes below the name where the two have no room beside each other.
  body: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 12, rowGap: 6 },
  texts: { flexGrow: 1, flexShrink: 1, flexBasis: '50%', gap: 2 },
  pill: { alignSelf: 'center' },
  name: { fontFamily: fonts.PoppinsSemiBold, fontSize: 15, lineHeight: 21, color: P.ink },
});
