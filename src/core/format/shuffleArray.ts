import { shuffle } from 'es-toolkit';

export const shuffleArray = <Item>(list: readonly Item[] = []): Item[] => shuffle(list);
