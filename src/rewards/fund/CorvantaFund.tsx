/*
 * Opens a bank transfer request when the page loads, shows the account to pay to, and lets the
 * member report the transfer. CorvantaFund owns the request: it keeps the first reply for as long
 * as the page is mounted and passes it to Details, which lists the rows from bankRows and sends
 * the report with the same request id. Opening and reporting both treat a refusal by the server
 * differently from an answer that never came, since in the second case the server may already have
 * acted.
 */
import { useEffect, useRef, useState } from 'react';

import { useRemoteText } from '@/config/appConfigStore';
import { isRefusal } from '@/core/http/readFailure';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Card } from '@/ui/Card';
import { copyWithToast } from '@/ui/copyWithToast';
import { Divider } from '@/ui/Divider';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { formStrings } from '@/ui/screen/formStrings';
import { LoadingState } from '@/ui/states/LoadingState';
import { Notice } from '@/ui/states/Notice';
import { AntonText } from '@/ui/text/AntonText';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { type BankRow, bankRows } from './bankRows';
import { type FundJoinReply, joinCorvantaFund, markFundSent } from './fundApi';
import { fundStrings } from './fundStrings';

function CopyButton({ name, value }: { name: string; value: string }) {
  const common = useStrings();
  const strings = usePack(fundStrings);
  // There is nothing to copy in an empty value, so a copyable row that the server left empty shows
  // its dash without a button.
  if (!value) return null;
  return (
    <BrandButton
      small
      variant="ghost"
      icon="copy"
      title={common.copy}
      accessibilityLabel={`${common.copy} ${name}`}
      onPress={() => copyWithToast(value, `${name} ${strings.fundCopiedSuffix}`)}
    />
  );
}

function DetailRow({ label, value, copyable }: BankRow) {
  return (
    <View style={styles.row}>
      <View style={styles.texts}>
        <Typography variant="eyebrow">{label}</Typography>
        <Typography selectable variant="mono">
          {value || '—'}
        </Typography>
      </View>
      {copyable && <CopyButton name={label} value={value} />}
    </View>
  );
}

/**
 * Shows the payment details of one request and reports its transfer. isSent lives only in this
 * component, so it starts as false whenever the page is opened anew, even if the transfer was
 * reported before.
 */
function Details({ reply: { requestId, bank } }: { reply: FundJoinReply }) {
  const strings = usePack(fundStrings);
  const { maybeSent } = usePack(formStrings);
  const [isSent, setIsSent] = useState(false);
  // After a refusal the member is asked to try again. After any other error the report may have
  // arrived, so the message says that instead of calling it failed.
  const report = useSubmit(
    async () => {
      // The report must be accepted before isSent is set. If it throws, the two lines below are
      // skipped and the button stays usable for another try.
      await markFundSent(requestId);
      setIsSent(true);
      toast.show(strings.fundThanks, toast.LONG);
    },
    (error) => toast.show(isRefusal(error) ? strings.fundErrRetry : maybeSent),
  );

  // The reference stands apart from the bank rows because bankRows does not include it. Rows are
  // keyed by label, so two rows of one account must not share a label. Once the report is accepted
  // the button changes its title and stays disabled, which prevents a second report from the same
  // view.
  return (
    <>
      <Typography>{strings.vcvqIntro}</Typography>
      <Typography variant="eyebrow" role="heading">
        {strings.fundReferenceLabel}
      </Typography>
      <View style={styles.reference}>
        <AntonText selectable size={26} style={styles.code}>
          {bank.reference}
        </AntonText>
        <CopyButton name={strings.fundReference} value={bank.reference} />
      </View>
      <Typography variant="caption">{strings.fundReferenceHint}</Typography>
      <Typography variant="eyebrow" role="heading">
        {strings.fundBankSection}
      </Typography>
      <Card style={styles.rows}>
        {bankRows(bank, strings).map((row, index) => (
          <View key={row.label} style={styles.rows}>
            {index > 0 && <Divider />}
            <DetailRow {...row} />
          </View>
        ))}
      </Card>
      {bank.intermediaryBic ? (
        <Typography variant="caption">{`${strings.fundIntermediaryHint} ${bank.intermediaryBic}`}</Typography>
      ) : null}
      <BrandButton
        title={isSent ? strings.fundCtaSent : strings.fundCtaSend}
        loading={report.busy}
        disabled={isSent}
        onPress={() => report.submit()}
      />
      <Typography center variant="caption">
        {strings.fundFooter}
      </Typography>
    </>
  );
}

/** Buys the token by bank transfer: the member pays from their own bank, and says so here. */
export function CorvantaFund() {
  const strings = usePack(fundStrings);
  const title = useRemoteText('fundPageTitle', 'BUY vCVQ PACK');
  // A load may run again at any time, and the bank details must stay those that the member is paying to.
  const joined = useRef<FundJoinReply>(null);
  const { status, data: reply } = useLoad(['fund'], async () => {
    try {
      // A later load finds the kept reply and sends nothing. An empty answer is null and is not
      // kept, so the next load asks again.
      return (joined.current ??= await joinCorvantaFund());
    } catch (error) {
      // It may have opened a request all the same, and a load that failed would go on to open others.
      if (!isRefusal(error)) return undefined;
      // A refusal is passed on as a failed load, which may be run again because the server turned
      // the request down.
      throw error;
    }
  });
  // Covers both ways to end without a reply: the refusal that was thrown, and the lost answer that
  // returned undefined.
  const hasFailed = status !== 'loading' && reply === undefined;
  // The toast depends on hasFailed, so it appears when a load ends in failure and not on each
  // render. A new load sets hasFailed back to false, and a second failure is told again.
  useEffect(() => {
    if (hasFailed) toast.show(strings.fundErrGenerate, toast.LONG);
  }, [hasFailed, strings]);

  return (
    <BrandScreen eyebrow={strings.fundIbanEyebrow} title={title} contentStyle={styles.page}>
      <View style={styles.top}>
        <Icon name="briefcase" size={26} color={P.onYellow} />
        <View style={styles.texts}>
          <Typography variant="heading" color="onYellow">
            {strings.fundCardTitle}
          </Typography>
          <Typography color="onYellow">{strings.vcvqSub}</Typography>
        </View>
      </View>
      {status === 'loading' ? (
        <LoadingState />
      ) : reply ? (
        <Details reply={reply} />
      ) : (
        <Notice tone="danger" message={strings.fundErrGenerateLong} />
      )}
    </BrandScreen>
  );
}

/**
 * The reference is set left to right so that its characters keep their order in a right-to-left
 * layout. Its box may wrap, which moves the copy button below a long reference.
 */
const styles = StyleSheet.create({
  page: { gap: 14 },
  top: { flexDirection: 'row', gap: 14, padding: 16, borderRadius: 16, backgroundColor: P.yellow },
  texts: { flex: 1, gap: 2 },
  reference: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 10,
    padding: 14,
    borderRadius: 16,
    backgroundColor: P.yellow,
  },
  code: { color: P.onYellow, letterSpacing: 1, writingDirection: 'ltr' },
  rows: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
});
