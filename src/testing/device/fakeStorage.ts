/**
 * Replaces `react-native-mmkv` with one in-memory map that all stores made by `createMMKV` share,
 * so a new store still finds what an earlier one wrote.
 */
const values = new Map<string, string>();
/**
 * Set by the latest `createMMKV` call; `reset` leaves it as it is.
 */
let strategy: string | undefined;
const failingKeys = { read: new Set<string>(), write: new Set<string>() };

function failIfAsked(operation: 'read' | 'write', key: string) {
  // `delete` tells whether the key was listed and also takes it out, so a planned failure strikes
  // once and the next try goes through.
  if (failingKeys[operation].delete(key)) throw new Error(`Could not ${operation} "${key}"`);
}

export const fakeStorage = {
  controls: {
    values,
    /** As a battery that ends of a sudden does. Unless it is told otherwise, the store then throws all away. */
    damage() {
      if (strategy !== 'recover-on-error') values.clear();
    },
    failNext: (operation: 'read' | 'write', key: string) => void failingKeys[operation].add(key),
  },

  reset() {
    values.clear();
    failingKeys.read.clear();
    failingKeys.write.clear();
  },

  modules: {
    'react-native-mmkv': {
      createMMKV(configuration?: { recoveryStrategy?: string }) {
        strategy = configuration?.recoveryStrategy;
        return {
          getString(key: string) {
            failIfAsked('read', key);
            return values.get(key);
          },
          set(key: string, value: string) {
            failIfAsked('write', key);
            values.set(key, value);
          },
          remove(key: string) {
            // Removing counts as a write: after `failNext('write', key)` this throws and the entry
            // stays.
            failIfAsked('write', key);
            return values.delete(key);
          },
          getAllKeys: () => [...values.keys()],
        };
      },
    },
  },
};
