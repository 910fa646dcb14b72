/**
 * Adds a `getIntent` override to MainActivity that answers by thread: on the main thread an intent
 * whose link contains `CVRQ1` comes back without its data, and other threads get it whole.
 */
const { CodeGenerator, withMainActivity } = require('expo/config-plugins');

/**
 * The link is taken from a copy, since `setData(null)` on the activity's own intent would lose it
 * for the script too.
 */
const GET_INTENT = `
  // Libraries look for links on the main thread, and the attribution service's sends on what it finds. An invite to a
  // hidden group holds the group's key, so only the script gets to see it, which asks from a thread of its own.
  override fun getIntent(): android.content.Intent? {
    val intent = super.getIntent()
    val isOfScript = android.os.Looper.myLooper() != android.os.Looper.getMainLooper()
    if (isOfScript || intent?.dataString?.contains("CVRQ1") != true) return intent
    return android.content.Intent(intent).setData(null)
  }
`.slice(1);

module.exports = function withPrivateInvites(config) {
  return withMainActivity(config, (mod) => {
    mod.modResults.contents = CodeGenerator.mergeContents({
      tag: 'private-invites',
      src: mod.modResults.contents,
      newSrc: GET_INTENT,
      anchor: /^class MainActivity/m,
      offset: 1,
      comment: '  //',
    }).contents;
    return mod;
  });
};
