const { withSettingsGradle } = require('expo/config-plugins');

/** Keeps installed libraries out of this Android project, whatever later starts Gradle on it. */
module.exports = function withoutLibraries(config, names) {
  const list = names.map((name) => `'${name}'`).join(', ');
  const options = names.map((name) => `'--exclude', '${name}'`).join(', ');

  return withSettingsGradle(config, (mod) => {
    // Expo's modules and all others are searched for by two commands.
    const edited = mod.modResults.contents
      .replace(/(expoAutolinking\.rnConfigCommand)( \+ \[.*\])?/, `$1 + [${options}]`)
      .replace(
        /(expoAutolinking\.exclude = .*\n)?(expoAutolinking\.useExpoModules)/,
        `expoAutolinking.exclude = [${list}]\n$2`,
      );
    if (!edited.includes(options) || !edited.includes(`exclude = [${list}]`))
      throw new Error('The template of settings.gradle has changed; see plugins/withoutLibraries.js.');
    mod.modResults.contents = edited;
    return mod;
  });
};
