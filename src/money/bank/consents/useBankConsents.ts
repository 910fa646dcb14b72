import { useLanguage } from '@/i18n/appLanguage';
import { useLoad } from '@/lib/useLoad';
import { Bank } from '@/money/bank/client/Bank';

/** The documents in force, and what the member has signed of them. */
export function useBankConsents() {
  const lang = useLanguage();
  return useLoad(['bank-consents', lang], () => Bank.consents('private', lang));
}
