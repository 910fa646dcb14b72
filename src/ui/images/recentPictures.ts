const MOST = 300;

const addresses = new Set<string>();

/** The pictures that loaded last. They come from memory, so a row that shows one again needs no loading look. */
export const recentPictures = {
  has: (uri: string) => addresses.has(uri),
  add(uri: string) {
    addresses.delete(uri);
    addresses.add(uri);
    const [oldest] = addresses;
    if (addresses.size > MOST && oldest) addresses.delete(oldest);
  },
};
