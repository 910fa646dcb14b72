const { CodeGenerator, withProjectBuildGradle } = require('expo/config-plugins');

const SCRIPT = `project(':react-native-branch') { library ->
  library.plugins.withId('com.android.library') { library.android.buildFeatures.buildConfig = true }
}`;

/** The attribution service's library reads a generated class that Gradle has made only on request since AGP 8. */
module.exports = function withBranchBuildConfig(config) {
  return withProjectBuildGradle(config, (mod) => {
    mod.modResults.contents = CodeGenerator.mergeContents({
      tag: 'branch-build-config',
      src: mod.modResults.contents,
      newSrc: SCRIPT,
      anchor: /^apply plugin: "expo-root-project"/m,
      offset: 0,
      comment: '//',
    }).contents;
    return mod;
  });
};
