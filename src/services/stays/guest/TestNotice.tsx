import { usePack } from '@/i18n/usePack';
import { staysStrings } from '@/services/stays/staysStrings';
import { Notice } from '@/ui/states/Notice';

/** No money moves for a stay yet. */
export const TestNotice = () => (
  <Notice tone="accent" icon="flag" message={usePack(staysStrings).testNotice} />
);
