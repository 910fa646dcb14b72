const withEditedSource = require('./withEditedSource');

/** An error of the key store without a message ends the whole app, because the library logs a message that is not there. */
module.exports = (config) =>
  withEditedSource(config, {
    plugin: 'withSteadyKeychain',
    file: 'react-native-keychain/android/src/main/java/com/oblador/keychain/KeychainModule.kt',
    from: 'Log.e(KEYCHAIN_MODULE, e.message!!)',
    to: 'Log.e(KEYCHAIN_MODULE, e.toString())',
  });
