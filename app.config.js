/** What is the same for everybody stands in app.json. */
module.exports = ({ config }) => {
  // Google's maps want a key when the app is built. Without a valid one they show the trips, but no streets.
  const key = process.env.GOOGLE_MAPS_KEY ?? 'none';
  const maps = ['react-native-maps', { androidGoogleMapsApiKey: key, iosGoogleMapsApiKey: key }];
  return { ...config, plugins: [...config.plugins, maps] };
};
