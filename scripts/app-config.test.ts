import { execFileSync } from 'node:child_process';

test('the phones are told what the app asks for, and how it wants to be shown', () => {
  const ask = ['node_modules/expo/bin/cli', 'config', '--type', 'introspect', '--json'];
  const id = 'example.firm.hr';
  const env = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_PUBLIC_APP_ID: id };
  const { ios, android, _internal } = JSON.parse(execFileSync(process.execPath, ask, { env, encoding: 'utf8' }));
  expect([ios.bundleIdentifier, android.package]).toEqual([id, id]);

  const { modResults } = _internal;

  const { manifest } = modResults.android.manifest;
  expect(manifest.application[0].property).toEqual([
    {
      $: {
        'android:name': 'android.window.PROPERTY_COMPAT_ALLOW_RESTRICTED_RESIZABILITY',
        'android:value': 'true',
      },
    },
  ]);
  const texts = Object.keys(modResults.ios.infoPlist).filter((key) => key.endsWith('UsageDescription'));
  expect(texts.sort()).toEqual([
    'NSCameraUsageDescription',
    'NSFaceIDUsageDescription',
    'NSLocationAlwaysAndWhenInUseUsageDescription',
    'NSLocationWhenInUseUsageDescription',
    'NSMicrophoneUsageDescription',
    'NSMotionUsageDescription',
    'NSPhotoLibraryAddUsageDescription', // without this one, "Save Image" ends the app
    'NSPhotoLibraryUsageDescription',
    'NSSpeechRecognitionUsageDescription',
    'NSUserTrackingUsageDescription',
  ]);
  expect(modResults.ios.infoPlist.UIBackgroundModes).toEqual(['location']);
  expect(modResults.ios.entitlements).toEqual({}); // a free Apple account gives none
});
