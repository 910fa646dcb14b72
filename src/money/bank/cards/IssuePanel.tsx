/*
 * Presents the digital card with a heading, a text, a few points and a button to activate it. It
 * holds no state and sends nothing: the request, the new card list and the message all belong to
 * whoever passes `busy` and `onIssue`.
 */
import { B } from '@/money/bank/kit/B';
import { BButton } from '@/money/bank/kit/BButton';
import { IconBubble } from '@/money/bank/kit/IconBubble';
import { Panel } from '@/money/bank/kit/Panel';
import { s } from '@/money/bank/kit/s';
import { type BankKey, useT } from '@/money/bank/kit/useT';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';

/**
 * Drawn in this order. The text key is also the React key of its row, so no two entries may share
 * one.
 */
const POINTS: { icon: IconName; text: BankKey }[] = [
  { icon: 'globe', text: 'bqCardPoint1' },
  { icon: 'hash', text: 'bqCardPoint2' },
  { icon: 'sliders', text: 'bqCardPoint3' },
];

/**
 * `busy` goes to the button's loading state and nothing else, so the texts stay in place while the
 * bank works.
 */
export function IssuePanel({ busy, onIssue }: { busy: boolean; onIssue: () => void }) {
  const t = useT();
  return (
    <Panel>
      <IconBubble name="credit-card" />
      <Text role="heading" style={[s.h2, styles.title]}>
        {t('bqCardDigitalTitle')}
      </Text>
      <Text style={s.p}>{t('bqCardDigitalText')}</Text>
      {POINTS.map(({ icon, text }) => (
        <View key={text} style={[s.row, styles.point]}>
          <Icon name={icon} size={16} color={B.ink} />
          <Text style={[s.small, s.grow]}>{t(text)}</Text>
        </View>
      ))}
      <BButton
        icon="credit-card"
        title={t('bqCardActivate')}
        loading={busy}
        onPress={onIssue}
        style={styles.button}
      />
    </Panel>
  );
}

const styles = StyleSheet.create({
  title: { marginTop: 12 },
  point: { marginTop: 10 },
  button: { marginTop: 16 },
});
