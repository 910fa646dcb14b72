/*
 * Lets an author choose between everyone, subscribers and a one-time price for a post. It serves
 * two cases: without a postId the choice is checked here and handed to onPick, and with one it is
 * first saved to the post. What the form shows is layered from defaults, the lock currently held
 * and the author's own picks, with the later layer winning. Saving goes through useSubmit, whose
 * error and busy state feed the notice and the button.
 */
import { isEmptyObject } from 'es-toolkit';
import { useState } from 'react';

import { requireRecord } from '@/core/http/requireRecord';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { fetchPost } from '@/social/post/fetchPost';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandField } from '@/ui/inputs/BrandField';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { Sheet } from '@/ui/overlays/Sheet';
import { useOpeningKey } from '@/ui/overlays/useOpeningKey';
import { View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { FansFailure } from './Fans';
import type { FansAccessChoice } from './FansAccessChoice';
import { typedEuros, validPostPrice } from './fansAmounts';
import { FansErrorNotice } from './FansErrorNotice';
import { fansStrings } from './fansStrings';
import { fansStyles } from './fansStyles';
import { lockPost, readChoice } from './postLocks';
import { useFansSettings } from './useFansSettings';

/**
 * Fills the price field when the lock carries no price, for example after a switch from
 * subscribers to pay-per-view.
 */
const FIRST_PRICE_EUR = 4.99;
/**
 * The null value stands for everyone, matching the null that onPick and lockPost receive for a
 * post without a paywall.
 */
const CHOICES = [
  { value: null, title: 'faAccessAll', hint: 'faAccessAllSub' },
  { value: 'subscribers', title: 'faAccessSubs', hint: 'faAccessSubsSub' },
  { value: 'ppv', title: 'faAccessPpv', hint: 'faAccessPpvSub' },
] as const;

interface Props {
  visible: boolean;
  /**
   * The choice to start from. It counts until the post itself has been fetched.
   */
  lock?: Partial<FansAccessChoice> | null;
  onClose: () => void;
  /** The post to save the choice for. The server then judges the price. */
  postId?: string;
  onPick: (choice: FansAccessChoice | null) => void;
}

interface Choice {
  access: FansAccessChoice['access'] | null;
  price: string;
}

/** Chooses who can see a post. */
export function AccessSheet(props: Props) {
  // A changed key remounts the form, which drops the picks made before.
  return <AccessForm key={useOpeningKey(props.visible)} {...props} />;
}

function AccessForm({ visible, lock, postId, onPick, onClose }: Props) {
  const common = useStrings();
  const strings = usePack(fansStrings);
  const settings = useFansSettings(visible);
  // Another phone may have locked it since the page loaded. What they pick stands, also when this comes late.
  const newest = useLoad(visible && postId ? ['post access', postId] : null, () => fetchPost(postId ?? ''));
  // Once the post is fetched its lock wins, even if it has none: the prop may say "ppv" while the
  // newest post is open to everyone.
  const held = newest.data ? newest.data.fanLock : lock;
  // Holds just the fields the author touched, so a late answer can still fill the others. With a
  // held "ppv" lock at 3 and "5" typed, access stays "ppv" from the lock and price becomes "5".
  // Picking everyone stores access as null, which still overrides, unlike a missing field.
  const [picked, setPicked] = useState<Partial<Choice>>({});
  const { access, price }: Choice = {
    access: held?.access ?? null,
    price: String(held?.priceEur ?? FIRST_PRICE_EUR),
    ...picked,
  };

  const save = useSubmit(
    async () => {
      let priceEur: number | undefined;
      // For an existing post the text is merely parsed, as the server judges the price. For a new
      // one it is checked against the settings, and undefined marks a price that was not accepted.
      if (access === 'ppv') priceEur = postId ? typedEuros(price) : validPostPrice(price, settings);

      // Null access stays null as the whole choice. For subscribers priceEur was never set, so it
      // is sent as null.
      let choice: FansAccessChoice | null = access && { access, priceEur: priceEur ?? null };
      // Saving what the page showed would open it to everybody.
      if (postId && isEmptyObject(picked))
        choice = readChoice(requireRecord(await fetchPost(postId)).fanLock) ?? null;
      // Both the save and the price check come before onPick, so a failure in either throws and
      // the caller never hears of a choice that did not hold.
      if (postId) await lockPost(postId, choice, held);
      else if (access === 'ppv' && priceEur === undefined) throw new FansFailure('FANS_PRICE_RANGE');
      // They may close the sheet before the answer, and the choice still holds.
      onPick(choice);
    },
    { what: ['post access', postId], onDone: onClose },
  );

  return (
    <Sheet
      visible={visible}
      title={strings.faAccessTitle}
      sending={save}
      onClose={onClose}
      contentStyle={fansStyles.stack}
    >
      {CHOICES.map(({ value, title, hint }) => (
        <Checkbox
          key={title}
          radio
          label={strings[title]}
          checked={access === value}
          onChange={() => setPicked((now) => ({ ...now, access: value }))}
        >
          <View style={fansStyles.fill}>
            <Typography variant="strong">{strings[title]}</Typography>
            <Typography variant="caption">{strings[hint]}</Typography>
          </View>
        </Checkbox>
      ))}
      {access === 'ppv' && (
        <BrandField
          label={fill(strings.faPriceRange, { min: settings.ppvMin, max: settings.ppvMax })}
          keyboardType="decimal-pad"
          value={price}
          onChangeText={(text) => setPicked((now) => ({ ...now, price: text }))}
          containerStyle={fansStyles.field}
        />
      )}
      <Typography variant="caption">{strings.faAccessNote}</Typography>
      <FansErrorNotice error={save.error} />
      <BrandButton
        title={save.busy ? strings.faSaving : common.save}
        loading={save.busy}
        onPress={save.submit}
      />
    </Sheet>
  );
}
