import { range } from 'es-toolkit';

const MAX_QUANTITY = 100;

export const quantityProduct = range(1, MAX_QUANTITY + 1).map((value) => ({
  id: value,
  name: String(value),
  value,
}));
