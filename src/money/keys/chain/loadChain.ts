/** Key derivation, signing and the Polygon clients, loaded on first use. */
export const loadChain = () => import('./chainLibrary');
