/*
 * Holds a short sale form whose contents outlive the page, and turns them into one new product.
 * Typing goes through `change` into `listing`, which feeds the price problems, the publish button
 * and, on publishing, `quickForm`. The seller's stores decide beforehand whether the product goes
 * to a store or is a personal listing. `tried` carries the identity of an attempt from before the
 * request until an id has come back, so a repeated attempt is sent under the same `formId`. A
 * created product then either opens the dialog about advertising or, in a store that is not on the
 * market, leads straight back.
 */
import { mapValues } from 'es-toolkit';
import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useFeature } from '@/config/appConfigStore';
import { CodedError } from '@/core/http/CodedError';
import { useLanguage } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { cleanAmountInput } from '@/lib/amount';
import { isoDay } from '@/lib/isoDay';
import { textHash } from '@/lib/textHash';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { CategoryPicker } from '@/market/catalogue/categories/CategoryPicker';
import { auctionStr } from '@/market/product/auction/auctionStr';
import { priceStrings } from '@/market/product/priceStrings';
import { isOnMarket } from '@/market/store/StoreRecord';
import { useSellerStores } from '@/market/store/useSellerStores';
import { goBack, navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { RefusalDialogs } from '@/seller/embed/RefusalDialogs';
import { failureOf } from '@/seller/embed/refusalOf';
import { useRefusals } from '@/seller/embed/useRefusals';
import { sb } from '@/seller/kit/sb';
import { useMediaPicker } from '@/seller/products/form/useMediaPicker';
import { MediumView } from '@/seller/products/MediumView';
import { newProducts, noteNewProduct } from '@/seller/products/newProducts';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { Icon } from '@/ui/icons/Icon';
import { BrandField } from '@/ui/inputs/BrandField';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { FieldProblems } from '@/ui/inputs/FieldProblems';
import { useFieldProblems } from '@/ui/inputs/useFieldProblems';
import { Dialog } from '@/ui/overlays/Dialog';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandHeader } from '@/ui/screen/BrandHeader';
import { Form } from '@/ui/screen/Form';
import { FormScrollView } from '@/ui/screen/FormScrollView';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { AuctionCard } from './AuctionCard';
import {
  isFilled,
  listingStore,
  NEW_LISTING,
  priceProblems,
  quickForm,
  type QuickListing,
} from './QuickListing';
import { quickListingStrings } from './quickListingStrings';

/**
 * Used for the counter in the label, for the room left to the picker and for the cut after
 * picking, so the three cannot disagree.
 */
const MAX_PHOTOS = 6;
/**
 * Kept outside the component so that it is the same array on each render. The listing, the last
 * try and the submit all go by it.
 */
const WHAT = ['quick listing'];

/** A try without an answer. What has neither its name nor any of its photos is another thing. */
interface Tried extends Pick<QuickListing, 'name' | 'photos'> {
  /**
   * Handed to `newProducts.begin`. It has to stay the same for as long as a try counts as the same
   * thing.
   */
  formId: string;
}

/** Puts one thing on sale at once, in the member's first store that buyers find, or as a personal listing. */
export function CreateListingPage() {
  const insets = useSafeAreaInsets();
  const mainStrings = useStrings();
  const strings = usePack(quickListingStrings);
  const auctionTexts = auctionStr(useLanguage());
  // The same answer goes to the price check, the form, the price label and the auction card. A
  // stored listing may still have `isAuction` set when auctions are off, and it is then sent with
  // its plain price.
  const hasAuctions = useFeature('zibboAuctionsEnabled');
  const stores = useSellerStores();
  const [listing, setListing] = useTyped(WHAT, NEW_LISTING);
  /** The first try. What is typed again after the end of the app is named like it, and goes on sale once. */
  const [tried, setTried] = useTyped<Tried | undefined>(WHAT, undefined, 'tried');
  // Being set is what opens the dialog, and the value is the product that a campaign would be for.
  const [createdId, setCreatedId] = useState<string>();
  // Merges into the newest listing and not into the one of this render, so two quick changes to
  // different fields do not undo each other.
  const change = (changes: Partial<QuickListing>) => setListing((now) => ({ ...now, ...changes }));
  // With 4 photos there is room for 2. At 0 the camera button is no longer drawn.
  const room = MAX_PHOTOS - listing.photos.length;
  // New photos go behind those already there. The cut to `MAX_PHOTOS` is made on the newest list,
  // because `room` may be out of date by the time the picker answers: 5 photos and 2 picked ones
  // give 6, without the last.
  const { openImagePicker, preparing, cropper } = useMediaPicker(
    (picked) => setListing((now) => ({ ...now, photos: [...now.photos, ...picked].slice(0, MAX_PHOTOS) })),
    { kind: 'photo', limit: room },
  );

  const problemTexts = { ...usePack(priceStrings), buyNowTooLow: auctionTexts.buyNowTooLow };
  // `priceProblems` answers with keys, which become texts here. A field without a problem stays
  // undefined.
  const fields = useFieldProblems(
    mapValues(priceProblems(listing, hasAuctions), (problem) => problem && problemTexts[problem]),
  );

  // A list that is not loaded and an empty one both give no store here. `publish` therefore looks
  // at `stores.data` itself before it takes that for a personal listing.
  const store = listingStore(stores.data ?? []);
  // True just when `listingStore` had to fall back to a store that is not on the market. A
  // personal listing has no store and counts as seen.
  const isUnseen = store !== undefined && !isOnMarket(store);
  const refusals = useRefusals();

  // The order matters: check the fields, make sure of the stores, settle the `formId`, remember
  // the try, send, and forget the try once an id is there.
  async function publish() {
    // The button goes by `isFilled`, which lets an unclear price such as "1.200" pass. This check
    // is where the member gets to hear of it, and nothing is sent.
    if (!fields.check()) return false;
    // Without the list nobody knows whether this is a store's or a personal listing.
    if (!stores.data) {
      // Not awaited: this attempt fails at once, and a later one can find the list loaded.
      void stores.reload();
      throw new CodedError('listing: stores unknown');
    }
    const form = quickForm(listing, { storeId: store?.id, hasAuctions });
    // One match is enough. "Table" renamed to "Oak table" with a photo kept is still the same try,
    // and so is a new price under the old name.
    const isSame = tried?.name === form.name || listing.photos.some((photo) => tried?.photos.includes(photo));
    // A first try is named by its trimmed name, its price in decimal form and the day. " Table "
    // for "12,50" and "Table" for "12.5" thus give the same id on one day.
    const formId =
      tried && isSame ? tried.formId : textHash([form.name, form.price, isoDay(new Date())].join('\n'));
    // Stored before the request. If that fails, the lines below are not reached and the next press
    // finds this try.
    setTried({ formId, name: form.name, photos: listing.photos });
    const { id } = await newProducts.begin(formId)(form);
    // With an id in hand the try is over. Left in place, it would lend its `formId` to a later
    // product of the same name.
    setTried(undefined);
    await noteNewProduct(id);
    toast.show(isUnseen ? fill(strings.unseen, { store: store.name }) : strings.published, toast.LONG);
    return id;
  }

  const publishing = useSubmit(publish, {
    what: WHAT,
    after: [preparing],
    onError: (error) => refusals.answer(failureOf(error), strings.error, store),
    // An ad would lead nobody to it.
    onDone: (id) => (isUnseen ? goBack() : setCreatedId(id)),
  });

  // Serves both closing the dialog and declining the advertisement.
  function leaveDialog() {
    setCreatedId(undefined);
    goBack();
  }

  // The cropper and the dialogs stand beside the form, outside its scroll view. A photo is removed
  // by comparing objects, so it has to be the very one from the current list.
  return (
    <View style={sb.screen}>
      <BrandHeader title={strings.header} />
      <Form sending={publishing} title={listing.name || strings.header}>
        <FieldProblems value={fields.shown}>
          <FormScrollView contentContainerStyle={{ paddingBottom: insets.bottom + 32 }}>
            <View style={sb.fieldCard}>
              <FieldFrame required label={`${strings.photos} (${listing.photos.length}/${MAX_PHOTOS})`}>
                <View style={styles.photos}>
                  {listing.photos.map((photo, index) => (
                    <View key={photo.path}>
                      <MediumView medium={photo} style={styles.photo} />
                      <IconButton
                        icon="x"
                        size={16}
                        variant="overMedia"
                        label={fill(strings.removePhoto, { n: index + 1 })}
                        onPress={() => change({ photos: listing.photos.filter((other) => other !== photo) })}
                        style={styles.remove}
                      />
                    </View>
                  ))}
                  {room > 0 && (
                    <IconButton
                      icon="camera"
                      label={strings.addPhotos}
                      color={P.onYellow}
                      onPress={openImagePicker}
                      style={[styles.photo, styles.add]}
                    />
                  )}
                </View>
              </FieldFrame>
              <BrandField
                required
                label={strings.name}
                placeholder={strings.namePh}
                maxLength={90}
                value={listing.name}
                onChangeText={(name) => change({ name })}
              />
              <BrandField
                required
                field="price"
                label={hasAuctions && listing.isAuction ? auctionTexts.startPrice : strings.price}
                placeholder="0"
                keyboardType="decimal-pad"
                value={listing.price}
                onChangeText={(typed) => change({ price: cleanAmountInput(typed) })}
              />
              <BrandField
                multiline
                label={strings.desc}
                placeholder={strings.descPh}
                maxLength={1500}
                value={listing.description}
                onChangeText={(description) => change({ description })}
              />
            </View>
            {hasAuctions && (
              <AuctionCard
                isAuction={listing.isAuction}
                durationDays={listing.durationDays}
                buyNowPrice={listing.buyNowPrice}
                onChange={change}
              />
            )}
            <View style={sb.fieldCard}>
              <FieldFrame required label={strings.category}>
                <CategoryPicker
                  selectedId={listing.categoryId}
                  strings={mainStrings}
                  onSelect={({ id }) => change({ categoryId: id })}
                />
              </FieldFrame>
            </View>
            <BrandButton
              title={strings.publish}
              loading={publishing.busy}
              disabled={!isFilled(listing)}
              onPress={() => publishing.submit()}
              style={sb.gutter}
            />
          </FormScrollView>
        </FieldProblems>
      </Form>
      {cropper}
      <RefusalDialogs refusals={refusals} />
      <Dialog visible={createdId !== undefined} onClose={leaveDialog} title={strings.boostTitle}>
        <View style={styles.boost}>
          <Icon name="trending-up" size={36} color={P.accent} />
        </View>
        <Typography center>{strings.boostSub}</Typography>
        <BrandButton
          title={strings.boostNow}
          onPress={() => {
            setCreatedId(undefined);
            // Whoever comes back to the form must not publish the same again.
            setListing(NEW_LISTING);
            // `createdId` is still the value of this render, although the state was cleared above,
            // so the campaign gets its product.
            navigate(screens.adsCreateCampaign, { productId: createdId });
          }}
        />
        <TextButton title={strings.boostLater} onPress={leaveDialog} />
      </Dialog>
    </View>
  );
}

const styles = StyleSheet.create({
  photos: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  photo: { width: 84, height: 84, borderRadius: 12, overflow: 'hidden' },
  remove: { position: 'absolute', top: 0, end: 0, transform: [{ scale: 0.7 }] },
  add: { backgroundColor: P.yellow },
  boost: { alignItems: 'center' },
});
