import { getStringAsync, setStringAsync } from 'expo-clipboard';

export const clipboard = {
  /** Rejects when the text was not copied. */
  async write(text: string): Promise<void> {
    if (!(await setStringAsync(text))) throw new Error('The clipboard refused the text');
  },
  read: (): Promise<string> => getStringAsync(),
};
