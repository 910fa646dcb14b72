import { isEqual, mapValues, omit, pick, pickBy } from 'es-toolkit';
import { useRef, useState } from 'react';

import { Product } from '@/core/api/Product';
import { dotted } from '@/core/format/dotted';
import { isGone } from '@/core/http/isGone';
import { answerOr } from '@/core/sending/answerOr';
import { asStored } from '@/core/sending/asStored';
import { useMake } from '@/core/sending/useMake';
import { useUnheard } from '@/core/sending/useUnheard';
import { fill } from '@/i18n/fill';
import { getPack, usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { readRecord } from '@/lib/read';
import type { Id } from '@/lib/sameId';
import { useSubmit } from '@/lib/useSubmit';
import { bookInfoProblem } from '@/market/product/digital/bookInfoProblem';
import { bookInfoErrorText } from '@/market/product/digital/digitalErrorText';
import { digitalStrings } from '@/market/product/digital/digitalStrings';
import { priceStrings } from '@/market/product/priceStrings';
import { buildProductForm } from '@/market/product/ProductForm';
import {
  hasVariantPrices,
  hasVariantStock,
  stockLeft,
  variantPriceText,
} from '@/market/product/variantRules';
import { goBack } from '@/navigation/navigate';
import { showAlert } from '@/platform/alert';
import { failureOf } from '@/seller/embed/refusalOf';
import { type RefusedStore, useRefusals } from '@/seller/embed/useRefusals';
import { newProducts, noteNewProduct } from '@/seller/products/newProducts';
import { productChanges } from '@/seller/products/productChanges';
import { withFiles } from '@/seller/products/resentProduct';
import { fetchLatest, type SellerProduct } from '@/seller/products/SellerProduct';
import { optionsOf, type VariantRow } from '@/seller/products/variants/VariantRow';
import { useFieldProblems } from '@/ui/inputs/useFieldProblems';
import { useSheet } from '@/ui/overlays/useSheet';
import { toast } from '@/ui/toast';

import type { BrandSearchHandle } from './BrandSearchField';
import { sellerFileStrings } from './digital/sellerFileStrings';
import type { useDigitalProduct } from './digital/useDigitalProduct';
import {
  formOf,
  isAboveFullPrice,
  PRICES,
  problemsOf,
  type ProductDraft,
  startDraft,
  type UncountedField,
  uncountedFields,
} from './ProductDraft';
import { productFormStrings } from './productFormStrings';
import { productFormTexts } from './productFormTexts';
import { forgetDraft } from './useKeptDraft';
import type { useMediaPicker } from './useMediaPicker';

/** The kind of a save that minds whether the store has been approved. */
export const MINDS_REVIEW = 2;

/** Names the form of a product, or of a new one for a team's store. */
export const productFormOf = (id: string, teamStoreId?: Id) => ['product', id, teamStoreId];

interface Editor {
  /** Names the form, for `useTyped`. */
  what: readonly unknown[];
  product?: SellerProduct;
  /** Typed before the form was opened. */
  variants?: readonly VariantRow[];
  /** The form as it was opened. */
  opened: ProductDraft;
  draft: ProductDraft;
  /** Shows what somebody else has changed since. */
  onNewer: (fields: Partial<ProductDraft>) => void;
  /** Those chosen that suit the category. */
  sizes: string[];
  /** They are not shown, and so stay as they were. */
  uncounted: readonly UncountedField[];
  /** "EURO" or "USD". */
  currency: string;
  isStorePending: boolean;
  /** The chosen one, or that which the product would wait for. */
  store: RefusedStore;
  digital: ReturnType<typeof useDigitalProduct>;
  picker: ReturnType<typeof useMediaPicker>;
}

/** Tells whether it worked. If not, the seller can still add them as variants. */
async function addSizes(productId: string, values: string[]): Promise<boolean> {
  try {
    await Product.postVariant({ productId, variants: [{ type: 'size', values }] });
    return true;
  } catch {
    return false;
  }
}

function fieldsOf(draft: ProductDraft) {
  const fields = mapValues(formOf({ ...draft, gallery: [] }, ''), asStored);
  // A product opens without a sale price that is its full price.
  return { ...fields, price: fields.price === fields.defaultPrice ? '0' : fields.price };
}

/** Whether the product holds what was sent. Its new photos have other ids than the phone's. */
function holds(now: ProductDraft, sent: ProductDraft, before: ProductDraft) {
  const earlier = before.gallery.map(({ id }) => id);
  const keptOf = ({ gallery }: ProductDraft) =>
    gallery.flatMap(({ id }) => (id && earlier.includes(id) ? id : []));
  return (
    now.gallery.every(({ id }) => id) &&
    now.gallery.length === sent.gallery.length &&
    isEqual(keptOf(now), keptOf(sent)) &&
    isEqual(fieldsOf(now), fieldsOf(sent))
  );
}

/** Saves the form and answers every refusal. Only a success leaves the screen. */
export function useProductEditor({
  what,
  opened,
  product,
  variants = [],
  draft,
  onNewer,
  sizes,
  uncounted,
  currency,
  isStorePending,
  store,
  digital,
  picker,
}: Editor) {
  const make = useMake(newProducts, what, ({ name, images }) => [name, ...images.map(({ uri }) => uri)]);
  const unheard = useUnheard(what, opened);
  const brandField = useRef<BrandSearchHandle>(null);
  const refusals = useRefusals();
  const variantPrompt = useSheet();
  const { fieldNeeded } = useStrings();
  const { saleTooHigh } = usePack(productFormStrings);
  const { priceUnclear } = usePack(priceStrings);
  const bookStrings = usePack(digitalStrings);
  const words = { needed: fieldNeeded, unclear: priceUnclear, saleTooHigh };
  const bookProblem = draft.isDigital ? bookInfoProblem(digital.book) : null;
  const fields = useFieldProblems({
    ...mapValues(
      omit(problemsOf(draft, product && opened), uncounted),
      (problem) => problem && words[problem],
    ),
    book: bookProblem === null ? undefined : bookInfoErrorText(bookProblem, bookStrings),
  });
  const [createdId, setCreatedId] = useState<string>();
  const [isAsking, setAsking] = useState(false);

  async function edit(edited: SellerProduct, sent: ProductDraft) {
    const latest = await fetchLatest(edited).catch((error: unknown) => {
      if (!isGone(error)) throw error;
    });
    // A colleague has deleted it, and another try would end the same.
    if (!latest) {
      toast.show(getPack(productFormStrings).productGone, toast.LONG);
      return false;
    }
    const newest = startDraft(latest);
    // A colleague may have added sizes since, whose own prices and stock are all that buyers get. The form then shows those.
    const isOfSizes =
      !latest.auction &&
      uncountedFields(latest).some((name) => ![opened[name], newest[name]].includes(sent[name]));
    if (isOfSizes) {
      productChanges.note(edited.id, pick(latest, ['productVariantCombination']));
      const prices = hasVariantPrices(latest) && variantPriceText(latest);
      toast.show(dotted(getPack(productFormStrings).seeVariants, prices), toast.LONG);
      return false;
    }
    const joined = unheard.draw(sent, newest);
    // One has set the sale price and another the full price, and buyers would pay more than that.
    if (isAboveFullPrice(joined) && !isAboveFullPrice(newest)) {
      onNewer(pickBy(pick(joined, PRICES), (price, name) => price !== sent[name]));
      fields.check();
      toast.show(getPack(productFormStrings).saleTooHigh, toast.LONG);
      return false;
    }
    const merged = unheard.merge(sent, newest);
    // What is sent may take the product off sale until it has been reviewed again.
    const send = async () => {
      const complete = { ...merged, gallery: await withFiles(merged.gallery) };
      return Product.editProduct(await buildProductForm(formOf(complete, currency, latest)), edited.id);
    };
    const findSaved = async () => {
      const now = await fetchLatest(edited);
      if (!holds(startDraft(now), merged, newest)) return undefined;
      return now.verificationStatus === 'Pending' ? 'PRODUCT_IN_REVIEW' : 'saved';
    };
    const answer = isEqual(merged, newest)
      ? undefined
      : await unheard.hear(sent, answerOr(send(), findSaved));
    // Should one of the next steps fail, the form goes on with what the product holds by now.
    unheard.note(sent);
    if (variants.length > 0)
      await Product.postVariant({ productId: edited.id, variants: optionsOf(variants) });
    // The form is all that has the details then. Saving it again does no harm.
    if (!(await digital.saveBookInfo(edited.id, latest.bookInfo))) return false;
    // The list may be opened on it again before it has reloaded.
    const saved = await fetchLatest(edited).catch(() => undefined);
    if (saved) productChanges.note(edited.id, saved);
    const words = typeof answer === 'string' ? answer : String(readRecord(answer).data);
    if (words.includes('PRODUCT_IN_REVIEW')) {
      toast.show(getPack(productFormStrings).productSentToReview, toast.LONG);
    } else toast.show(getPack(productFormTexts).edited);
    return 'saved';
  }

  /** Nothing of what follows a new product may lead to a second one. */
  async function create(sent: ProductDraft) {
    const { id } = await make(formOf(sent, currency));
    setCreatedId(id);
    forgetDraft(what);
    const strings = getPack(productFormStrings);
    if (digital.pending && draft.isDigital && !(await digital.uploadDigitalFile(id, digital.pending)))
      toast.show(getPack(sellerFileStrings).dfErrUploadAfterCreate, toast.LONG);
    // This form ends with the new product. Its own has the details then.
    if (!(await digital.saveBookInfo(id))) digital.leaveBookTo(productFormOf(id));
    const hasSizes = sizes.length > 0 && (await addSizes(id, sizes));
    const made = await noteNewProduct(id);
    const left = made && hasVariantStock(made) ? stockLeft(made) : undefined;
    // The service stocks each size by itself, and buyers may be offered more than there is.
    if (left === undefined || left === Number(sent.total)) toast.show(strings.productCreatedOk);
    else toast.show(`${strings.productCreatedOk}. ${fill(strings.sizesStock, { n: left })}`, toast.LONG);
    return hasSizes ? 'saved' : { lacksVariants: id };
  }

  /** Whether to save a digital product that has no file yet. */
  async function maySaveWithoutFile(): Promise<boolean> {
    const strings = getPack(sellerFileStrings);
    setAsking(true);
    const isSure = await new Promise<boolean>((resolve) => {
      const stop = () => resolve(false);
      showAlert({
        title: strings.dfNoFileTitle,
        message: strings.dfNoFileBody,
        buttons: [
          { text: strings.dfCancel, style: 'cancel', onPress: stop },
          {
            text: strings.dfUpload,
            onPress() {
              stop();
              digital.onPickDigitalFile();
            },
          },
          { text: strings.dfNoFileSave, onPress: () => resolve(true) },
        ],
        onDismiss: stop,
      });
    });
    setAsking(false);
    return isSure;
  }

  /** What keeps the form from being sent is told, and it stays open. */
  async function save(kind: number) {
    if (createdId) return { lacksVariants: createdId };
    if (kind === MINDS_REVIEW && isStorePending) {
      refusals.tellPending(store);
      return false;
    }
    const sent = { ...draft, ...pick(opened, uncounted), brand: brandField.current?.commit() ?? draft.brand };
    if (!fields.check() || (digital.lacksFile && !(await maySaveWithoutFile()))) return false;
    return product ? edit(product, sent) : create(sent);
  }

  const saving = useSubmit(save, {
    what,
    // The file of a product that is there is uploaded by itself.
    after: product ? [picker.preparing] : [picker.preparing, digital.picking],
    onError(error) {
      const { editFailed, createFailed } = getPack(productFormTexts);
      return refusals.answer(failureOf(error), product ? editFailed : createFailed, store);
    },
    onDone(outcome) {
      if (outcome === 'saved') return goBack();
      // The form may have been opened again while another one created it.
      setCreatedId(outcome.lacksVariants);
      return variantPrompt.open();
    },
  });

  return {
    callAddNewProduct: saving.submit,
    saving,
    busy: saving.busy && !isAsking,
    createdId,
    fields,
    brandField,
    refusals,
    variantPrompt,
  };
}
