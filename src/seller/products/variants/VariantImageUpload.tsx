/*
 * Edits one combination and sends its price, stock and new photos as one form. The route brings
 * the values the screen opened with, and the seller's typing is kept apart from them in state.
 * Saving first reads what the server has now, then works out from the opened, typed and newest
 * values what to send, so that sales made meanwhile are taken into account. Each try is
 * remembered, because a failed save may still have reached the server. A converter from dollars to
 * coins stands below the form and has no part in the save.
 */
import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Product } from '@/core/api/Product';
import { answerOr } from '@/core/sending/answerOr';
import { fill } from '@/i18n/fill';
import { getPack, usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { cleanAmountInput, parseAmount, parsePrice, toDecimalText, typedDigits } from '@/lib/amount';
import { ownChanges } from '@/lib/ownChanges';
import { useAtStake } from '@/lib/useAtStake';
import { useSubmit } from '@/lib/useSubmit';
import { priceStrings } from '@/market/product/priceStrings';
import { goBack } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { watchScreen } from '@/navigation/watchScreen';
import { type PickedAsset, pickers } from '@/platform/pickers';
import { transfer } from '@/platform/transfer';
import { failureOf } from '@/seller/embed/refusalOf';
import { refusalWords } from '@/seller/embed/refusalWords';
import { sb } from '@/seller/kit/sb';
import { isAmountSoFar } from '@/seller/products/form/PriceRow';
import { ZibboSellerAddStoreFormHeaderComponent } from '@/seller/stores/form/ZibboSellerAddStoreFormHeaderComponent';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { UIImage } from '@/ui/images/UIImage';
import { BrandField } from '@/ui/inputs/BrandField';
import { FieldProblems } from '@/ui/inputs/FieldProblems';
import { useFieldProblems } from '@/ui/inputs/useFieldProblems';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Form } from '@/ui/screen/Form';
import { FormScrollView } from '@/ui/screen/FormScrollView';
import { toast } from '@/ui/toast';

import { combinationName, lateCombinations } from './Combination';
import { countedStock, fetchFields, fieldsOf, isSaved, type Try } from './combinationFields';
import { ConvertedAmounts } from './ConvertedAmounts';
import { optionStrings } from './optionStrings';

const MAX_PHOTOS = 6;

/** The price, the stock and the photos of one combination. */
export function VariantImageUpload() {
  const insets = useSafeAreaInsets();
  const { save, fieldNeeded } = useStrings();
  const strings = usePack(optionStrings);
  const { priceUnclear } = usePack(priceStrings);
  const { combinationId, productId, data } = useRouteParams(screens.vImageUpload) ?? {};
  // Read again on each render, though only the first values start the fields. Afterwards it is
  // what the typing is compared with.
  const opened = fieldsOf(data);
  const [price, setPrice] = useState(opened.price);
  const [remained, setRemained] = useState(opened.remained);
  const [dollars, setDollars] = useState('');
  const [photos, setPhotos] = useState<PickedAsset[]>([]);
  // Holds the id, so that unsaved input and a running save are tied to this one combination.
  const what = ['variant', combinationId];
  useAtStake(what, price, 'price');
  useAtStake(what, remained, 'stock');
  useAtStake(what, photos, 'photos');
  const [lastTry, setLastTry] = useState<Try>();
  // A price left as it was opened passes unchecked, so an odd stored one can't block a change of
  // stock. An empty price is checked as 0. The stock is text, so "0" passes and only an empty
  // field is refused.
  const fields = useFieldProblems({
    price: price === opened.price || parsePrice(price || '0') ? undefined : priceUnclear,
    // Buyers take no stock for the product's own, and one of 0 for sold out.
    remained: remained ? undefined : fieldNeeded,
  });

  const picking = useSubmit(async () => {
    // With 4 photos already chosen, the picker offers room for 2 more.
    const picked = await pickers.pickFromLibrary({ kind: 'photo', limit: MAX_PHOTOS - photos.length });
    // Adds to the photos as they are now, since they may have changed while the picker was open.
    // The cut keeps the total at the limit whatever the picker returns.
    if (picked) setPhotos((now) => [...now, ...picked].slice(0, MAX_PHOTOS));
  });

  const saving = useSubmit(
    async () => {
      if (!combinationId || !productId) throw new Error('combination: without its ids');
      // Ends with false rather than a throw, as the fields show their own problems and need no
      // failure toast.
      if (!fields.check()) return false;
      // Started before the first await, so that leaving during any of the requests below is
      // noticed at the end.
      const isStillHere = watchScreen();
      const newest = await fetchFields(productId, combinationId, opened);
      // What an earlier try has saved is no change any more, or it would put back on sale what was sold since.
      const known = lastTry && isSaved(lastTry, newest) ? { ...opened, ...lastTry.typed } : opened;
      const typed = { price, remained };
      const changed = ownChanges({ opened: known, typed: { ...known, ...typed }, newest });
      // Compared with the known stock, not the opened one. If 10 was opened and an earlier try
      // saved 8, known is 8, and saving 8 again is no new count.
      const isCounted = remained !== known.remained;
      // An empty price is sent as 0. A stock the seller changed is worked out against the newest
      // one, so it may differ from what was typed.
      const sent = {
        price: toDecimalText(parseAmount(changed.price) ?? 0),
        remained: isCounted ? countedStock(known.remained, remained, newest.remained) : changed.remained,
      };
      // The file's ending comes from its type: "image/png" at the first place gives image_0.png,
      // and a type without a slash gives jpg.
      const form = await transfer.createForm({
        ...sent,
        productId: String(productId),
        productVariantCombinationId: String(combinationId),
        images: photos.map(({ uri, mimeType }, index) => ({
          uri,
          type: mimeType,
          name: `image_${index}.${mimeType.split('/')[1] ?? 'jpg'}`,
        })),
      });
      const trying = { before: newest, typed, sent, hasPhotos: photos.length > 0 };
      // Set before the sending, so that the try is known even if the request fails. The next save
      // then checks whether it went through after all.
      setLastTry(trying);
      // The second argument reads the fields again and gives true if this try is found there, and
      // undefined instead of false if not. An upload whose answer was lost can so still count as
      // saved.
      await answerOr(
        Product.variantImageUpload(form),
        async () => isSaved(trying, await fetchFields(productId, combinationId, opened)) || undefined,
      );
      // The list may have reloaded on the seller's return before this save was through, so it has
      // to be told to load again.
      if (!isStillHere()) lateCombinations.emit();
      const { imageSaved, Available } = getPack(optionStrings);
      // True when the stock sent is not the one typed. With 8 typed and 6 sent, the toast names
      // the 6, so the seller isn't left believing in 8.
      const isLess = isCounted && Number(sent.remained) !== Number(remained);
      toast.show(isLess ? `${imageSaved} ${sent.remained} ${Available}` : imageSaved);
      return true;
    },
    {
      what,
      after: [picking],
      onError(error) {
        // Read with getPack because hooks can't be called in a callback. These words stand in for
        // failures of no particular kind.
        const { imageFailed } = getPack(optionStrings);
        const refusal = failureOf(error);
        toast.show(refusal.kind === 'other' ? imageFailed : refusalWords(refusal, imageFailed), toast.LONG);
      },
      onDone: goBack,
    },
  );

  // The stored picture shows only while no new photo is chosen, and comes back when the last
  // chosen one is removed.
  const stored = data?.Image && photos.length === 0 ? data.Image : undefined;

  return (
    <View style={[sb.screen, { paddingTop: insets.top }]}>
      <ZibboSellerAddStoreFormHeaderComponent
        headerTitleText={(data && combinationName(data)) || strings.variants}
        saveLabelText={save}
        busy={saving.busy}
        onNavigateBack={goBack}
        onSaveForm={saving.submit}
      />
      <Form sending={saving} title={strings.variants}>
        <FormScrollView contentContainerStyle={{ paddingBottom: insets.bottom + 32 }}>
          <View style={[sb.card, styles.card]}>
            <Text role="heading" style={sb.cardTitle}>
              {strings.photos}
            </Text>
            <View style={styles.photos}>
              {stored && <UIImage source={{ uri: stored }} style={styles.photo} />}
              {photos.map((photo, index) => (
                <Touchable
                  key={photo.uri}
                  accessibilityLabel={fill(strings.removeOption, { name: index + 1 })}
                  onPress={() => setPhotos(photos.filter((other) => other !== photo))}
                >
                  <UIImage source={{ uri: photo.uri }} style={styles.photo} />
                </Touchable>
              ))}
            </View>
            <BrandButton
              small
              variant="secondary"
              icon="camera"
              title={strings.addPhotos}
              disabled={photos.length >= MAX_PHOTOS}
              loading={picking.busy}
              onPress={picking.submit}
            />
          </View>
          <FieldProblems value={fields.shown}>
            <View style={[sb.fieldCard, styles.card]}>
              <BrandField
                field="price"
                label={strings.price}
                hint={strings.priceHint}
                keyboardType="decimal-pad"
                value={price}
                onChangeText={(typed) => {
                  // Text that can't be the start of an amount is dropped, and the field keeps its
                  // previous value.
                  const text = cleanAmountInput(typed);
                  if (isAmountSoFar(text)) setPrice(text);
                }}
              />
              <BrandField
                required
                field="remained"
                label={strings.stock}
                keyboardType="number-pad"
                value={remained}
                onChangeText={(typed) => setRemained(typedDigits(typed))}
              />
            </View>
          </FieldProblems>
          <View style={[sb.fieldCard, styles.card]}>
            <BrandField
              label={strings.convert}
              hint={strings.convertHint}
              keyboardType="decimal-pad"
              value={dollars}
              onChangeText={(typed) => setDollars(cleanAmountInput(typed))}
            />
            <ConvertedAmounts typed={dollars} />
          </View>
        </FormScrollView>
      </Form>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12 },
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  photo: { width: 80, height: 80, borderRadius: 12 },
});
