const { readFileSync } = require('node:fs');
const path = require('node:path');

const { withSettingsGradle } = require('expo/config-plugins');

/**
 * Edits a library's source at the beginning of each build, for a fault that it has no switch for: every `from` in
 * `file` becomes `to`. Neither may hold a single quote. Once the library has changed, the build stops and names `plugin`.
 */
module.exports = function withEditedSource(config, { file, from, to, plugin }) {
  const mark = `// Edited by plugins/${plugin}.js.`;
  const nothingToEdit = `${file} has changed; see plugins/${plugin}.js.`;

  return withSettingsGradle(config, (mod) => {
    const source = readFileSync(path.join(mod.modRequest.projectRoot, 'node_modules', file), 'utf8');
    if (![from, to].some((text) => source.includes(text))) throw new Error(nothingToEdit);
    if (mod.modResults.contents.includes(mark)) return mod;
    mod.modResults.contents += `
${mark}
new File(rootDir, '../node_modules/${file}').with { file ->
    def source = file.getText('UTF-8')
    if (source.contains('${to}')) return
    if (!source.contains('${from}')) throw new GradleException('${nothingToEdit}')
    // A new file, because other checkouts may share this one.
    file.delete()
    file.setText(source.replace('${from}', '${to}'), 'UTF-8')
}
`;
    return mod;
  });
};
