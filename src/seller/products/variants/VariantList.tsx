/*
 * Shows a product's colours, its sizes and their combinations, and lets the seller remove an
 * option, switch a combination's status or open it for editing. Two loads feed the screen: the
 * variants, and the product, whose currency the prices need. Removals and switches run through one
 * helper, which sends, shows the reply or the failure and then reloads both. The same reload runs
 * when the seller returns to the screen and when a save in the editor ends after the seller has
 * left it.
 */
import { useEffect, useEffectEvent } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Product } from '@/core/api/Product';
import { answerOrGone } from '@/core/sending/answerOr';
import { answerOrRepeat } from '@/core/sending/answerOrRepeat';
import { fill } from '@/i18n/fill';
import { getPack, usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { type RowSubmit, useRowSubmit } from '@/lib/useRowSubmit';
import { goBack, navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { useRouteParams } from '@/navigation/useRouteParams';
import { sb } from '@/seller/kit/sb';
import { SellerEmpty } from '@/seller/kit/SellerEmpty';
import { fetchWithVariants } from '@/seller/products/productChanges';
import { ZibboSellerAddStoreFormHeaderComponent } from '@/seller/stores/form/ZibboSellerAddStoreFormHeaderComponent';
import { IconButton } from '@/ui/buttons/IconButton';
import { Divider } from '@/ui/Divider';
import { useClearOfSystemBar } from '@/ui/layout/useClearOfSystemBar';
import { ReadingList } from '@/ui/list/ReadingList';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Loaded } from '@/ui/states/Loaded';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { type Combination, fetchVariantList, lateCombinations, showFailure, showReply } from './Combination';
import { CombinationCard } from './CombinationCard';
import { optionStrings } from './optionStrings';
import { useLeaveVariants } from './useLeaveVariants';

interface Option {
  id: string;
  text: string;
}

interface OptionsProps {
  title: string;
  options: readonly Option[];
  /** Their texts are colours, which are painted too. */
  painted?: boolean;
  /**
   * One removal serves colours and sizes alike, and tells by id which chip is busy.
   */
  removal: RowSubmit<Option>;
}

function Options({ title, options, painted, removal }: OptionsProps) {
  const strings = usePack(optionStrings);
  // Takes the title and the divider away too, so a product with sizes alone has no empty colour
  // section.
  if (options.length === 0) return null;
  return (
    <View style={styles.options}>
      <Text role="heading" style={sb.cardTitle}>
        {title}
      </Text>
      <View style={styles.row}>
        {options.map((option) => (
          <View key={option.id} style={[brand.chip, styles.option]}>
            {painted && <View style={[styles.swatch, { backgroundColor: option.text.toLowerCase() }]} />}
            <Text style={[brand.chipText, styles.name]}>{option.text}</Text>
            <IconButton
              icon="x"
              size={15}
              label={fill(strings.removeOption, { name: option.text })}
              loading={removal.isBusy(option.id)}
              onPress={() => removal.submit(option)}
            />
          </View>
        ))}
      </View>
      <Divider />
    </View>
  );
}

/** What a product's colours and sizes make together. Each combination has its price, its stock and its photo. */
export function VariantList() {
  const insets = useSafeAreaInsets();
  const strings = usePack(optionStrings);
  const { ok } = useStrings();
  // A screen of 1 makes the back button open the form for adding variants instead of the previous
  // screen.
  const { productId, screen } = useRouteParams(screens.variantList);
  const variants = useLoad(['variant-list', productId], (signal) => fetchVariantList(productId, signal));
  // The list waits for the variants only, so it can show before this load is done. The prices fill
  // in once the currency is here.
  const product = useLoad(['product-of-variants', productId], () => fetchWithVariants(String(productId)));
  // The product’s form and the lists of products show what they come to.
  const reload = () => Promise.all([variants.reload(), product.reload()]);
  useOnReturn(useIsWatched(), reload);
  // An effect event sees the latest reload, and so the current product, without the effect below
  // having to subscribe again.
  const hearLate = useEffectEvent(() => void reload());
  // Subscribes once. The arrow returns what subscribe gives back, which React runs as the cleanup
  // on unmount.
  useEffect(() => lateCombinations.subscribe(() => hearLate()), []);
  const contentStyle = useClearOfSystemBar(sb.listContent);
  const leave = useLeaveVariants();

  // Takes a function instead of a promise, so that an error thrown while the request is being made
  // is caught here as well. Errors end in a toast and are not passed on to the caller.
  async function change(send: () => Promise<unknown>) {
    try {
      showReply(await send());
    } catch (error) {
      showFailure(error);
    }
    // Runs after a failure too, since the request may have taken effect all the same. It is
    // awaited so that the row's submit lasts until the new data is in, and a tap doesn't act on an
    // old status.
    await reload();
  }

  const removeOption = useRowSubmit('variant option', ({ id }: Option) =>
    change(() =>
      answerOrGone(Product.deleteVariant({ productId, variantId: id }), id, async () => {
        // The same call removes colours and sizes, so the id has to be looked for in both lists
        // together.
        const { colors, sizes } = await fetchVariantList(productId);
        return [...colors, ...sizes];
      }),
    ),
  );
  const switchStatus = useRowSubmit('variant status', ({ id, status }: Combination) => {
    // Whatever isn't "ACTIVE" turns into it, including the "INACTIVE" that a combination without a
    // status is given when read. Sending the wanted status itself, not a request to flip it, means
    // that a repeated request ends in the same state.
    const next = status === 'ACTIVE' ? 'INACTIVE' : 'ACTIVE';
    return change(() =>
      answerOrRepeat(['variant status', id], () => Product.updateVariantStatus(id, next, productId)),
    );
  });

  // Sends nothing, as each change has already gone out on its own.
  function finish() {
    toast.show(getPack(optionStrings).variantsAdded);
    leave();
  }

  return (
    <View style={[sb.screen, { paddingTop: insets.top }]}>
      <ZibboSellerAddStoreFormHeaderComponent
        headerTitleText={strings.variants}
        saveLabelText={ok}
        onNavigateBack={() => (screen === 1 ? navigate(screens.addVariant, { productId, scr: 1 }) : goBack())}
        onSaveForm={finish}
      />
      <Loaded source={variants}>
        {({ colors, sizes, combinations }) => (
          <ReadingList
            data={combinations}
            extraData={product.data}
            keyExtractor={({ id }) => id}
            contentContainerStyle={contentStyle}
            ListHeaderComponent={
              <>
                <Options painted title={strings.colors} options={colors} removal={removeOption} />
                <Options title={strings.sizes} options={sizes} removal={removeOption} />
                <Text role="heading" style={[sb.cardTitle, sb.gutter]}>
                  {strings.combinations}
                </Text>
              </>
            }
            ListEmptyComponent={<SellerEmpty icon="layers" title={strings.noCombinations} />}
            renderItem={({ item }) => (
              <CombinationCard
                item={item}
                currency={product.data?.currency}
                onEdit={() =>
                  navigate(screens.vImageUpload, { combinationId: item.id, productId, data: item })
                }
                isSwitching={switchStatus.isBusy(item.id)}
                onSwitch={() => switchStatus.submit(item)}
              />
            )}
          />
        )}
      </Loaded>
    </View>
  );
}

/**
 * The limited width of an option and its shrinking name keep a long text from pushing the remove
 * button out of the row.
 */
const styles = StyleSheet.create({
  options: { gap: 10, marginHorizontal: 20, marginBottom: 8 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  option: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', paddingVertical: 0, paddingEnd: 0 },
  name: { flexShrink: 1 },
  swatch: {
    width: 18,
    height: 18,
    marginEnd: 6,
    borderWidth: 1,
    borderColor: P.edge,
    borderRadius: 9,
  },
});
