/*
 * Holds the tables that drive the bar and its sheets: what is shown, in which order, and where a
 * press leads. BAR_ITEMS feeds the bar, SHEETS feeds the sheet view, and litItem turns the current
 * tab and sheet into the item to highlight.
 */
import type { BankKey } from '@/money/bank/kit/useT';
import type { IconName } from '@/ui/icons/Icon';

export type DashboardTab =
  | 'overview'
  | 'transfer'
  | 'transactions'
  | 'statements'
  | 'beneficiaries'
  | 'cards'
  | 'loans';

export type BarSheet = 'ops' | 'more';
export type BarItem = 'home' | 'cards' | 'invest' | BarSheet;
export type BarAction = 'share' | 'proof' | 'deposit' | 'exit';

/**
 * The array order is the order on screen. An entry with a tab switches the page, and one without
 * it opens the sheet of the same name.
 */
export const BAR_ITEMS: { item: BarItem; label: BankKey; icon: IconName; tab?: DashboardTab }[] = [
  { item: 'home', label: 'bnavHome', icon: 'home', tab: 'overview' },
  { item: 'ops', label: 'bnavOps', icon: 'repeat' },
  { item: 'cards', label: 'bnavCards', icon: 'credit-card', tab: 'cards' },
  { item: 'invest', label: 'bnavInvest', icon: 'trending-up', tab: 'loans' },
  { item: 'more', label: 'bnavMore', icon: 'menu' },
];

interface SheetItem {
  label: BankKey;
  icon: IconName;
  /**
   * Also used as the React key, so a target may appear only once within a sheet.
   */
  opens: DashboardTab | BarAction;
}

export const SHEETS: Record<BarSheet, { title: BankKey; items: SheetItem[] }> = {
  ops: {
    title: 'bnavOps',
    items: [
      { opens: 'transfer', label: 'bnavTransfer', icon: 'arrow-up-right' },
      { opens: 'transactions', label: 'bnavActivity', icon: 'list' },
      { opens: 'statements', label: 'bnavStatements', icon: 'file-text' },
      { opens: 'deposit', label: 'bnavAddMoney', icon: 'plus' },
    ],
  },
  more: {
    title: 'bnavMore',
    items: [
      { opens: 'beneficiaries', label: 'bnavPayees', icon: 'users' },
      { opens: 'share', label: 'bnavShare', icon: 'share' },
      { opens: 'proof', label: 'bnavProof', icon: 'shield' },
      { opens: 'exit', label: 'bnavExit', icon: 'log-out' },
    ],
  },
};

/**
 * Tabs reached through a sheet have no item of their own, so they light the one named here. As a
 * full Record, it stops compiling when a new tab is added without an entry.
 */
const LIT_BY: Record<DashboardTab, BarItem> = {
  overview: 'home',
  cards: 'cards',
  loans: 'invest',
  transfer: 'ops',
  transactions: 'ops',
  beneficiaries: 'more',
  // It is opened from the operations all the same.
  statements: 'more',
};

/** An open sheet lights its own item, whatever the tab. */
export const litItem = (tab: DashboardTab, sheet: BarSheet | undefined): BarItem => sheet ?? LIT_BY[tab];
