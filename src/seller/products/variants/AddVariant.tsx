/*
 * Lets a seller collect colours and sizes for one product and sends both lists in a single
 * request. Colours come one at a time from ColorModal, sizes are switched on and off as chips, and
 * both lists are kept as typed values of that product. The header's save and the button at the end
 * run the same submit, so either shows when it is busy. If the request's answer is in doubt, the
 * stored variants can be compared with what was chosen; success leads on to the list of variants.
 */
import { isSubset, range } from 'es-toolkit';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Product } from '@/core/api/Product';
import { answerOr } from '@/core/sending/answerOr';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { goBack, navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { sb } from '@/seller/kit/sb';
import { ZibboSellerAddStoreFormHeaderComponent } from '@/seller/stores/form/ZibboSellerAddStoreFormHeaderComponent';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Chip } from '@/ui/buttons/Chip';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { useSheet } from '@/ui/overlays/useSheet';
import { ScrollView, StyleSheet, Text, View } from '@/ui/primitives';
import { Form } from '@/ui/screen/Form';
import { P } from '@/ui/theme/P';

import { ColorModal } from './ColorModal';
import { fetchVariantList, showFailure, showReply } from './Combination';
import { optionStrings } from './optionStrings';
import { useLeaveVariants } from './useLeaveVariants';

/**
 * The range leaves out its end, so the numbers run from 31 to 46. They are made strings because a
 * size is at once label, key and the value that is sent.
 */
const SIZES = ['XS', 'S', 'M', 'L', 'XL', 'XXL', 'XXXL', ...range(31, 47).map(String)];

/**
 * With nothing selected the count is left out rather than shown as 0.
 */
function Heading({ title, count }: { title: string; count: number }) {
  return (
    <View style={sb.between}>
      <Text role="heading" style={sb.cardTitle}>
        {title}
      </Text>
      {count > 0 && <Text style={sb.meta}>{`${count} selected`}</Text>}
    </View>
  );
}

/** The colours and sizes that a product comes in. The server makes a combination of each pair. */
export function AddVariant() {
  const insets = useSafeAreaInsets();
  const { next, save } = useStrings();
  const strings = usePack(optionStrings);
  // With scr at 1 the back button goes through leave; any other value goes back one screen.
  const { productId, scr } = useRouteParams(screens.addVariant);
  // Names what is being typed, with the product's id in it. Both lists and the submit use the same
  // key, so they must stay in step if it changes.
  const what = ['variants', productId];
  // Colours as "#rrggbb" in the order they were added. Each stands once, since the colour is also
  // the key of its swatch and removing one filters by value.
  const [colors, setColors] = useTyped<string[]>(what, [], 'colors');
  // Kept in the order of tapping, not of the chips: L and then S gives L, S. Tapping a selected
  // size takes it out again.
  const [sizes, setSizes] = useTyped<string[]>(what, [], 'sizes');
  const wheel = useSheet();
  const leave = useLeaveVariants();
  const saving = useSubmit(
    async () => {
      const variants = [
        { type: 'color' as const, values: colors },
        { type: 'size' as const, values: sizes },
      ];
      // Reads back what the product has and answers true when each chosen colour and size is among
      // it. With black and M chosen, a product that has black, M and L passes, while one without M
      // gives undefined instead of false, so that a miss counts as no answer.
      const areThere = async () => {
        const made = await fetchVariantList(productId);
        // Colours and sizes are compared as one list of texts, and exactly, so a colour stored in
        // other letter case would not match.
        const texts = [...made.colors, ...made.sizes].map(({ text }) => text);
        return isSubset(texts, [...colors, ...sizes]) || undefined;
      };
      // The request is passed on unawaited, together with the check, so that answerOr can deal
      // with its failure. Whatever still fails goes to showFailure.
      showReply(await answerOr(Product.postVariant({ productId, variants }), areThere));
    },
    {
      what,
      onError: showFailure,
      // Runs after a success alone; on a failure the seller stays here with the choice intact.
      onDone: () => navigate(screens.variantList, { productId, screen: 1 }),
    },
  );

  return (
    <View style={[sb.screen, { paddingTop: insets.top }]}>
      <ZibboSellerAddStoreFormHeaderComponent
        headerTitleText={strings.addVariants}
        saveLabelText={save}
        onNavigateBack={() => (scr === 1 ? leave() : goBack())}
        busy={saving.busy}
        onSaveForm={saving.submit}
      />
      <Form sending={saving} title={strings.addVariants}>
        <ScrollView contentContainerStyle={{ paddingBottom: insets.bottom + 32 }}>
          <Text style={[sb.body, sb.gutter]}>{strings.variantIntro}</Text>
          <View style={[sb.card, styles.card]}>
            <Heading title={strings.colors} count={colors.length} />
            <View style={styles.row}>
              {colors.map((color) => (
                <Touchable
                  key={color}
                  accessibilityLabel={`Remove ${color}`}
                  onPress={() => setColors(colors.filter((other) => other !== color))}
                  style={[styles.swatch, { backgroundColor: color || P.white }]}
                >
                  <View style={styles.cross}>
                    <Icon name="x" size={12} color={P.white} />
                  </View>
                </Touchable>
              ))}
              <IconButton
                icon="plus"
                label={strings.addColor}
                color={P.onYellow}
                onPress={wheel.open}
                style={[styles.swatch, styles.add]}
              />
            </View>
            {colors.length === 0 && <Text style={sb.meta}>{strings.chooseColorsHint}</Text>}
          </View>
          <View style={[sb.card, styles.card]}>
            <Heading title={strings.sizes} count={sizes.length} />
            <View style={styles.row}>
              {SIZES.map((size) => (
                <Chip
                  key={size}
                  label={size}
                  selected={sizes.includes(size)}
                  onPress={() =>
                    setSizes(
                      sizes.includes(size) ? sizes.filter((other) => other !== size) : [...sizes, size],
                    )
                  }
                />
              ))}
            </View>
          </View>
          <BrandButton
            icon="arrow-right"
            title={next}
            loading={saving.busy}
            onPress={saving.submit}
            style={sb.gutter}
          />
        </ScrollView>
      </Form>
      <ColorModal
        visible={wheel.visible}
        onClose={(color) => {
          // Cancelling gives no colour, and one that is already there is skipped, so neither
          // changes the list.
          if (color && !colors.includes(color)) setColors([...colors, color]);
          // Closes in each case, as the modal reports its end but leaves its visibility to this
          // screen.
          wheel.close();
        }}
      />
    </View>
  );
}

/**
 * The round add button takes the size of a swatch and overrides just its background. The cross
 * lies 4 beyond the swatch's corner, and "end" puts it on the left in a right-to-left layout.
 */
const styles = StyleSheet.create({
  card: { gap: 12 },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  swatch: { width: 44, height: 44, borderWidth: 1, borderColor: P.line, borderRadius: 22 },
  add: { backgroundColor: P.yellow },
  cross: {
    position: 'absolute',
    top: -4,
    end: -4,
    width: 18,
    height: 18,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 9,
    backgroundColor: P.black,
  },
});
