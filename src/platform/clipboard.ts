import { getStringAsync, setStringAsync } from 'expo-clipboard';

export const clipboard = {
  /** Rejects when the text was not copied. Android shows no preview of a secret. */
  async write(text: string, { isSecret = false } = {}): Promise<void> {
    if (!(await setStringAsync(text, isSecret ? { android: { isSensitive: true } } : {})))
      throw new Error('The clipboard refused the text');
  },
  read: (): Promise<string> => getStringAsync(),
};
