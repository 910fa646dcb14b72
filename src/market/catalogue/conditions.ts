import { readText } from '@/lib/read';

/** Sent and stored by its value, and shown by the main text of that name. */
export const CONDITIONS = [
  { value: 'New', name: 'conditionNew' },
  { value: 'Renewed', name: 'conditionRenewed' },
  { value: 'Used', name: 'conditionUsed' },
] as const;

type Names = (typeof CONDITIONS)[number]['name'];

export const conditionChoices = (strings: Record<Names, string>) =>
  CONDITIONS.map(({ value, name }) => ({ value, label: strings[name] }));

/** Sellers' phones used to store the words of their language. */
const STORED_WORDS: Record<string, readonly string[]> = {
  New: ['Nuovo', 'Nuevo', 'Neuf', 'Новый', 'नया', '全新', 'جديد'],
  Renewed: [
    'Ricondizionato',
    'Reacondicionado',
    'Reconditionné',
    'Восстановленный',
    'रीफ़र्बिश्ड',
    '翻新',
    'مجدَّد',
  ],
  Used: ['Usato', 'Usado', 'Occasion', 'Б/у', 'पुराना', '二手', 'مستعمل'],
};

export function readCondition(stored: unknown): string | undefined {
  const text = readText(stored);
  const known = CONDITIONS.find(({ value }) => text && STORED_WORDS[value]?.includes(text));
  return known?.value ?? text;
}
