/*
 * Shows one generated product as a card that opens into an editing form. The parent list holds
 * which cards are open, and all changes go to the DraftEditor by product id, coming back as a new
 * product prop. Summary, Picture and Options only display, while Fields and PictureActions change
 * things and appear only on an open, unlocked card. The price field alone keeps local text,
 * because a half-typed number cannot be stored as a number. All picture work shares the editor's
 * one busy value.
 */
import { useState } from 'react';

import { Chip } from '@/ai/kit/Chip';
import { ui } from '@/ai/kit/ui';
import type { AiStoreProduct } from '@/ai/shop/client/AiStoreDraft';
import { isAiImage, isPublished } from '@/ai/shop/store/storeRules';
import { zibboAiEditorStrings } from '@/ai/shop/zibboAiEditorStrings';
import { zibboAiStrings } from '@/ai/shop/zibboAiStrings';
import { dotted } from '@/core/format/dotted';
import { shopPriceText } from '@/core/format/money/shopPrices';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { isUnclearPrice, parsePrice, typedDigits } from '@/lib/amount';
import { useStore } from '@/lib/useStore';
import { priceStrings } from '@/market/product/priceStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { BrandField } from '@/ui/inputs/BrandField';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { Tag } from '@/ui/marks/Tag';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import type { DraftEditor } from './createDraftEditor';
import { PictureBadge } from './ImageSlot';

/**
 * The keys are the values stored in a product's kind and the values are names in the string pack.
 * The order here is the order of the chips.
 */
const KINDS = { physical: 'kindPhysical', digital: 'kindDigital', service: 'kindService' } as const;
/**
 * Unlike the tables beside it, this one holds the labels themselves, which are not looked up in a
 * string pack. The stored value is EURO while the chip reads EUR.
 */
const CURRENCIES = { EURO: 'EUR', USD: 'USD' } as const;
const CONDITIONS = { New: 'condNew', Renewed: 'condRenewed', Used: 'condUsed' } as const;

/**
 * Object.keys is typed as returning plain strings, so the cast brings back the table's own key
 * type. It holds only for tables without extra keys, such as the constants above.
 */
const keysOf = <Key extends string>(table: Record<Key, unknown>) => Object.keys(table) as Key[];

interface Props {
  product: AiStoreProduct;
  editor: DraftEditor;
}

/**
 * The open state is held by the parent because list rows are reused and unmounted while scrolling,
 * which would lose it or give it to another product.
 */
interface CardProps extends Props {
  /** Its fields show. */
  isOpen: boolean;
  onToggle: () => void;
}

/** A product in a few lines. A tap opens what can be changed, which is nothing once it is on sale or taken out. */
export function ProductCard({ product, editor, isOpen, onToggle }: CardProps) {
  const strings = usePack(zibboAiEditorStrings);
  const mainStrings = useStrings();
  const { id, name, description, removed } = product;
  // A locked card has no toggle and ignores isOpen, and shows the description as plain text since
  // the form is absent. Removing a product does not clear its open state, so a restored card comes
  // back open. The restore button shows on any removed product that is not published, as a locked
  // card could not be opened to reach it.
  const isLocked = isPublished(product) || removed;

  return (
    <View role="group" aria-label={name} style={[ui.card, styles.card, removed && styles.removed]}>
      {isLocked ? (
        <View style={styles.top}>
          <Picture product={product} editor={editor} />
          <Summary product={product} />
        </View>
      ) : (
        <Touchable aria-expanded={isOpen} onPress={onToggle} style={styles.top}>
          <Picture product={product} editor={editor} />
          <Summary product={product} />
          <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={20} color={P.mute} />
        </Touchable>
      )}
      {isLocked && description !== '' && <Text style={ui.small}>{description}</Text>}
      {isOpen && !isLocked && <Fields product={product} editor={editor} />}
      <Options product={product} />
      {isOpen && !isLocked && <PictureActions product={product} editor={editor} />}
      {(removed || isOpen) && !isPublished(product) && (
        <TextButton
          underlined
          title={removed ? `↺ ${strings.restore}` : `✕ ${mainStrings.remove}`}
          onPress={() => editor.editProduct(id, { removed: !removed })}
        />
      )}
    </View>
  );
}

function Summary({ product }: { product: AiStoreProduct }) {
  const strings = usePack(zibboAiEditorStrings);
  const { stPublished } = usePack(zibboAiStrings);
  const { kind, name, price, currency, stock, condition } = product;
  // Condition applies to physical goods only. For the other kinds the second entry is false, which
  // dotted receives in place of a text.
  const facts = [strings[KINDS[kind]], kind === 'physical' && strings[CONDITIONS[condition]]];
  // A price of 0 means that none is set yet. It shows as a red dash instead of an amount, so that
  // the seller notices it.
  return (
    <View style={styles.summary}>
      <Text numberOfLines={2} style={styles.name}>
        {name}
      </Text>
      <Text style={[styles.price, price === 0 && { color: P.redText }]}>
        {price === 0 ? `${strings.price}: –` : shopPriceText(price, currency)}
      </Text>
      <Text style={ui.small}>{dotted(...facts, `${strings.stock}: ${stock}`)}</Text>
      {isPublished(product) && <Tag tone="success" icon="check" label={stPublished} />}
    </View>
  );
}

function Options({ product: { variants } }: { product: AiStoreProduct }) {
  const strings = usePack(zibboAiEditorStrings);
  // Returning early avoids a bare "options" label with nothing behind it.
  if (variants.length === 0) return null;
  // A variant named Size with the values S and M becomes "Size (S, M)". Variants are displayed
  // here but cannot be edited on the card.
  const options = variants.map(({ name, values }) => `${name} (${values.join(', ')})`);
  return <Text style={ui.small}>{`${strings.options}: ${dotted(...options)}`}</Text>;
}

/**
 * Every field writes through at once, with no save button. The condition is offered for physical
 * products only, but switching the kind does not clear it, so it is still there when the seller
 * switches back.
 */
function Fields({ product, editor }: Props) {
  const strings = usePack(zibboAiEditorStrings);
  const { id, kind, name, description, stock, currency, condition } = product;
  // Only the changed fields are passed, so an edit of the name cannot overwrite a picture that
  // arrived in the meantime.
  const change = (fields: Partial<AiStoreProduct>) => editor.editProduct(id, fields);

  return (
    <>
      <View style={ui.row}>
        {keysOf(KINDS).map((option) => (
          <Chip
            key={option}
            label={strings[KINDS[option]]}
            on={option === kind}
            onPress={() => change({ kind: option })}
          />
        ))}
      </View>
      <BrandField
        label={strings.name}
        maxLength={120}
        value={name}
        onChangeText={(text) => change({ name: text })}
        containerStyle={styles.field}
      />
      <BrandField
        multiline
        label={strings.description}
        value={description}
        onChangeText={(text) => change({ description: text })}
        containerStyle={styles.field}
      />
      <View style={styles.pair}>
        <PriceField key={id} product={product} onChange={(price) => change({ price })} />
        <BrandField
          label={strings.stock}
          keyboardType="number-pad"
          value={String(stock)}
          onChangeText={(text) => change({ stock: Number(typedDigits(text)) })}
          containerStyle={[styles.field, styles.half]}
        />
      </View>
      <Choice
        label={strings.currency}
        options={keysOf(CURRENCIES).map((option) => [option, CURRENCIES[option]])}
        value={currency}
        onChange={(option) => change({ currency: option })}
      />
      {kind === 'physical' && (
        <Choice
          label={strings.condition}
          options={keysOf(CONDITIONS).map((option) => [option, strings[CONDITIONS[option]]])}
          value={condition}
          onChange={(option) => change({ condition: option })}
        />
      )}
    </>
  );
}

interface ChoiceProps<Option extends string> {
  label: string;
  /**
   * Pairs of the stored value and the text to show. The stored value is also the chip's key, so it
   * must be unique within the list.
   */
  options: readonly (readonly [Option, string])[];
  value: Option;
  onChange: (option: Option) => void;
}

/**
 * The type parameter ties the options, the value and the callback together, so a currency choice
 * cannot hand back a condition.
 */
function Choice<Option extends string>({ label, options, value, onChange }: ChoiceProps<Option>) {
  return (
    <FieldFrame label={label} style={styles.field}>
      <View style={ui.row}>
        {options.map(([option, text]) => (
          <Chip key={option} label={text} on={option === value} onPress={() => onChange(option)} />
        ))}
      </View>
    </FieldFrame>
  );
}

interface PriceProps {
  product: AiStoreProduct;
  onChange: (price: number) => void;
}

/**
 * Text that parsePrice cannot read counts as 0, the same value as no price.
 */
const priceOf = (text: string) => Number(parsePrice(text) ?? 0);

/** Keeps what was typed, such as "12,", for as long as it means the product's price. */
function PriceField({ product: { price }, onChange }: PriceProps) {
  const strings = usePack(zibboAiEditorStrings);
  const { priceUnclear } = usePack(priceStrings);
  // Fields gives this component the product's id as its key. Without it, a list row reused for
  // another product could carry over the text typed for the first.
  const [typed, setTyped] = useState('');
  // With a price of 12 and nothing typed yet, 0 differs from 12 and the field shows "12". After
  // typing "12," the parsed value equals the price, so the comma stays. If the price changes
  // elsewhere, the typed text no longer matches and the product's price wins. A price of 0 shows
  // as an empty field, not as "0", unless the seller typed that.
  const text = priceOf(typed) === price ? typed : String(price || '');
  return (
    <BrandField
      label={strings.price}
      keyboardType="decimal-pad"
      value={text}
      error={isUnclearPrice(text) ? priceUnclear : undefined}
      onChangeText={(next) => {
        // Both calls are needed: the typed text keeps a trailing separator on screen, and the
        // parsed number reaches the product. With onChange alone, "12," would jump back to "12".
        setTyped(next);
        onChange(priceOf(next));
      }}
      containerStyle={[styles.field, styles.half]}
    />
  );
}

function Picture({ product, editor }: Props) {
  const strings = usePack(zibboAiEditorStrings);
  const { needsPhoto } = usePack(zibboAiStrings);
  const { busy } = useStore(editor.state);
  const { id, kind, name, photoUrl, photoEnhanced, illustrationUrl } = product;
  // A physical product shows only its photo, even when an illustration exists. Other kinds prefer
  // the illustration and fall back to the photo.
  const url = kind === 'physical' ? photoUrl : (illustrationUrl ?? photoUrl);
  // The AI label goes before the enhanced one, so a picture that is both gets just the first. With
  // no picture there is no enhanced badge, even if the flag is still set.
  const badge = isAiImage(url) ? strings.aiLabel : url && photoEnhanced ? strings.enhanced : undefined;

  return (
    <View style={styles.picture}>
      {busy === id ? (
        <ActivityIndicator color={P.accent} aria-label={name} />
      ) : url ? (
        <UIImage standIn="picture" source={{ uri: url }} style={StyleSheet.absoluteFill} />
      ) : (
        <Text style={[ui.small, styles.missing]}>{kind === 'physical' ? needsPhoto : '✨'}</Text>
      )}
      {badge && busy !== id && <PictureBadge label={badge} />}
    </View>
  );
}

function PictureActions({ product, editor }: Props) {
  const strings = usePack(zibboAiEditorStrings);
  // Any picture work in the editor disables these buttons, also when it belongs to another
  // product, the logo or the cover.
  const { busy } = useStore(editor.state);
  const { id, kind, name, photoUrl, sourcePhotoUrl, illustrationUrl } = product;
  // Uploading is offered for every kind. The titles serve as React keys below, so the actions of
  // one card need different titles.
  const actions = [{ icon: '📷', title: strings.uploadOwn, run: () => editor.uploadProduct(id) }];
  // Drawing from nothing is offered only for digital products and services. A physical product
  // gets changes to an existing photo instead.
  if (kind !== 'physical') {
    const title = illustrationUrl ? strings.regenerate : strings.illustration;
    actions.push({ icon: '✨', title, run: () => editor.drawProduct(id, 'product') });
  } else if (sourcePhotoUrl ?? photoUrl) {
    // Both actions need a photo to start from. A physical product with neither a source photo nor
    // a current one gets the upload button alone.
    actions.push(
      { icon: '✨', title: strings.enhance, run: () => editor.drawProduct(id, 'enhance') },
      { icon: '✂', title: strings.cutout, run: () => editor.drawProduct(id, 'cutout') },
    );
  }
  return (
    <View style={ui.row}>
      {actions.map(({ icon, title, run }) => (
        <BrandButton
          key={title}
          small
          variant="secondary"
          title={`${icon} ${title}`}
          accessibilityLabel={`${name}: ${title}`}
          disabled={busy !== undefined}
          onPress={() => void run()}
        />
      ))}
    </View>
  );
}

/**
 * The picture box has a fixed size, so the card does not jump when a spinner, a placeholder or a
 * loaded picture takes turns in it.
 */
const styles = StyleSheet.create({
  card: { marginBottom: 14 },
  removed: { opacity: 0.5 },
  top: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  summary: { flex: 1, gap: 2 },
  name: { fontFamily: fonts.PoppinsSemiBold, fontSize: 15, lineHeight: 21, color: P.ink },
  price: { fontFamily: fonts.PoppinsMedium, fontSize: 14, lineHeight: 20, color: P.ink },
  picture: {
    width: 92,
    height: 92,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: P.surfaceAlt,
    overflow: 'hidden',
  },
  missing: { padding: 6, textAlign: 'center' },
  field: { marginTop: 0 },
  pair: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
});
