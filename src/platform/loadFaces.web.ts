import { Asset } from 'expo-asset';

const ON_MOST_SCREENS = /^(Anton-Regular|JetBrainsMono-Regular|Poppins-(Regular|Medium|SemiBold|Bold))$/;

/** The browser fetches a rarer face when a text first uses it, and then lays that text out again. */
export async function loadFaces(files: Record<string, number>): Promise<void> {
  const rules = Object.entries(files).map(
    ([face, file]) => `@font-face{font-family:"${face}";src:url("${Asset.fromModule(file).uri}")}`,
  );
  const style = document.createElement('style');
  style.textContent = rules.join('');
  document.head.append(style);

  const common = Object.keys(files).filter((face) => ON_MOST_SCREENS.test(face));
  await document.fonts.load(`1em "${common.join('","')}"`);
}
