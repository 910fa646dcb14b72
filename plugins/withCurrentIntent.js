/**
 * Patches the generated MainActivity's text in two passes: one puts a check ahead of
 * `super.onCreate(`, the other adds an `onNewIntent` override to the class body.
 */
const { CodeGenerator, withMainActivity } = require('expo/config-plugins');

const RETURN_CHECK = `
    // Android gives a restored activity, and one from the recents, the intent of its first start again.
    val isFromRecents =
      ((getIntent()?.flags ?: 0) and android.content.Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromRecents) {
      setIntent(android.content.Intent(android.content.Intent.ACTION_MAIN))
    }`.slice(1);

const NEW_INTENT = `
  // The new intent comes before any script runs, which then asks the activity for it.
  override fun onNewIntent(intent: android.content.Intent) {
    setIntent(intent)
    super.onNewIntent(intent)
  }
`.slice(1);

/** Lets the script read what opened the app this time, a link or a push, and never what opened it long ago. */
module.exports = function withCurrentIntent(config) {
  return withMainActivity(config, (mod) => {
    // Offset 0 inserts above the matched line, so an old intent is replaced before
    // `super.onCreate` runs.
    const withCheck = CodeGenerator.mergeContents({
      tag: 'current-intent-return',
      src: mod.modResults.contents,
      newSrc: RETURN_CHECK,
      anchor: /super\.onCreate\(/,
      offset: 0,
      comment: '    //',
    });
    // Builds on the first merge's output, because starting from `mod.modResults.contents` again
    // would drop the check. Offset 1 lands just inside the class, below its opening line.
    mod.modResults.contents = CodeGenerator.mergeContents({
      tag: 'current-intent-new',
      src: withCheck.contents,
      newSrc: NEW_INTENT,
      anchor: /^class MainActivity/m,
      offset: 1,
      comment: '  //',
    }).contents;
    return mod;
  });
};
