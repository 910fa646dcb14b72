// Prints what each language lacks. `npm run i18n -- it fr` keeps to those languages.
import { isSupportedLanguage, LANGUAGES } from '@/i18n/languages';

import { findGaps } from './findGaps.ts';
import { loadPacks } from './loadPacks.ts';

/**
 * Arguments that are not supported languages are dropped. If none is left, as after a single
 * misspelt code, the loop below reports on all languages.
 */
const asked = process.argv.slice(2).filter(isSupportedLanguage);
const packs = await loadPacks();

for (const language of asked.length > 0 ? asked : LANGUAGES) {
  const lines = packs.flatMap(({ file, pack }) => {
    const { missing, otherPlaceholders } = findGaps(pack, language);
    return [
      ...(missing.length > 0 ? [`  ${file} lacks: ${missing.join(', ')}`] : []),
      ...(otherPlaceholders.length > 0
        ? [`  ${file} has other placeholders in: ${otherPlaceholders.join(', ')}`]
        : []),
    ];
  });
  console.log(lines.length > 0 ? [`${language}:`, ...lines].join('\n') : `${language}: complete`);
  // Setting the exit code, where process.exit would stop at once, lets the loop go on to the
  // remaining languages.
  if (lines.length > 0) process.exitCode = 1;
}
