/*
 * Checks what the native iOS and Android projects will hold, without building them. A beforeAll
 * hook asks Expo's CLI once for the introspected config and keeps each platform's part in a shared
 * variable, which the tests only read. They compare URL schemes, web links and permissions with
 * fixed expectations, so a change in the app's config or in a dependency can fail them.
 */
import { execFileSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';

import { dependencies } from '../package.json';

const SCHEMES = [
  'zoruderudavidu',
  'dezevovavidaru-dev',
  'zoruderudavidu-dev',
  'zoruderudavidu-vaduvodu',
];

/** An element of Android's manifest, with its attributes under `$`. */
type Element = { $: Record<string, string> };

let ios: { infoPlist: Record<string, any>; entitlements: Record<string, unknown> };
let manifest: Record<string, any>;

// The CLI runs in a process of its own with a fixed web origin, from which the links expected
// below take their host. EXPO_NO_DOTENV keeps a developer's .env from changing the result. The
// limit of 120 seconds replaces Jest's usual five, since a whole program has to start and finish
// here.
beforeAll(() => {
  const config = execFileSync(
    process.execPath,
    ['node_modules/expo/bin/cli', 'config', '--type', 'introspect', '--json'],
    {
      encoding: 'utf8',
      env: {
        ...process.env,
        EXPO_OFFLINE: '1',
        EXPO_NO_TELEMETRY: '1',
        EXPO_NO_DOTENV: '1',
        EXPO_PUBLIC_WEB_ORIGIN: 'https://coast.example',
      },
    },
  );
  const projects = JSON.parse(config)._internal.modResults;
  ios = projects.ios;
  manifest = projects.android.manifest.manifest;
}, 120_000);

describe('the iOS project', () => {
  it('takes the schemes and the links of the web domain', () => {
    expect(ios.infoPlist.CFBundleURLTypes[0].CFBundleURLSchemes).toEqual(
      expect.arrayContaining(SCHEMES),
    );
    expect(ios.entitlements['com.apple.developer.associated-domains']).toEqual([
      'applinks:coast.example',
    ]);
  });

  it('has a sentence of our own for each permission, and no further permission', () => {
    // The middle of the key names the permission: NSCameraUsageDescription gives Camera. Other
    // keys give an empty array, which flatMap drops.
    const sentences = Object.entries(ios.infoPlist).flatMap(([key, sentence]) => {
      const permission = /^NS(\w+)UsageDescription$/.exec(key)?.[1];
      return permission ? [[permission, sentence]] : [];
    });
    const ours = expect.stringMatching(/^Saltmere .+\.$/);
    expect(Object.fromEntries(sentences)).toEqual({
      Calendars: ours,
      CalendarsFullAccess: ours,
      Camera: ours,
      LocationWhenInUse: ours,
      PhotoLibrary: ours,
      // Never asked for: the App Store wants a sentence for all that a linked library could ask.
      LocationAlways: ours,
      LocationAlwaysAndWhenInUse: ours,
      Motion: ours,
      Reminders: ours,
      RemindersFullAccess: ours,
    });
  });
});

describe('the Android project', () => {
  it('takes the schemes, and of the web domain only events and Vaduvodus', () => {
    // Filters without data add no link. A host or path prefix that is not set becomes an empty
    // text, so a filter with a scheme alone ends in a bare "://".
    const filters: { data?: Element[] }[] = manifest.application[0].activity[0]['intent-filter'];
    const links = filters
      .flatMap(({ data = [] }) => data)
      .map(
        ({ $ }) =>
          `${$['android:scheme']}://${$['android:host'] ?? ''}${$['android:pathPrefix'] ?? ''}`,
      );
    expect(links).toEqual([
      ...SCHEMES.map((scheme) => `${scheme}://`),
      'https://coast.example/event/',
      'https://coast.example/vaduvodu/',
    ]);
  });

  it('has no permission that the app does not use', () => {
    const named: Element[] = manifest['uses-permission'];
    const permissions = new Set(Object.keys(dependencies).flatMap(permissionsOfLibrary));
    for (const { $ } of named) permissions.add($['android:name']!);
    // Removal needs a loop of its own after the additions: an entry marked "remove" is itself in
    // the list, so the loop above has just added its name.
    for (const { $ } of named)
      if ($['tools:node'] === 'remove') permissions.delete($['android:name']!);

    expect([...permissions].map((name) => name.replace('android.permission.', '')).sort()).toEqual([
      'ACCESS_COARSE_LOCATION',
      'ACCESS_NETWORK_STATE',
      'CAMERA',
      'INTERNET',
      'POST_NOTIFICATIONS',
      // This one and the last are for photos, up to Android 12 only.
      'READ_EXTERNAL_STORAGE',
      'RECEIVE_BOOT_COMPLETED',
      'SCHEDULE_EXACT_ALARM',
      'VIBRATE',
      'WRITE_EXTERNAL_STORAGE',
    ]);
  });
});

/** The build merges each library's manifest into the app's. */
function permissionsOfLibrary(library: string): string[] {
  const file = `node_modules/${library}/android/src/main/AndroidManifest.xml`;
  // A package without an Android manifest at this path, such as one of plain JavaScript, adds no
  // permissions.
  if (!existsSync(file)) return [];
  const uses = readFileSync(file, 'utf8').matchAll(/<uses-permission[^>]*android:name="([^"]+)"/g);
  return [...uses].map(([, name]) => name!);
}
