import { useState } from 'react';

import { Chip } from '@/ai/kit/Chip';
import { ui } from '@/ai/kit/ui';
import type { AiStoreProduct } from '@/ai/shop/client/AiStoreDraft';
import { isAiImage, isPublished } from '@/ai/shop/store/storeRules';
import { zibboAiEditorStrings } from '@/ai/shop/zibboAiEditorStrings';
import { zibboAiStrings } from '@/ai/shop/zibboAiStrings';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { isUnclearPrice, parsePrice, typedDigits } from '@/lib/amount';
import { useStore } from '@/lib/useStore';
import { priceStrings } from '@/market/product/priceStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { BrandField } from '@/ui/inputs/BrandField';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import type { DraftEditor } from './createDraftEditor';
import { PictureBadge } from './ImageSlot';

const KINDS = { physical: 'kindPhysical', digital: 'kindDigital', service: 'kindService' } as const;
const CURRENCIES = { EURO: 'EUR', USD: 'USD' } as const;
const CONDITIONS = { New: 'condNew', Renewed: 'condRenewed', Used: 'condUsed' } as const;

const keysOf = <Key extends string>(table: Record<Key, unknown>) => Object.keys(table) as Key[];

interface Props {
  product: AiStoreProduct;
  editor: DraftEditor;
}

export function ProductCard({ product, editor }: Props) {
  const strings = usePack(zibboAiEditorStrings);
  const mainStrings = useStrings();
  const common = usePack(zibboAiStrings);
  const { id, kind, name, description, stock, currency, condition, variants, removed } = product;
  const isOnItsWay = useStore(editor.state).publishing === id && !isPublished(product);
  const isLocked = isPublished(product) || removed || isOnItsWay;
  const change = (fields: Partial<AiStoreProduct>) => editor.editProduct(id, fields);

  return (
    <View role="group" aria-label={name} style={[ui.card, styles.card, removed && styles.removed]}>
      <View style={styles.top}>
        <Picture product={product} editor={editor} />
        <View style={[ui.row, styles.kinds]}>
          {keysOf(KINDS).map((option) => (
            <Chip
              key={option}
              label={strings[KINDS[option]]}
              on={option === kind}
              disabled={isLocked && option !== kind}
              onPress={() => !isLocked && change({ kind: option })}
            />
          ))}
          {isPublished(product) && (
            <View style={ui.counter}>
              <Icon name="check" size={12} />
              <Text style={ui.counterText}>{common.stPublished}</Text>
            </View>
          )}
        </View>
      </View>
      <BrandField
        label={strings.name}
        maxLength={120}
        readOnly={isLocked}
        value={name}
        onChangeText={(text) => change({ name: text })}
        containerStyle={styles.field}
      />
      <BrandField
        multiline
        label={strings.description}
        readOnly={isLocked}
        value={description}
        onChangeText={(text) => change({ description: text })}
        containerStyle={styles.field}
      />
      <View style={styles.pair}>
        <PriceField key={id} product={product} readOnly={isLocked} onChange={(price) => change({ price })} />
        <BrandField
          label={strings.stock}
          keyboardType="number-pad"
          readOnly={isLocked}
          value={String(stock)}
          onChangeText={(text) => change({ stock: Number(typedDigits(text)) })}
          containerStyle={[styles.field, styles.half]}
        />
      </View>
      <Choice
        label={strings.currency}
        options={keysOf(CURRENCIES).map((option) => [option, CURRENCIES[option]])}
        value={currency}
        isLocked={isLocked}
        onChange={(option) => change({ currency: option })}
      />
      {kind === 'physical' && (
        <Choice
          label={strings.condition}
          options={keysOf(CONDITIONS).map((option) => [option, strings[CONDITIONS[option]]])}
          value={condition}
          isLocked={isLocked}
          onChange={(option) => change({ condition: option })}
        />
      )}
      {variants.length > 0 && (
        <Text style={ui.small}>
          {`${strings.options}: ${variants
            .map((variant) => `${variant.name} (${variant.values.join(', ')})`)
            .join(' · ')}`}
        </Text>
      )}
      {!isLocked && <PictureActions product={product} editor={editor} />}
      {!isPublished(product) && !isOnItsWay && (
        <TextButton
          underlined
          title={removed ? `↺ ${strings.restore}` : `✕ ${mainStrings.remove}`}
          onPress={() => change({ removed: !removed })}
        />
      )}
    </View>
  );
}

interface ChoiceProps<Option extends string> {
  label: string;
  options: readonly (readonly [Option, string])[];
  value: Option;
  isLocked: boolean;
  onChange: (option: Option) => void;
}

function Choice<Option extends string>({ label, options, value, isLocked, onChange }: ChoiceProps<Option>) {
  return (
    <FieldFrame label={label} style={styles.field}>
      <View style={ui.row}>
        {options.map(([option, text]) => (
          <Chip
            key={option}
            label={text}
            on={option === value}
            disabled={isLocked && option !== value}
            onPress={() => !isLocked && onChange(option)}
          />
        ))}
      </View>
    </FieldFrame>
  );
}

interface PriceProps {
  product: AiStoreProduct;
  readOnly: boolean;
  onChange: (price: number) => void;
}

const priceOf = (text: string) => Number(parsePrice(text) ?? 0);

/** Keeps what was typed, such as "12,", for as long as it means the product's price. */
function PriceField({ product: { price }, readOnly, onChange }: PriceProps) {
  const strings = usePack(zibboAiEditorStrings);
  const { priceUnclear } = usePack(priceStrings);
  const [typed, setTyped] = useState('');
  const text = priceOf(typed) === price ? typed : String(price || '');
  return (
    <BrandField
      label={strings.price}
      keyboardType="decimal-pad"
      readOnly={readOnly}
      value={text}
      error={isUnclearPrice(text) ? priceUnclear : undefined}
      onChangeText={(next) => {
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
  const url = kind === 'physical' ? photoUrl : (illustrationUrl ?? photoUrl);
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
  const isBusy = useStore(editor.state).busy !== undefined;
  const { id, kind, name, photoUrl, sourcePhotoUrl, illustrationUrl } = product;
  const actions = [{ icon: '📷', title: strings.uploadOwn, run: () => editor.uploadProduct(id) }];
  if (kind !== 'physical') {
    const title = illustrationUrl ? strings.regenerate : strings.illustration;
    actions.push({ icon: '✨', title, run: () => editor.drawProduct(id, 'product') });
  } else if (sourcePhotoUrl ?? photoUrl) {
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
          disabled={isBusy}
          onPress={() => void run()}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { marginBottom: 14 },
  removed: { opacity: 0.5 },
  top: { flexDirection: 'row', gap: 12 },
  kinds: { flex: 1, alignContent: 'flex-start' },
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
