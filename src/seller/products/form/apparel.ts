import { range } from 'es-toolkit';

export type ApparelKind = 'pants' | 'shoes' | 'accessories' | 'clothing';

// In English, Italian and some Spanish, and in this order: the first that matches wins, inside other words too.
const RULES: [ApparelKind, RegExp][] = [
  ['pants', /pantal|pants|trouser|jean|chino|short|leggings/],
  ['shoes', /shoe|scarp|sneaker|zapat|boot|stivale|sandal|calzatur/],
  [
    'accessories',
    /accessor|\bbag\b|borsa|hat|cappell|belt|cintur|scarf|sciarp|glove|guant|jewel|gioiell|watch|orolog/,
  ],
  [
    'clothing',
    /fashion|cloth|moda|abbigl|shirt|magli|dress|abito|vestit|jacket|giacc|coat|cappott|sweater|maglion|hoodie|felpa|top\b|skirt|gonna/,
  ],
];

/** What kind of clothes a category sells, if any. */
export function apparelKind(categoryName: string | null | undefined): ApparelKind | undefined {
  const name = categoryName?.toLowerCase() ?? '';
  return RULES.find(([, rule]) => rule.test(name))?.[0];
}

const ONE_SIZE = 'One size';

const SIZES: Record<ApparelKind, string[]> = {
  clothing: ['XS', 'S', 'M', 'L', 'XL', 'XXL', 'XXXL', '4XL', '5XL', '6XL', '7XL', '8XL', ONE_SIZE],
  pants: [
    ...range(38, 61, 2).map((size) => `IT ${size}`),
    ...[28, 30, 31, 32, 33, 34, 36, 38, 40].map((waist) => `W${waist}`),
  ],
  shoes: range(35, 48).map(String),
  accessories: [ONE_SIZE, 'S', 'M', 'L'],
};

export const sizeSetFor = (kind: ApparelKind | undefined): readonly string[] => (kind ? SIZES[kind] : []);
