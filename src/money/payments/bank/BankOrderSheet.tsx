/*
 * Shows an order in a sheet that is open for as long as `result` is set. The content is drawn from
 * what `useLastPresent` keeps, not from `result` itself, so that it need not vanish the moment
 * `result` turns null.
 */
import { usePack } from '@/i18n/usePack';
import { useLastPresent } from '@/lib/useLastPresent';

import type { BankOrderResult } from './BankOrder';
import { BankOrderView } from './BankOrderView';
import { BankSheet } from './BankSheet';
import { bankStrings } from './bankStrings';

interface Props {
  result: BankOrderResult | null;
  onClose: () => void;
  /** Runs after `onClose`. Without it there is no link to the list. */
  onOpenList?: () => void;
}

export function BankOrderSheet({ result, onClose, onOpenList }: Props) {
  const s = usePack(bankStrings);
  const shown = useLastPresent(result);

  // The sheet has to be told to close before the list opens, so that it does not stay up over it.
  function leaveForList() {
    onClose();
    onOpenList?.();
  }

  return (
    <BankSheet visible={result !== null} label={s.btoEyebrow} onClose={onClose}>
      {shown && <BankOrderView result={shown} onDone={onClose} onOpenList={onOpenList && leaveForList} />}
    </BankSheet>
  );
}
