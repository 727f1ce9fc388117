// Gives the phone project that Capacitor makes or brings up to date what this app needs of it.
import { readFileSync, writeFileSync } from 'node:fs';

/** Puts texts in the place of others, everywhere in the file, and fails where the project has neither. */
function change(file, ...changes) {
  let text = readFileSync(file, 'utf8');
  for (const [old, wanted] of changes) {
    if (text.includes(wanted)) continue;
    if (!text.includes(old)) throw new Error(`${file} has changed: it should hold ${wanted}`);
    text = text.replaceAll(old, () => wanted);
  }
  writeFileSync(file, text);
}

/** Adds the keys that a property list doesn't have yet. Whoever edits it in Xcode may change their order. */
function addKeys(file, values) {
  const text = readFileSync(file, 'utf8');
  const missing = Object.entries(values).filter(([key]) => !text.includes(`<key>${key}</key>`));
  const lines = missing.map(([key, value]) => `\t<key>${key}</key>\n\t${inXml(value)}\n`);
  const end = '</dict>\n</plist>';
  if (lines.length) change(file, [end, lines.join('') + end]);
}

const inXml = (value) =>
  Array.isArray(value) ? `<array>${value.map(inXml).join('')}</array>` : `<string>${value}</string>`;

function prepareAndroid() {
  // To a page whose host is localhost, the sign-in service sends no codes.
  change('android/app/src/main/assets/capacitor.config.json', [
    '"webDir": "dist",',
    '"webDir": "dist",\n\t"server": { "hostname": "app.drivana.vn" },',
  ]);

  // The scanner and the browser inside the app need it.
  change('android/variables.gradle', ['minSdkVersion = 24', 'minSdkVersion = 26']);

  // The app is always light. With a phone's dark theme, the bars around it would be dark.
  change('android/app/src/main/res/values/styles.xml', [
    'Theme.AppCompat.DayNight.NoActionBar',
    'Theme.AppCompat.Light.NoActionBar',
  ]);

  const permissions = ['ACCESS_COARSE_LOCATION', 'ACCESS_FINE_LOCATION', 'CAMERA', 'POST_NOTIFICATIONS'];
  const internet = '<uses-permission android:name="android.permission.INTERNET" />';
  change(
    'android/app/src/main/AndroidManifest.xml',
    // Backups would hold who is signed in.
    ['android:allowBackup="true"', 'android:allowBackup="false"'],
    ['android:name=".MainActivity"', 'android:name=".MainActivity"\n            android:screenOrientation="portrait"'],
    [internet, [internet, ...permissions.map((name) => internet.replace('INTERNET', name))].join('\n    ')],
  );
}

const position = 'Để tìm cửa hàng và thợ sửa chữa gần bạn, và để giao hàng đúng nơi.';
const photos = 'Để gửi ảnh và video từ thư viện của bạn.';
const reasons = {
  NSCameraUsageDescription: 'Để chụp ảnh, quay video và quét mã.',
  NSLocationAlwaysAndWhenInUseUsageDescription: position,
  NSLocationWhenInUseUsageDescription: position,
  NSMicrophoneUsageDescription: 'Để quay video có tiếng.',
  NSPhotoLibraryAddUsageDescription: photos,
  NSPhotoLibraryUsageDescription: photos,
};

// Left alone, the app would get the phone's own token, to which the push service sends nothing.
const registration = `
    func application(_ application: UIApplication, didRegisterForRemoteNotificationsWithDeviceToken deviceToken: Data) {
        Messaging.messaging().apnsToken = deviceToken
        Messaging.messaging().token { token, error in
            if let token = token {
                NotificationCenter.default.post(name: .capacitorDidRegisterForRemoteNotifications, object: token)
            } else {
                NotificationCenter.default.post(name: .capacitorDidFailToRegisterForRemoteNotifications, object: error)
            }
        }
    }

    func application(_ application: UIApplication, didFailToRegisterForRemoteNotificationsWithError error: Error) {
        NotificationCenter.default.post(name: .capacitorDidFailToRegisterForRemoteNotifications, object: error)
    }
`;

function prepareIos() {
  const portrait = '<string>UIInterfaceOrientationPortrait</string>';
  const sideways = ['Left', 'Right'].map((side) => `<string>UIInterfaceOrientationLandscape${side}</string>`);
  change(
    'ios/App/App/Info.plist',
    [`${[portrait, ...sideways].join('\n\t\t')}\n\t</array>`, `${portrait}\n\t</array>`],
    ['<key>CFBundleDevelopmentRegion</key>\n\t<string>en', '<key>CFBundleDevelopmentRegion</key>\n\t<string>vi'],
  );
  addKeys('ios/App/App/Info.plist', {
    ...reasons,
    // The language of the system's own buttons, as in the camera.
    CFBundleLocalizations: ['vi'],
    // The app is always light: with a phone's dark theme, the status bar's text would be white on white.
    UIUserInterfaceStyle: 'Light',
  });
  change(
    'ios/App/App.xcodeproj/project.pbxproj',
    // The oldest that the README names: the UI kit needs it.
    ['DEPLOYMENT_TARGET = 15.0', 'DEPLOYMENT_TARGET = 16.0'],
    // The screens are drawn for phones. Xcode writes a single number without quotes.
    ['TARGETED_DEVICE_FAMILY = "1,2"', 'TARGETED_DEVICE_FAMILY = 1'],
  );
  const window = '\n    var window: UIWindow?\n';
  change(
    'ios/App/App/AppDelegate.swift',
    ['import Capacitor\n', 'import Capacitor\nimport FirebaseMessaging\n'],
    [window, window + registration],
  );
}

if (process.env.CAPACITOR_PLATFORM_NAME === 'android') prepareAndroid();
if (process.env.CAPACITOR_PLATFORM_NAME === 'ios') prepareIos();
