/** How many coins `dollars` buy, when one is worth `usd`. */
export const converQVR = ({ usd }: { usd: number }, dollars: number): number => dollars / usd;
