/** In the order of their ids, from 1. The app moves "Auto" to the front and "All" to the end. */
const NAMES = [
  'Home',
  'Fashion',
  'All',
  'Tech',
  'Books',
  'Auto',
  'Kitchen',
  'Beauty',
  'Sport',
  'Music',
  'Lighting',
  'Grocery',
  'Shoes',
  'Accessories',
  'Watches',
  'Outdoor',
  'Hobby DIY',
  'Toys',
  'Pets',
  'Travel',
  'Service',
  'Other',
] as const;

export type CategoryName = (typeof NAMES)[number];

export const CATEGORIES = NAMES.map((name, index) => ({ id: index + 1, name }));

export type Category = (typeof CATEGORIES)[number];

export const categoryNamed = (name: CategoryName) => ({ id: NAMES.indexOf(name) + 1, name });
