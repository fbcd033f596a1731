import { execFileSync } from 'node:child_process';
import { cpSync, globSync, mkdirSync, readFileSync, rmSync, symlinkSync, writeFileSync } from 'node:fs';
import { join, resolve } from 'node:path';
import { beforeAll, expect, test, vi } from 'vitest';
import { SUPPORTED_LANGUAGES } from '../src/localization/languages';

/** Nobody builds the apps here. This holds what Expo writes for those who do. */
const FOLDER = 'dist/phones';
const PERMISSION = /<uses-permission[^>]* android:name="([^"]+)"[^>]*>/g;

vi.setConfig({ testTimeout: 60_000 }); // programs start slowly on a busy machine

beforeAll(() => {
  rmSync(FOLDER, { recursive: true, force: true });
  mkdirSync(FOLDER, { recursive: true });
  cpSync('package.json', join(FOLDER, 'package.json')); // Expo may write to it
  for (const name of ['assets', 'modules', 'scripts', 'src']) symlinkSync(resolve(name), join(FOLDER, name));
  writeFileSync(join(FOLDER, 'app.json'), JSON.stringify(withoutPictures(readFileSync('app.json', 'utf8'))));
  run('expo', 'prebuild', '--no-install');
}, 180_000);

test('Android asks for what the app uses, and for nothing that a library brings along', () => {
  const permissions = [...read('android/app/src/main/AndroidManifest.xml').matchAll(PERMISSION)];
  const removed = permissions.filter(([line]) => line.includes('tools:node="remove"')).map(([, name]) => name);
  const used = permissions.map(([, name]) => name).filter((name) => !removed.includes(name));
  expect(used.sort()).toEqual(
    ['INTERNET', 'POST_NOTIFICATIONS', 'RECEIVE_BOOT_COMPLETED', 'USE_BIOMETRIC', 'USE_FINGERPRINT', 'VIBRATE'].map(
      (name) => `android.permission.${name}`,
    ),
  );
  const brought = globSync('node_modules/{*,@*/*}/android/src/main/AndroidManifest.xml').flatMap((file) =>
    [...readFileSync(file, 'utf8').matchAll(PERMISSION)].map(([, name]) => name),
  );
  expect([...used, ...removed]).toEqual(expect.arrayContaining(brought));
  // Libraries bring these along only when Android is built.
  expect(removed).toContain('com.google.android.c2dm.permission.RECEIVE');
  expect(removed.filter((name) => /badge|launcher/i.test(`${name}`))).toHaveLength(16);
});

test('the database is encrypted, and Android copies it nowhere', () => {
  expect(read('android/gradle.properties')).toContain('expo.sqlite.useSQLCipher=true');
  expect(read('ios/Podfile.properties.json')).toContain('"expo.sqlite.useSQLCipher": "true"');
  expect(read('android/app/src/main/AndroidManifest.xml')).toContain('android:allowBackup="false"');
});

test('backup files open with the app', () => {
  const plist = read('ios/Quonda/Info.plist');
  for (const line of ['app.quonda.backup', 'application/vnd.quonda.backup+json']) expect(plist).toContain(line);
  expect(plist).toMatch(/<key>LSSupportsOpeningDocumentsInPlace<\/key>\s*<false\/>/);
  const manifest = read('android/app/src/main/AndroidManifest.xml');
  expect(manifest).toContain('<data android:scheme="content" android:mimeType="application/vnd.quonda.backup+json"/>');
});

test('Android opens each backup once, also when it has ended the app since', () => {
  const activity = read('android/app/src/main/java/app/quonda/MainActivity.kt');
  expect(activity).toMatch(/savedInstanceState != null .*intent\.data = null\s+super\.onCreate\(null\)/);
  expect(activity).toMatch(/onNewIntent\(.*\{\s+setIntent\(intent\)/);
});

test("pages run in the direction of the app's language, whatever the phone is set to", () => {
  expect(read('ios/Quonda/Info.plist')).toMatch(/<key>ExpoLocalization_supportsRTL<\/key>\s*<false\/>/);
  expect(read('android/app/src/main/res/values/strings.xml')).toMatch(/"ExpoLocalization_supportsRTL"[^>]*>false</);
  // Without this, Android turns nothing that it is asked to turn.
  expect(read('android/app/src/main/AndroidManifest.xml')).toContain('android:supportsRtl="true"');
});

test('reminders are drawn in the status bar, and need no service that sends notifications', () => {
  expect(read('android/app/src/main/AndroidManifest.xml')).toContain('default_notification_icon');
  expect(read('ios/Quonda/Quonda.entitlements')).not.toContain('aps-environment');
});

// English too: a phone takes one of the languages that have such a file, whatever the app itself falls back on.
test.each(SUPPORTED_LANGUAGES)('the permissions are explained in %s', (language) => {
  const texts = read(`ios/Quonda/Supporting/${language}.lproj/InfoPlist.strings`);
  for (const name of ['FaceID', 'PhotoLibrary', 'Camera']) expect(texts).toContain(`"NS${name}UsageDescription"`);
});

test.each([
  ['android', 'kt', ['QuondaArgon2', 'QuondaClipboard', 'QuondaGoogle']],
  ['ios', 'swift', ['QuondaArgon2', 'QuondaClipboard']], // no way to Google Drive there
])('the modules that the code asks for are built in on %s', (platform, ending, asked) => {
  const everywhere = named('src/platform/*.ts', /NativeModule<\w+>\('(Quonda\w+)'\)/g);
  expect(everywhere).toEqual(['QuondaArgon2', 'QuondaClipboard', 'QuondaGoogle']);
  expect(named(`modules/device/${platform}/**/*.${ending}`, /Name\("(\w+)"\)/g)).toEqual(asked);
  const linked = run('expo-modules-autolinking', 'resolve', '--platform', platform, '--json');
  for (const name of asked) expect(linked).toContain(`${name}Module"`);
});

test('an iPhone is told at its launch to keep no answers from the network', () => {
  expect(run('expo-modules-autolinking', 'resolve', '--platform', 'ios', '--json')).toContain('"QuondaLaunch"');
});

// Android Studio takes whatever Node the machine has.
test('a build can read the configuration with a Node that knows no TypeScript', () => {
  vi.stubEnv('NODE_OPTIONS', '--no-experimental-strip-types');
  expect(run('expo', 'config', '--type', 'prebuild', '--json')).toContain('"name":"Quonda"');
  vi.unstubAllEnvs();
});

/** Drawing icons and splash screen in all sizes takes most of Expo's time, and nothing here looks at them. */
function withoutPictures(config: string): object {
  const { expo } = JSON.parse(config);
  const plugins = expo.plugins.filter(([name]: string) => name !== 'expo-splash-screen');
  return { expo: { ...expo, plugins, icon: undefined, android: { ...expo.android, adaptiveIcon: undefined } } };
}

function named(files: string, name: RegExp): string[] {
  return globSync(files)
    .flatMap((file) => [...readFileSync(file, 'utf8').matchAll(name)].map(([, found = '']) => found))
    .sort();
}

function read(file: string): string {
  return readFileSync(join(FOLDER, file), 'utf8');
}

function run(command: string, ...options: string[]): string {
  const env = { ...process.env, CI: '1', EXPO_OFFLINE: '1' };
  return execFileSync(command, options, { cwd: FOLDER, env, encoding: 'utf8', stdio: ['ignore', 'pipe', 'pipe'] });
}
