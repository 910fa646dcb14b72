/*
 * The sheet in which the member sets up the payment filter. Every control edits a local draft, so
 * nothing reaches the list behind it before Apply. Submitting hands the draft to the owner and
 * closes the sheet; closing it any other way drops the draft. Once hidden, the sheet copies the
 * owner's filter into the draft again, which serves both ways out.
 */
import { xor } from 'es-toolkit';
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { DateButton } from '@/money/balance/statement/DateButton';
import { payHistoryStrings } from '@/money/wallet/history/payments/payHistoryStrings';
import { MemberPicker } from '@/money/wallet/send/MemberPicker';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Chip } from '@/ui/buttons/Chip';
import { pair } from '@/ui/buttons/pair';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, View } from '@/ui/primitives';

import { AmountRangeFields } from './AmountRangeFields';
import { ASSETS, BLANK_DRAFT, type FilterDraft, isUnreadable, KINDS } from './FilterDraft';

interface Props {
  isVisible: boolean;
  /**
   * The filter in force. Changes to it do not reach an open sheet, since the draft takes it only
   * at mount and after hiding.
   */
  filter: FilterDraft;
  onPressSubmit: (filter: FilterDraft) => void;
  /** Also runs after a submit. */
  onPressCancle: () => void;
}

export function Filters({ isVisible, filter, onPressSubmit, onPressCancle }: Props) {
  const common = useStrings();
  const strings = usePack(payHistoryStrings);
  const [draft, setDraft] = useState(filter);
  // Merges into the newest draft, so two changes in one batch both survive. A field passed as
  // `undefined` is cleared, which is how a second press on a chosen kind takes it back.
  const change = (changes: Partial<FilterDraft>) => setDraft((now) => ({ ...now, ...changes }));
  // After a submit this relies on the owner having stored the new filter by then. An owner that
  // ignored it would see the draft fall back to the old one.
  const resetChanges = () => setDraft(filter);

  // The draft is handed over before the sheet closes, so that the reset on hiding finds the
  // submitted filter and not the previous one.
  function submit() {
    onPressSubmit(draft);
    onPressCancle();
  }

  // Reset blanks the draft only, and the member still has to apply it. Apply is blocked while
  // either amount cannot be read, because such a text would otherwise count as an open end of the
  // range. `xor` makes an asset chip a toggle: BTC and ETH with ETH pressed leave BTC, and with
  // USDT pressed give all three.
  return (
    <Sheet
      visible={isVisible}
      onClose={onPressCancle}
      onHidden={resetChanges}
      title={strings.filters}
      contentStyle={styles.content}
      footer={
        <View style={pair.row}>
          <BrandButton
            variant="secondary"
            title={strings.reset}
            onPress={() => setDraft(BLANK_DRAFT)}
            style={pair.half}
          />
          <BrandButton
            title={common.apply}
            disabled={[draft.from, draft.to].some(isUnreadable)}
            onPress={submit}
            style={pair.half}
          />
        </View>
      }
    >
      <FieldFrame label={strings.kind} style={styles.frame}>
        <View style={styles.chips}>
          {KINDS.map((kind) => (
            <Chip
              key={kind}
              label={strings[kind]}
              selected={kind === draft.kind}
              onPress={() => change({ kind: kind === draft.kind ? undefined : kind })}
            />
          ))}
        </View>
      </FieldFrame>
      <FieldFrame label={strings.dates} style={styles.frame}>
        <View style={styles.dates}>
          <DateButton
            label={strings.from}
            date={draft.startDate}
            placeholder={strings.anyDate}
            onChange={(startDate) => change({ startDate })}
          />
          <DateButton
            label={strings.to}
            date={draft.endDate}
            placeholder={strings.anyDate}
            onChange={(endDate) => change({ endDate })}
          />
        </View>
      </FieldFrame>
      <MemberPicker label={strings.member} picked={draft.member} onPick={(member) => change({ member })} />
      <FieldFrame label={strings.assets} style={styles.frame}>
        <View style={styles.chips}>
          {ASSETS.map((asset) => (
            <Chip
              key={asset}
              label={asset}
              selected={draft.assets.includes(asset)}
              onPress={() => change({ assets: xor(draft.assets, [asset]) })}
            />
          ))}
        </View>
      </FieldFrame>
      <AmountRangeFields draft={draft} onChange={change} />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  content: { gap: 16 },
  frame: { marginTop: 0 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  dates: { flexDirection: 'row', gap: 8 },
});
