/**
 * The native side of a phone: what the Swift and Kotlin of each package answer to its JavaScript, as far as this app asks.
 * All JavaScript is the packages' own. When one of them asks for something else after an update, tests say what is missing
 * here, and its native source says what it answers.
 */
import { NativeModules } from 'react-native';

import { ExpoSQLite } from './database';
import { FileSystem, leaveFile } from './files';
import { listens, networkModules } from './network';
import { phone } from './phone';
import { ExpoCrypto, ExpoCryptoAES } from './secrets';

export { hangUp, requests, tell } from './network';
export { phone } from './phone';

const done = async () => {};
/**
 * One answer for every permission, with the fields of both systems in it. A test of a refusal has
 * to put its own answer in place.
 */
const allowed = async () => ({ granted: true, android: { accuracy: 'fine' }, ios: { accuracy: 'full' } });

/**
 * The place never changes, but the time is read on each call and so follows a faked clock.
 */
const here = async () => ({ coords: { latitude: 12.5, longitude: 77.25, accuracy: 5 }, timestamp: Date.now() });

/**
 * Gives a picker that writes its file only when it is called. The file's content is its own name,
 * and its address does not hold that name, since leaveFile calls every file the same. A second
 * pick therefore overwrites the first.
 */
const pick = (name: string, mimeType: string) => async () => ({
  assets: [{ uri: leaveFile('Picked', name), name, fileName: name, size: name.length, mimeType }],
});
/**
 * A name with spaces, brackets and a bare percent sign: put into a file's address unescaped, it
 * makes validatePath in files.ts throw.
 */
const pickPhoto = pick('Größe [1] 100%.jpg', 'image/jpeg');

/**
 * The prefix keeps secrets apart from the texts of AsyncStorage and the databases, which lie in
 * the same map. An unknown name gives null, not undefined.
 */
const getSecret = (name: string) => phone.memory.get(`secret ${name}`) ?? null;
/**
 * The text comes first and the name second, the other way round than in the map.
 */
const setSecret = (text: string, name: string) => void phone.memory.set(`secret ${name}`, text);

const { NativeModule, SharedObject } = globalThis.expo;

/**
 * The keys are the names by which packages ask for their native half. An empty object is enough
 * for a package that only needs its module to exist.
 */
const ofExpo: Record<string, object> = {
  ExpoApplication: { nativeApplicationVersion: '3.0.0', getAndroidId: () => '5f2b81c09a7d43e6' },
  ExpoAsset: { downloadAsync: async (address: string) => address },
  ExpoBackgroundNotificationTasksModule: { registerTaskAsync: done },
  ExpoBadgeModule: { getBadgeCountAsync: async () => 0, setBadgeCountAsync: async () => true },
  ExpoCamera: { requestCameraPermissionsAsync: allowed },
  ExpoCrypto,
  ExpoCryptoAES,
  ExpoDevice: { deviceType: 1, brand: 'Phone', osVersion: '18' },
  ExpoDocumentPicker: { getDocumentAsync: pick('Rita & Tom [1] 100%.pdf', 'application/pdf') },
  ExpoDomWebViewModule: { ViewPrototypes: { ExpoDomWebViewModule: { injectJavaScript: done } } },
  ExpoFontLoader: { loadAsync: done, getLoadedFonts: () => [] },
  ExpoIntentLauncher: { startActivity: async (_: string, { data }: any) => void phone.viewed.push(data) },
  ExpoKeepAwake: {},
  ExpoLocalAuthentication: {
    isEnrolledAsync: async () => false,
    getEnrolledLevelAsync: async () => 3,
    authenticateAsync: async () => ({ success: true }),
  },
  ExpoLocation: {
    getForegroundPermissionsAsync: allowed,
    requestForegroundPermissionsAsync: allowed,
    requestBackgroundPermissionsAsync: allowed,
    // Location services are on, but nothing is remembered below: even after a start, the two
    // questions whether updates or geofencing have started are answered with false. Code that asks
    // before it stops them finds nothing to stop.
    hasServicesEnabledAsync: async () => true,
    getCurrentPositionAsync: here,
    getLastKnownPositionAsync: here,
    hasStartedLocationUpdatesAsync: async () => false,
    startLocationUpdatesAsync: done,
    stopLocationUpdatesAsync: done,
    hasStartedGeofencingAsync: async () => false,
    startGeofencingAsync: done,
    stopGeofencingAsync: done,
  },
  ExpoNetwork: {
    // Reads phone.isOnline on each call, so a test can cut the connection while the app runs.
    getNetworkStateAsync: async () => ({ isConnected: phone.isOnline, isInternetReachable: phone.isOnline }),
  },
  ExpoNotificationCategoriesModule: { setNotificationCategoryAsync: done },
  ExpoNotificationChannelGroupManager: {},
  ExpoNotificationChannelManager: { setNotificationChannelAsync: done },
  ExpoNotificationPermissionsModule: { requestPermissionsAsync: allowed },
  ExpoNotificationPresenter: { getPresentedNotificationsAsync: async () => [], dismissNotificationAsync: done },
  ExpoNotificationScheduler: { scheduleNotificationAsync: done },
  ExpoNotificationsEmitter: { getLastNotificationResponse: () => null, clearLastNotificationResponse() {} },
  ExpoNotificationsHandlerModule: {},
  ExpoPushTokenManager: {},
  ExpoScreenOrientation: { lockAsync: done },
  ExpoSecureStore: {
    getValueWithKeySync: getSecret,
    setValueWithKeySync: setSecret,
    // Both ways of asking reach the same map, so what was written by one is found by the other.
    getValueWithKeyAsync: async (name: string) => getSecret(name),
    setValueWithKeyAsync: async (text: string, name: string) => setSecret(text, name),
  },
  ExpoSharing: { shareAsync: done },
  ExpoSpeechRecognition: {
    isRecognitionAvailable: () => true,
    requestPermissionsAsync: allowed,
    // Sends no event of its own: neither words nor an end come from here.
    start() {},
    abort() {},
  },
  ExpoSplashScreen: { preventAutoHideAsync: done, hide() {} },
  ExpoSQLite,
  ExpoTaskManager: {},
  ExpoTrackingTransparency: { getPermissionsAsync: allowed },
  ExpoVideo: { VideoPlayer: class extends SharedObject {} },
  ExpoWebBrowser: {},
  ExponentConstants: {},
  ExponentImagePicker: {
    requestCameraPermissionsAsync: allowed,
    launchCameraAsync: pickPhoto,
    launchImageLibraryAsync: pickPhoto,
  },
  FileSystem,
  NotificationsServerRegistrationModule: { getRegistrationInfoAsync: done },
};

/** Where the app goes on without an answer, nobody would see that it is missing here. */
const tellsWhatItLacks: ProxyHandler<any> = {
  get(module, name) {
    // Only names in Async are reported, as other properties are also looked up just to learn
    // whether they exist. An inherited name counts as present. The caller still gets undefined, so
    // calling it throws as well; the message remains where that error is swallowed.
    if (!(name in module) && /Async$/.test(String(name))) console.error(`test/native has no ${String(name)}`);
    return module[name];
  },
};
// Each answer is laid over a new NativeModule, which brings the methods for listeners. This has to
// run before a package that looks for its module while loading.
for (const [name, made] of Object.entries(ofExpo))
  globalThis.expo.modules[name] = new Proxy(
    Object.assign(new NativeModule(), { removeListeners() {} }, made),
    tellsWhatItLacks,
  );

type Tell = (error: null, result?: unknown) => void;

/**
 * The user's choice is phone.moment, read when the picker opens, so a test has to set it before
 * that. The picker answers at once, with the action that means a date or a time was set.
 */
const pickMoment = (action: string) => ({
  open: async () => ({ action, timestamp: phone.moment.getTime(), utcOffset: 0 }),
});

const ofReactNative: Record<string, object | undefined> = {
  ...networkModules,
  NativeUnimoduleProxy: undefined, // the preset's, with modules of Expo that do nothing
  AlertManager: {
    // Each button arrives as an object from id to text. Two of them, 0 for "Cancel" and 1 for
    // "OK", become functions named Cancel and OK that press "0" and "1". Nothing is pressed until
    // a test calls one, and of two buttons with the same text only the last is kept.
    alertWithArgs({ title, message, buttons }: any, press: (id: string) => void) {
      const named = buttons.flatMap(Object.entries).map(([id, text]: string[]) => [text, () => press(id)]);
      phone.alerts.push({ title, text: message, buttons: Object.fromEntries(named) });
    },
  },
  AppState: {
    ...listens,
    getConstants: () => ({ initialAppState: 'active' }),
    // Calls neither of its callbacks, so the state stays the initial 'active' until an event
    // changes it.
    getCurrentAppState() {},
  },
  DialogManagerAndroid: {
    getConstants: () => ({ buttonClicked: 'press', buttonPositive: 1, buttonNegative: 2, buttonNeutral: 3 }),
    // The order of the texts has to match the constants above: the positive button is i = 0 and
    // tells 1, the negative one 2, the neutral one 3. A button that was not asked for is listed as
    // "undefined".
    showAlert(asked: any, _fail: unknown, tell: (action: string, button: number) => void) {
      const texts = [asked.buttonPositive, asked.buttonNegative, asked.buttonNeutral];
      const buttons = Object.fromEntries(texts.map((text, i) => [text, () => tell('press', i + 1)]));
      phone.alerts.push({ title: asked.title, text: asked.message, buttons });
    },
  },
  ImageLoader: { getSize: async () => (phone.isAndroid ? { width: 320, height: 240 } : [320, 240]) },
  PermissionsAndroid: {
    shouldShowRequestPermissionRationale: async () => false,
    requestPermission: async () => 'granted',
  },
  RNCAsyncStorage: {
    // Gives pairs in the order asked for, with null for a name that has no text. The callback runs
    // before multiGet returns, and null as its first argument means that nothing failed.
    multiGet(names: string[], tell: Tell) {
      const texts = names.map((name) => [name, phone.memory.get(`text ${name}`) ?? null]);
      tell(null, texts);
    },
    multiSet(entries: [name: string, text: string][], tell: Tell) {
      for (const [name, text] of entries) phone.memory.set(`text ${name}`, text);
      tell(null);
    },
  },
  RNCDatePicker: pickMoment('dateSetAction'),
  RNCMaterialDatePicker: {},
  RNCMaterialTimePicker: {},
  RNCSafeAreaContext: {
    // A provider that is given these measures can draw its children at once, instead of waiting
    // for the native side to report them.
    getConstants: () => ({
      initialWindowMetrics: {
        insets: { top: 47, left: 0, right: 0, bottom: 34 },
        frame: { x: 0, y: 0, width: 390, height: 844 },
      },
    }),
  },
  RNCTimePicker: pickMoment('timeSetAction'),
  RNDocumentViewer: { viewDocument: async (address: string) => void phone.viewed.push(address) },
  SourceCode: { getConstants: () => ({ scriptURL: 'http://localhost/index.bundle' }) },
};
// Defining also replaces what a getter provides, where an assignment would not. A value of
// undefined hides the preset's module.
for (const [name, value] of Object.entries(ofReactNative)) Object.defineProperty(NativeModules, name, { value });

// The presets have others in their place, which do nothing.
jest.unmock('expo-modules-core');
// With the real AppState back, it is the module of that name above that answers it.
jest.unmock('react-native/Libraries/AppState/AppState');
// It measures what lies on the screen, and nothing does here.
jest.mock('react-native-keyboard-controller', () => jest.requireActual('react-native-keyboard-controller/jest'));
