const withEditedSource = require('./withEditedSource');

const QUESTION = 'public void onPermissionRequest(final PermissionRequest request) {';

/**
 * The library lets any page film and listen without a question as soon as the app itself may. No page of ours needs
 * either.
 */
module.exports = (config) =>
  withEditedSource(config, {
    plugin: 'withStrictWebView',
    file: 'react-native-webview/android/src/main/java/com/reactnativecommunity/webview/RNCWebChromeClient.java',
    from: QUESTION,
    to: `${QUESTION} request.deny(); } private void grantAll(final PermissionRequest request) {`,
  });
