/*
 * The notice that `takeOff` in ownDeletion shows as a toast when an account was deleted, in each
 * language below.
 */
import { definePack } from '@/i18n/definePack';

export const deletionStrings = definePack({
  en: { accountDeleted: 'Account Deleted' },
  it: { accountDeleted: 'Account eliminato' },
  es: { accountDeleted: 'Cuenta eliminada' },
  fr: { accountDeleted: 'Compte supprimé' },
  ru: { accountDeleted: 'Аккаунт удалён' },
  hi: { accountDeleted: 'खाता हटा दिया गया' },
  cn: { accountDeleted: '账号已删除' },
  ar: { accountDeleted: 'تم حذف الحساب' },
});
