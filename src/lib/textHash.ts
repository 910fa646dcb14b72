const SEEDS = [0x811c9dc5, 0x9747b28c];
const PRIME = 0x01000193;

/** Tells whether two texts are the same without keeping them. It is no protection: what must stay secret is not hashed. */
export const textHash = (text: string): string =>
  SEEDS.map((seed) => {
    let hash = seed;
    for (let at = 0; at < text.length; at++) hash = Math.imul(hash ^ text.charCodeAt(at), PRIME);
    return (hash >>> 0).toString(36);
  }).join('-');
