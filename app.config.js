const { AndroidConfig, withAndroidStyles, withInfoPlist } = require('expo/config-plugins');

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

/** What is the same for everybody stands in app.json. */
module.exports = ({ config }) => {
  // Google's maps want a key when the app is built. Without a valid one they show the trips, but no streets.
  const key = process.env.GOOGLE_MAPS_KEY || 'none';
  const maps = ['react-native-maps', { androidGoogleMapsApiKey: key, iosGoogleMapsApiKey: key }];
  return { ...config, plugins: [...config.plugins, maps, withLightTheme, withoutFetch] };
};
