import { Asset } from 'expo-asset';

/** The browser fetches a face when a text first uses it, and then lays that text out again. */
export async function loadFaces(files: Record<string, number>): Promise<void> {
  const rules = Object.entries(files).map(
    ([face, file]) => `@font-face{font-family:"${face}";src:url("${Asset.fromModule(file).uri}")}`,
  );
  const style = document.createElement('style');
  style.textContent = rules.join('');
  document.head.append(style);
}
