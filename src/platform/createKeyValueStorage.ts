/** Lasting texts by key. A missing key reads as null; a failure rejects. */
export interface KeyValueStorage {
  getItem: (key: string) => Promise<string | null>;
  setItem: (key: string, value: string) => Promise<void>;
  removeItem: (key: string) => Promise<void>;
  /** The values, in the order of the keys. */
  multiGet: (keys: readonly string[]) => Promise<(string | null)[]>;
  multiRemove: (keys: readonly string[]) => Promise<void>;
  getAllKeys: () => Promise<string[]>;
}

interface Backend {
  get: (key: string) => string | null;
  set: (key: string, value: string) => void;
  remove: (key: string) => void;
  keys: () => string[];
}

export function createKeyValueStorage(backend: Backend): KeyValueStorage {
  return {
    getItem: async (key) => backend.get(key),
    setItem: async (key, value) => backend.set(key, value),
    removeItem: async (key) => {
      backend.remove(key);
    },
    multiGet: async (keys) => keys.map((key) => backend.get(key)),
    multiRemove: async (keys) => keys.forEach((key) => backend.remove(key)),
    getAllKeys: async () => backend.keys(),
  };
}
