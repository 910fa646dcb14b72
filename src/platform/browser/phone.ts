/** The sandbox's page shows several phones at one address, each in a frame with a name. Elsewhere it is empty. */
export const phoneName = window.name;

const MARK = 'phone:';
const prefix = phoneName && `${MARK}${phoneName}:`;
const isOwn = (key: string) => (phoneName ? key.startsWith(prefix) : !key.startsWith(MARK));

/** The browser's lasting storage, as far as it belongs to this phone. */
export const phoneStorage = {
  get: (key: string) => localStorage.getItem(prefix + key),
  set: (key: string, value: string) => localStorage.setItem(prefix + key, value),
  remove: (key: string) => localStorage.removeItem(prefix + key),
  keys: () =>
    Object.keys(localStorage)
      .filter(isOwn)
      .map((key) => key.slice(prefix.length)),
};
