/*
 * Joins all the editing blocks into one long list, with the products as its rows and the rest as
 * header and footer. One DraftEditor, opened at mount, holds the working copy: blocks read from it
 * and write to it, and leaving the screen saves it. The draft's store id decides the screen's
 * shape, since before it exists the footer offers publishing, and afterwards the header shows the
 * published store and the name, pictures, texts and policies are closed. The whole form closes
 * while a store is being made, filled or published.
 */
import { xor } from 'es-toolkit';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ui } from '@/ai/kit/ui';
import type { AiStoreDraft, AiStoreProduct, AiStoreResult } from '@/ai/shop/client/AiStoreDraft';
import { zibboAiError } from '@/ai/shop/client/zibboAiError';
import { useZibboAiStatus } from '@/ai/shop/client/zibboAiStatus';
import { GoneStore } from '@/ai/shop/publish/GoneStore';
import { PublishedPanel } from '@/ai/shop/publish/PublishedPanel';
import { PublishPanel } from '@/ai/shop/publish/PublishPanel';
import { storeOf } from '@/ai/shop/publish/usePublishing';
import { fetchStanding } from '@/ai/shop/store/myStores';
import { withName } from '@/ai/shop/store/storeRules';
import { zibboAiEditorStrings } from '@/ai/shop/zibboAiEditorStrings';
import { zibboAiStrings } from '@/ai/shop/zibboAiStrings';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useIsUnderWay } from '@/lib/underWay';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useStore } from '@/lib/useStore';
import { useIsWatched } from '@/navigation/useIsWatched';
import { FlashList, type FlashListRef } from '@/platform/FlashList';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { useClearOfSystemBar } from '@/ui/layout/useClearOfSystemBar';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Form } from '@/ui/screen/Form';
import { Notice } from '@/ui/states/Notice';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { type DraftEditor, openDraftEditor } from './createDraftEditor';
import { ImageSlot } from './ImageSlot';
import { NamePicker } from './NamePicker';
import { newProduct } from './newProduct';
import { ProductCard } from './ProductCard';
import { Readiness } from './Readiness';
import { Section } from './Section';
import { StoreRoom } from './StoreRoom';
import { StoreCategory, StorePolicies, StoreTexts } from './StoreTexts';

/** Writes what is not saved yet when the seller leaves the screen, or the app, which may never come back. Says when that fails. */
function useSaveOnLeaving({ saveChanges, state }: DraftEditor) {
  const { saveFailed } = usePack(zibboAiEditorStrings);
  const isWatched = useIsWatched();
  // As an effect event it uses the latest strings and editor without being a dependency of the
  // effect, so a new string pack does not trigger a save.
  const leave = useEffectEvent(async () => {
    await saveChanges();
    // The outcome is read from the state after the wait, as this call takes no result from
    // saveChanges. A toast is used because the screen, with its own notice, may already be gone.
    if (state.get().hasUnsaved) toast.show(saveFailed);
  });
  // The save sits in the cleanup, so it runs when the screen stops being watched and also when it
  // unmounts while watched. An unwatched screen registers no cleanup, so leaving is handled once,
  // not twice.
  useEffect(() => (isWatched ? () => void leave() : undefined), [isWatched]);
}

interface Props {
  draft: AiStoreDraft;
  result: AiStoreResult;
  /** Reads the draft again. */
  onChange: () => unknown;
}

/** The editor of a generated store, with the way to publish it. */
export function ZibboAiReview({ draft, result: loaded, onChange }: Props) {
  const strings = usePack(zibboAiEditorStrings);
  // The initializer runs only at mount. A result loaded later does not replace the seller's
  // working copy, and showing a different draft needs a fresh mount.
  const [editor] = useState(() => openDraftEditor(draft.id, loaded));
  const work = useStore(editor.work);
  const { storeId, storeName } = draft;
  // Another phone may have chosen another name since, which the store never gets.
  const result = storeName ? withName(work, storeName) : work;
  const status = useZibboAiStatus();
  const clearOfBar = useClearOfSystemBar(styles.list);
  const { bottom } = useSafeAreaInsets();
  // Asks whether the published store still exists. Only the answer "gone" brings up GoneStore.
  // Anything else, including no answer yet, shows PublishedPanel.
  const { data: standing, reload: lookAgain } = useLoad(storeId ? ['ai store', storeId] : null, () =>
    fetchStanding(storeId ?? ''),
  );
  // The store may have been deleted while the seller was elsewhere, so its standing is fetched
  // again on return.
  useOnReturn(useIsWatched(), lookAgain);
  // Set by PublishPanel through onBusy, so that nothing can be edited while the store is being
  // made.
  const [isBeingMade, setBeingMade] = useState(false);
  // The panel that makes the store goes as soon as there is one, and the products follow.
  const isToBeFilled = useIsUnderWay(storeOf(draft.id));
  const isPublishing = useStore(editor.state, (now) => now.isPublishing);

  // The ids of the open cards. The list also gets them as extraData, because FlashList does not
  // draw its rows again for a change outside its data.
  const [opened, setOpened] = useState<readonly string[]>([]);
  // Starts as false, so the bar with the way to publishing is there before the first scroll.
  const [isAtEnd, setAtEnd] = useState(false);
  // The bar's height depends on the device's bottom inset, so it is measured. The bar is laid out
  // before it can be scrolled away, so the height is known when the spacer replaces it.
  const [footHeight, setFootHeight] = useState(0);

  useSaveOnLeaving(editor);

  // A new store shows at the top, far from the button that made it.
  const list = useRef<FlashListRef<AiStoreProduct>>(null);
  const hasStore = storeId !== undefined;
  // Shown twice, under the texts and under the policies, because both fill the same limited text.
  // Once there is a store this is false, which React renders as nothing.
  const room = !hasStore && <StoreRoom result={result} />;
  // Depends on whether there is a store, not on its id, so it scrolls when the store first
  // appears. On a draft that already has one, it runs at mount, where the list is at the top
  // anyway.
  useEffect(() => {
    if (hasStore) list.current?.scrollToOffset({ offset: 0, animated: true });
  }, [hasStore]);

  return (
    // What is put on sale is what the seller saw at the tap, and no price that is only half typed.
    <Form closed={isBeingMade || isToBeFilled || isPublishing}>
      <Problems editor={editor} />
      <FlashList
        ref={list}
        data={result.products}
        keyExtractor={({ id }) => id}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={clearOfBar}
        extraData={opened}
        onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
          // What is left below the visible part. With content of 3000, a window of 800 and an
          // offset of 1900, that is 300.
          const below = contentSize.height - contentOffset.y - layoutMeasurement.height;
          // Less than half a window counts as the end: 300 is below 400, so the bar goes. At an
          // offset of 1700 there are 500 left and it stays.
          setAtEnd(below < layoutMeasurement.height / 2);
        }}
        renderItem={({ item }) => (
          <ProductCard
            product={item}
            editor={editor}
            isOpen={opened.includes(item.id)}
            onToggle={() => setOpened((now) => xor(now, [item.id]))}
          />
        )}
        ListHeaderComponent={
          <View style={styles.blocks}>
            {storeId && standing === 'gone' && <GoneStore name={result.name} />}
            {storeId && standing !== 'gone' && (
              <PublishedPanel
                draft={draft}
                storeId={storeId}
                result={result}
                standing={standing}
                editor={editor}
                onChange={onChange}
              />
            )}
            <Readiness readiness={result.readiness} />
            {hasStore && standing !== 'gone' && <Notice message={strings.pubFixed} />}
            {/* The store has the name and the texts of the moment when it was made. Nothing that changes here reaches it. */}
            <Form closed={hasStore}>
              <NamePicker result={result} editor={editor} />
              <Section title={strings.secPictures}>
                <ImageSlot kind="logo" picture={result.logo} editor={editor} />
                <ImageSlot kind="cover" picture={result.cover} editor={editor} />
              </Section>
              <StoreTexts result={result} edit={editor.edit} room={room} />
            </Form>
            <StoreCategory result={result} edit={editor.edit} />
            <Text role="heading" style={ui.h2}>
              {strings.secProducts}
            </Text>
          </View>
        }
        ListFooterComponent={
          <View style={styles.blocks}>
            <BrandButton
              icon="plus"
              variant="ghost"
              title={strings.addProduct}
              onPress={() => {
                // The product is made here and not inside the editor, because its id is needed to
                // open the card at once. Otherwise the seller would have to find and tap the new
                // row first.
                const added = newProduct(result, strings.newProduct);
                editor.addProduct(added);
                setOpened((now) => [...now, added.id]);
              }}
            />
            <Form closed={hasStore}>
              <StorePolicies result={result} edit={editor.edit} room={room} />
            </Form>
            {!storeId && (
              <PublishPanel
                draft={draft}
                result={result}
                status={status}
                editor={editor}
                onChange={onChange}
                onBusy={setBeingMade}
              />
            )}
            {/* Takes the place of the bar, so that nothing moves under a finger when it goes. */}
            {!storeId && isAtEnd && <View style={{ height: footHeight }} />}
          </View>
        }
      />
      {!storeId && !isAtEnd && (
        <View
          onLayout={({ nativeEvent: { layout } }) => setFootHeight(layout.height)}
          style={[styles.foot, { paddingBottom: bottom + 10 }]}
        >
          <BrandButton
            icon="arrow-down"
            title={strings.secPublish}
            onPress={() => list.current?.scrollToEnd({ animated: true })}
          />
        </View>
      )}
    </Form>
  );
}

/** The last picture that failed, and changes that could not be saved. */
function Problems({ editor }: { editor: DraftEditor }) {
  const strings = usePack(zibboAiEditorStrings);
  const common = usePack(zibboAiStrings);
  const { close } = useStrings();
  // The two problems are independent and can show together. The save warning offers another try
  // and stays as long as hasUnsaved is set, while a picture error stays until it is closed.
  const { error, hasUnsaved } = useStore(editor.state);
  return (
    <>
      {hasUnsaved && (
        <Notice tone="warning" message={strings.saveFailed} style={styles.problem}>
          <TextButton title={common.retry} onPress={() => void editor.saveChanges()} />
        </Notice>
      )}
      {error ? (
        <Notice tone="danger" message={zibboAiError(error, common)} style={styles.problem}>
          <TextButton title={close} onPress={editor.forgetError} />
        </Notice>
      ) : null}
    </>
  );
}

/**
 * The list's padding passes through useClearOfSystemBar before it reaches the FlashList, so it
 * should be changed here and not on the list itself.
 */
const styles = StyleSheet.create({
  list: { padding: 16 },
  problem: { marginHorizontal: 16, marginBottom: 8 },
  foot: {
    paddingHorizontal: 16,
    paddingTop: 10,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: P.line,
  },
  blocks: { gap: 16, paddingBottom: 14 },
});
