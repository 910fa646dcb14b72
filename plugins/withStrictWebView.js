const { readFileSync } = require('node:fs');

const { withSettingsGradle } = require('expo/config-plugins');

const CLIENT = 'android/src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java';
const QUESTION = 'public void onPermissionRequest(final PermissionRequest request) {';

const MARK = '// Web pages may not film or listen.';
const NOTHING_TO_EDIT = 'The web view has changed; see plugins/withStrictWebView.js.';

/**
 * The library lets any page film and listen without a question as soon as the app itself may, and has no switch for it.
 * No page of ours needs either, so its source is edited at the beginning of each build.
 */
module.exports = function withStrictWebView(config) {
  return withSettingsGradle(config, (mod) => {
    const client = require.resolve(`react-native-webview/${CLIENT}`);
    if (!readFileSync(client, 'utf8').includes(QUESTION)) throw new Error(NOTHING_TO_EDIT);
    if (mod.modResults.contents.includes(MARK)) return mod;
    mod.modResults.contents += `
${MARK}
def webViewClient = new File(rootDir, '../node_modules/react-native-webview/${CLIENT}')
def webViewSource = webViewClient.getText('UTF-8')
if (!webViewSource.contains('request.deny();')) {
    def question = '${QUESTION}'
    if (!webViewSource.contains(question)) throw new GradleException('${NOTHING_TO_EDIT}')
    def refusal = question + ' request.deny(); } private void grantAll(final PermissionRequest request) {'
    // A new file, because other checkouts may share this one.
    webViewClient.delete()
    webViewClient.setText(webViewSource.replace(question, refusal), 'UTF-8')
}
`;
    return mod;
  });
};
