/*
 * Draws the campaign settings for both a new campaign and one that runs again. It keeps no draft
 * of its own: each change goes up through `onChange` as a whole new draft and comes back as a
 * prop. The header action and the button at the bottom share one `launch`, which either shows what
 * is wrong or starts the payment. How that payment runs is up to the screen that passes
 * `launching`.
 */
import dayjs from 'dayjs';

import type { campaignStrings } from '@/ads/campaigns/campaignStrings';
import { serverNow } from '@/core/http/serverClock';
import type { StringsOf } from '@/i18n/definePack';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { isUnclearPrice } from '@/lib/amount';
import { minuteClock } from '@/lib/minuteClock';
import { useStore } from '@/lib/useStore';
import type { Sending } from '@/lib/useSubmit';
import { priceStrings } from '@/market/product/priceStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Chip } from '@/ui/buttons/Chip';
import { BrandField } from '@/ui/inputs/BrandField';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandHeaderAction } from '@/ui/screen/BrandHeaderAction';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

import { DateField } from './DateField';
import type { SettingsDraft } from './settingsDraft';

interface Props {
  strings: StringsOf<typeof campaignStrings>;
  /**
   * Passed apart from `strings`, because one screen takes it from the app's general texts and the
   * other has a fixed word.
   */
  saveLabel: string;
  draft: SettingsDraft;
  onChange: (draft: SettingsDraft) => void;
  /** How a chosen date reads. */
  dateText: (date: Date) => string;
  launching: Sending & { pay: () => void };
}

/** The settings of a store campaign, whether it is new or run again. The server checks them. */
export function SettingsForm({ strings, saveLabel, draft, onChange, dateText, launching }: Props) {
  // A draft may have no `keyword` yet. The empty default keeps the text field controlled from the
  // first render.
  const { keyword = '', keywords } = draft;
  const { priceUnclear } = usePack(priceStrings);
  // A campaign that runs again still has the day on which it ended, and a form may stand open for days.
  const hasPassed = useStore(
    minuteClock,
    (now) => draft.endDate !== undefined && dayjs(draft.endDate).isBefore(serverNow(now), 'day'),
  );
  // Each call starts from the draft of this render, so of two calls in one handler the second
  // would undo the first. That is why the add button sets `keywords` and clears `keyword` in a
  // single call.
  const change = (fields: Partial<SettingsDraft>) => onChange({ ...draft, ...fields });
  // Judged on the text as typed, so the message stands under the field while the seller is still
  // writing, as with "1.200".
  const budgetError = isUnclearPrice(draft.budget) ? priceUnclear : undefined;
  // Its first day would be paid for, and it would be over at once.
  const endError = hasPassed ? strings.endPassed : undefined;
  // When both are wrong, the budget is named first. The end date is compared by day with the
  // server's time: if today is the 10th, the 9th is refused and the 10th is not. Without an end
  // date there is nothing to pass.
  const error = budgetError ?? endError;
  // An error stops the launch before `pay`, so no payment is started. The toast is needed besides
  // the message at the field, which may be scrolled out of view.
  const launch = () => (error ? toast.show(error, toast.LONG) : launching.pay());

  // The keyword being typed is part of the draft too, so it reaches the parent without being
  // added. The chips use their index as key because the same word can be in the list twice.
  // Removing goes by the word itself: taking "cup" out of ["cup", "mug", "cup"] leaves ["mug"].
  return (
    <BrandScreen
      title={strings.campaignSettings}
      sending={launching}
      right={<BrandHeaderAction title={saveLabel} onPress={launch} />}
      contentStyle={styles.content}
    >
      <Typography color="mute">{strings.Durationbudget}</Typography>
      <BrandField
        label={strings.Nameofcampaign}
        placeholder={strings.namePlaceholder}
        value={draft.name}
        onChangeText={(name) => change({ name })}
      />
      <BrandField
        label={strings.Dailybudget}
        placeholder="$"
        error={budgetError}
        value={draft.budget}
        onChangeText={(budget) => change({ budget })}
        containerStyle={styles.budget}
      />
      <DateField
        dateText={dateText}
        label={strings.Startdate}
        placeholder={strings.selectDate}
        value={draft.startDate}
        onChange={(startDate) => change({ startDate })}
      />
      <DateField
        dateText={dateText}
        label={strings.Enddate}
        placeholder={strings.noExpiry}
        value={draft.endDate}
        error={endError}
        onChange={(endDate) => change({ endDate })}
      />
      <View style={styles.row}>
        <BrandField
          label={strings.ChooseKeyword}
          value={keyword}
          onChangeText={(typed) => change({ keyword: typed })}
          containerStyle={styles.grow}
        />
        <BrandButton
          small
          variant="ghost"
          title={strings.add}
          onPress={() => change({ keywords: [...keywords, keyword], keyword: '' })}
        />
      </View>
      <View style={styles.row}>
        <Typography role="heading" variant="strong" style={styles.grow}>
          {strings.keywordswuggestion}
        </Typography>
        <Typography variant="caption">{strings.Addall}</Typography>
      </View>
      <View style={styles.chips}>
        {keywords.map((word, index) => (
          <Chip
            key={index}
            label={word}
            trailingIcon="x"
            accessibilityLabel={fill(strings.removeKeyword, { keyword: word })}
            onPress={() => change({ keywords: keywords.filter((other) => other !== word) })}
          />
        ))}
      </View>
      <BrandButton title={strings.LaunchCampaign} loading={launching.busy} onPress={launch} />
    </BrandScreen>
  );
}

/**
 * `row` aligns its children at the bottom, so the small button ends level with the keyword field
 * beside it, while `grow` gives that field the rest of the width.
 */
const styles = StyleSheet.create({
  content: { gap: 16 },
  budget: { width: '50%' },
  row: { flexDirection: 'row', alignItems: 'flex-end', gap: 10 },
  grow: { flex: 1 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
