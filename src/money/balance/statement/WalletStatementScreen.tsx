/*
 * Lays out the statement page: period, format and direction are chosen at the top, a summary tells
 * what they select, and the footer button makes the document. The screen keeps no state of its
 * own. Each control passes a partial change to `choose` from `useStatement`, and the new choices
 * come back with a new summary. The same `generation` object drives the button and is given to the
 * screen frame as its sending state.
 */
import { usePack } from '@/i18n/usePack';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { SectionTitle } from '@/ui/checkout/SectionTitle';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Notice } from '@/ui/states/Notice';

import { DateButton } from './DateButton';
import { statementStrings } from './statementStrings';
import { useStatement } from './useStatement';

export function WalletStatementScreen() {
  const s = usePack(statementStrings);
  const { choices, choose, loading, summary, generation } = useStatement();

  // The values must match `PeriodName`, since `resolvePeriod` looks its rule up by them. `as
  // const` keeps them as literal types, so a mistyped one fails to compile.
  const periods = [
    { value: 'month', label: s.thisMonth },
    { value: 'lastMonth', label: s.lastMonth },
    { value: 'year', label: String(choices.now.getFullYear()) },
    { value: 'all', label: s.allTime },
    { value: 'custom', label: s.custom },
  ] as const;
  const formats = [
    { value: 'pdf', label: 'PDF' },
    { value: 'excel', label: s.excel },
  ] as const;
  // `in` and `out` are compared directly with a move's direction, and `all` skips that comparison.
  const directions = [
    { value: 'all', label: s.all },
    { value: 'in', label: s.moneyIn },
    { value: 'out', label: s.moneyOut },
  ] as const;

  return (
    <BrandScreen
      title={s.title}
      sending={generation}
      contentStyle={styles.content}
      footer={
        <BrandButton
          title={s.generate}
          icon="download"
          disabled={loading}
          loading={generation.busy}
          onPress={generation.submit}
        />
      }
    >
      <SectionTitle title={s.period} />
      <BrandSegmented options={periods} value={choices.period} onChange={(period) => choose({ period })} />
      {choices.period === 'custom' && (
        <View style={styles.dates}>
          <DateButton label={s.from} date={choices.from} onChange={(from) => choose({ from })} />
          <DateButton label={s.to} date={choices.to} onChange={(to) => choose({ to })} />
        </View>
      )}
      <SectionTitle title={s.format} />
      <BrandSegmented options={formats} value={choices.format} onChange={(format) => choose({ format })} />
      <SectionTitle title={s.transactionType} />
      <BrandSegmented
        options={directions}
        value={choices.direction}
        onChange={(direction) => choose({ direction })}
      />
      <View style={styles.summary}>
        {loading ? <ActivityIndicator /> : <Notice tone="neutral" icon="file-text" message={summary} />}
      </View>
    </BrandScreen>
  );
}

const styles = StyleSheet.create({
  content: { paddingTop: 0 },
  dates: { flexDirection: 'row', gap: 12, marginTop: 12 },
  summary: { marginTop: 28 },
});
