/*
 * Lets a seller type a discount, choose whether it holds for the whole event or one special day,
 * see the resulting prices and send the entry. The typed discount and the chosen scope belong to
 * the parent and come back as props after each change, so closing the form does not lose them. The
 * range is checked here before anything is sent; a failure of the request is turned into a text
 * under the same field. After a success the form closes first and then has the list read again.
 */
import { useState } from 'react';

import { bfErrorKey, useBlackFridayStrings } from '@/config/season/seasonTexts';
import { isOvertaken, isRefusal, readFailure } from '@/core/http/readFailure';
import { serverNow } from '@/core/http/serverClock';
import { useLanguage } from '@/i18n/appLanguage';
import { typedDigits } from '@/lib/amount';
import { useSubmit } from '@/lib/useSubmit';
import { BlackFridayApi } from '@/market/home/sale/BlackFridayApi';
import type { SellerSaleProduct } from '@/market/home/sale/SaleEntry';
import type { SaleEvent } from '@/market/home/sale/SaleEvent';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { StyleSheet, View } from '@/ui/primitives';
import { Form } from '@/ui/screen/Form';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

import { bfPrices, isAllowed, salePriceOf } from './saleRules';

const WHOLE_EVENT = 'event';
/**
 * Special days that have a translated label; the first of each pair is the key the event uses, the
 * second the name of the text.
 */
const DAY_KEYS = new Map([
  ['blackfriday', 'scopeBlackfriday'],
  ['cybermonday', 'scopeCybermonday'],
] as const);

interface Props {
  product: SellerSaleProduct;
  /** What customers pay without the discount: one price, or the lowest and the highest. */
  references: readonly number[];
  event: SaleEvent;
  /**
   * Differs between a first entry and a change to a current one, which the parent decides.
   */
  saveLabel: string;
  /** Typed before it was closed. */
  discount: string;
  onDiscount: (discount: string) => void;
  /**
   * Either "event" or the key of one special day; it is sent as it stands.
   */
  scope: string;
  onScope: (scope: string) => void;
  onClose: () => void;
  /**
   * Also called after a failure that leaves the outcome open, so it must not assume that the entry
   * was saved.
   */
  onSaved: () => unknown;
}

/** Sets a product's discount and when it holds. */
export function EntryEditor({ product, references, event, saveLabel, discount, scope, ...tell }: Props) {
  const text = useBlackFridayStrings();
  const language = useLanguage();
  // Fixed at opening, so the choice of days does not change while the form is in use.
  const [openedAt] = useState(() => new Date(serverNow()).toISOString());
  const [isOutOfRange, setOutOfRange] = useState(false);
  // An empty field counts as 0, which a minimum of 10 rules out. With references of 50 and 60,
  // typing 20 previews 40 and 48.
  const percent = Number(discount);
  const isValid = isAllowed(percent, event);
  // A day that had begun when the form opened is not offered. When no day is left the whole event
  // is the one option, and the choice is not drawn.
  const scopes = [
    { value: WHOLE_EVENT, label: text('scopeEvent') },
    ...event.specialDays
      .filter(({ startsAt }) => startsAt > openedAt)
      .map(({ key }) => {
        // A key without a label of its own is shown as it is, so a new kind of day can still be
        // chosen.
        const known = [...DAY_KEYS].find(([day]) => day === key)?.[1];
        return { value: key, label: known ? text(known) : key };
      }),
  ];

  const sending = useSubmit(
    async () => {
      // Set on each try, so a valid value also clears an earlier message. An invalid one ends the
      // submit here without a request.
      setOutOfRange(!isValid);
      if (!isValid) return;
      await BlackFridayApi.enroll(product.id, percent, scope);
      toast.show(text('saved'));
      // Closing comes before the reload, so the seller does not look at the form while the list is
      // read; the submit still waits for that reload to end.
      tell.onClose();
      await tell.onSaved();
    },
    (failure) => {
      // The list asks again, and takes this form away with what stands below the field.
      if (isOvertaken(failure)) toast.show(text(bfErrorKey(readFailure(failure).code)), toast.LONG);
      // It may be entered all the same.
      if (!isRefusal(failure)) void tell.onSaved();
    },
  );
  const { submit, busy, error } = sending;
  const refusal = error ? text(bfErrorKey(readFailure(error).code)) : undefined;
  // The range message goes before a refusal, since an earlier failure may still be held when a new
  // value fails the check.
  const problem = isOutOfRange ? text('err_BF_DISCOUNT_RANGE') : refusal;

  return (
    <Form sending={sending} title={product.name}>
      <View style={styles.editor}>
        <BrandField
          label={text('discountLabel')}
          hint={text('discountHint', { min: event.minDiscountPct, max: event.maxDiscountPct })}
          error={problem}
          keyboardType="number-pad"
          selectTextOnFocus
          editable={!busy}
          value={discount}
          onChangeText={(typed) => {
            // The range message goes at the first change and returns at the next submit at the
            // earliest. Keeping two characters holds the percentage at 99 or below.
            setOutOfRange(false);
            tell.onDiscount(typedDigits(typed).slice(0, 2));
          }}
        />
        {scopes.length > 1 && (
          <FieldFrame label={text('scopeLabel')}>
            <BrandSegmented
              scroll
              options={scopes}
              value={scope}
              onChange={(chosen) => busy || tell.onScope(chosen)}
            />
          </FieldFrame>
        )}
        {isValid && (
          <Typography>
            {text('preview', {
              ref: bfPrices(references, product.currency, language),
              sale: bfPrices(
                references.map((price) => salePriceOf(price, percent)),
                product.currency,
                language,
              ),
            })}
          </Typography>
        )}
        <View style={styles.buttons}>
          <BrandButton small variant="ghost" title={text('cancel')} disabled={busy} onPress={tell.onClose} />
          <BrandButton small title={saveLabel} loading={busy} onPress={submit} />
        </View>
      </View>
    </Form>
  );
}

const styles = StyleSheet.create({
  editor: { gap: 10 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
});
