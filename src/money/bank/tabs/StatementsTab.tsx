/*
 * Offers a proof row and one CSV statement for each month. A tap fetches the text from the bank
 * and passes it to the phone's share sheet.
 */
import { phoneMonth } from '@/core/format/phoneDates';
import { useSubmit } from '@/lib/useSubmit';
import { ActionLine } from '@/money/bank/account/ActionLine';
import { ProofRow } from '@/money/bank/account/ProofRow';
import { toastError } from '@/money/bank/account/toastError';
import { Bank } from '@/money/bank/client/Bank';
import { Panel } from '@/money/bank/kit/Panel';
import { watchScreen } from '@/navigation/watchScreen';
import { share } from '@/platform/share';

import { TabPage } from './TabPage';

/**
 * The month string is both the React key and what the bank is asked for, so it must not repeat in
 * the list.
 */
export const StatementsTab = ({ months }: { months: readonly string[] }) => (
  <TabPage>
    <Panel flush>
      <ProofRow />
      {months.map((month) => (
        <MonthRow key={month} month={month} />
      ))}
    </Panel>
  </TabPage>
);

/** "marzo 2025" becomes "Marzo 2025". */
const capitalised = (text: string) => text.replace(/(^|\s)\S/g, (letter) => letter.toUpperCase());

function MonthRow({ month }: { month: string }) {
  // Each row has its own submission, so one month can be busy while the others stay ready. A
  // failed download ends in `toastError`.
  const { submit, busy } = useSubmit(async () => {
    // Taken before the request, so that a member who leaves while it runs does not get a share
    // sheet over another screen.
    const isStillHere = watchScreen();
    const message = await Bank.statementCsv(month);
    if (!isStillHere()) return;
    // A failure can't be told from a sheet that the member closed.
    await share.text({ message, title: `CorvantaPay ${month}` }).catch(() => undefined);
  }, toastError);

  return (
    <ActionLine
      icon="file-text"
      title={capitalised(phoneMonth(month))}
      action="CSV"
      busy={busy}
      onPress={submit}
    />
  );
}
