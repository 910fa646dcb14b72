import type { ImageRequireSource } from 'react-native';

export const IMAGES = {
  faqUser1: require('@/assets/help/faqUser1.webp') as ImageRequireSource,
  faqUser2: require('@/assets/help/faqUser2.webp') as ImageRequireSource,
  faqUser3: require('@/assets/help/faqUser3.webp') as ImageRequireSource,
  faqUser4: require('@/assets/help/faqUser4.webp') as ImageRequireSource,
  faqHero: require('@/assets/help/faqHero.webp') as ImageRequireSource,
  emptyOrder: require('@/assets/help/emptyOrder.webp') as ImageRequireSource,
  btcVideoReference: require('@/assets/help/btcVideoReference.webp') as ImageRequireSource,
};
