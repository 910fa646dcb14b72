const { mkdirSync, writeFileSync } = require('node:fs');
const path = require('node:path');
const { AndroidConfig, withAndroidManifest, withDangerousMod } = require('expo/config-plugins');

const DOMAINS = ['root', 'file', 'database', 'sharedpref', 'external'];
const WAYS = ['cloud-backup', 'device-transfer'];

const EXCLUSIONS = DOMAINS.map((domain) => `    <exclude domain="${domain}" path="." />`).join('\n');
const RULES = `<?xml version="1.0" encoding="utf-8"?>
<data-extraction-rules>
${WAYS.map((way) => `  <${way}>\n${EXCLUSIONS}\n  </${way}>`).join('\n')}
</data-extraction-rules>
`;

/**
 * Keeps the app's files on this phone, since the keys that open them never leave it. Since Android 12 a transfer to a
 * new phone heeds only the rules. Both attributes win over a library's, which would stop the manifest merge.
 */
module.exports = function withOwnBackupRule(config) {
  const withRules = withDangerousMod(config, [
    'android',
    (mod) => {
      const folder = path.join(mod.modRequest.platformProjectRoot, 'app/src/main/res/xml');
      mkdirSync(folder, { recursive: true });
      writeFileSync(path.join(folder, 'no_extraction.xml'), RULES);
      return mod;
    },
  ]);

  return withAndroidManifest(withRules, (mod) => {
    AndroidConfig.Manifest.ensureToolsAvailable(mod.modResults);
    const { $: attributes } = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    attributes['android:dataExtractionRules'] = '@xml/no_extraction';
    const replaced = new Set(attributes['tools:replace']?.split(','));
    replaced.add('android:allowBackup').add('android:dataExtractionRules');
    attributes['tools:replace'] = [...replaced].join(',');
    return mod;
  });
};
