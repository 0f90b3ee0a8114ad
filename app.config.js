const {
  AndroidConfig,
  withAndroidManifest,
  withAndroidStyles,
  withAppDelegate,
  withEntitlementsPlist,
  withInfoPlist,
  withMainApplication,
} = require('expo/config-plugins');

/** Android's own windows and pickers are light too, and violet, whatever the phone is set to. */
const withLightTheme = (config) =>
  withAndroidStyles(config, (styles) => {
    const { getAppThemeGroup, assignStylesValue } = AndroidConfig.Styles;
    const accent = { add: true, parent: getAppThemeGroup(), name: 'colorAccent', value: '@color/colorPrimary' };
    const theme = assignStylesValue(styles.modResults, accent).resources.style.find(({ $ }) => $.name === 'AppTheme');
    theme.$.parent = 'Theme.AppCompat.Light.NoActionBar';
    return styles;
  });

/** expo-task-manager has iPhones start the app now and then to fetch something; only positions start it. */
const withoutFetch = (config) =>
  withInfoPlist(config, (plist) => {
    plist.modResults.UIBackgroundModes = plist.modResults.UIBackgroundModes.filter((mode) => mode !== 'fetch');
    return plist;
  });

/** The app makes its notices itself. With the right to get them from a server, a free Apple account can't build it. */
const withoutPush = (config) =>
  withEntitlementsPlist(config, (entitlements) => {
    delete entitlements.modResults['aps-environment'];
    return entitlements;
  });

/** Android 16 turns apps on tablets and unfolded phones whether they want it or not, as long as they don't say this. */
const withOwnOrientation = (config) =>
  withAndroidManifest(config, (manifest) => {
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(manifest.modResults);
    const name = 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY';
    application.property = [{ $: { 'android:name': name, 'android:value': 'true' } }];
    return manifest;
  });

/** Has the app do something first of all. */
const atStart = (withFile, start, order) => (config) =>
  withFile(config, (file) => {
    const { contents } = file.modResults;
    if (contents.includes(order)) return file;
    if (!start.test(contents)) throw new Error('The app does not start where it did');
    file.modResults.contents = contents.replace(start, (found) => `${found}${order}\n`);
    return file;
  });

/** iPhones write what the firm's services answer into a file of their own, where it would outlive its user. */
const withoutAnswersOnDisk = atStart(
  withAppDelegate,
  /didFinishLaunchingWithOptions[^{]*\{\n/,
  '    URLCache.shared.diskCapacity = 0',
);

/**
 * When a connection breaks, as on the way out of a wireless network, Android sends again by itself what got no answer, and
 * the firm would do it twice. It doesn't after a fault of the protocol: the app looks first whether it has arrived.
 */
const withNothingSentTwice = atStart(
  withMainApplication,
  /override fun onCreate\(\) \{\n/,
  `    com.facebook.react.modules.network.NetworkingModule.setCustomClientBuilder { client ->
      client.addNetworkInterceptor { chain ->
        try {
          chain.proceed(chain.request())
        } catch (lost: java.io.IOException) {
          throw if (chain.request().method == "GET") lost else java.net.ProtocolException(lost.message)
        }
      }
    }`,
);

/** What is the same for everybody stands in app.json. */
module.exports = ({ config }) => {
  // Google's maps want a key when the app is built. Without a valid one they show the trips, but no streets.
  const key = process.env.GOOGLE_MAPS_KEY || 'none';
  const maps = ['react-native-maps', { androidGoogleMapsApiKey: key, iosGoogleMapsApiKey: key }];
  const own = [withLightTheme, withoutFetch, withOwnOrientation, withoutAnswersOnDisk, withNothingSentTwice];
  const id = process.env.EXPO_PUBLIC_APP_ID || 'com.quorvane';
  return {
    ...config,
    ios: { ...config.ios, bundleIdentifier: id },
    android: { ...config.android, package: id },
    plugins: [withoutPush, ...config.plugins, maps, ...own], // the first one has the last word
  };
};
