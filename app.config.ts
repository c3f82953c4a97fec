import type { ExpoConfig } from 'expo/config';

const BRAND_NAVY = '#0B2D4B';
const LOCATION_USE = 'Saltmere uses your approximate location to show what’s on near you.';
const CAMERA_USE = 'Saltmere uses the camera to photograph event flyers and sightings.';

const WEB_HOST = new URL(process.env.EXPO_PUBLIC_WEB_ORIGIN?.trim() || 'https://saltmere.example')
  .hostname;

const config: ExpoConfig = {
  name: 'Saltmere',
  slug: 'saltmere',
  version: '1.0.0',
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  icon: './assets/images/icon.png',
  scheme: ['zoruderudavidu', 'dezevovavidaru-dev', 'zoruderudavidu-dev', 'zoruderudavidu-vaduvodu'],
  ios: {
    bundleIdentifier: 'com.example.saltmere',
    supportsTablet: true,
    associatedDomains: [`applinks:${WEB_HOST}`],
    infoPlist: {
      ITSAppUsesNonExemptEncryption: false,
      LSApplicationQueriesSchemes: ['uber', 'lyft'],
    },
  },
  android: {
    package: 'com.example.saltmere',
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        // The domain's other pages, such as the Terms, stay in the browser.
        data: ['/event/', '/vaduvodu/'].map((pathPrefix) => ({
          scheme: 'https',
          host: WEB_HOST,
          pathPrefix,
        })),
      },
    ],
    adaptiveIcon: {
      foregroundImage: './assets/images/adaptive-icon.png',
      backgroundColor: BRAND_NAVY,
    },
    // Without it Android may hold a reminder back until after the event has begun.
    permissions: ['android.permission.SCHEDULE_EXACT_ALARM'],
    blockedPermissions: [
      // An approximate location is all that the app asks for.
      'android.permission.ACCESS_FINE_LOCATION',
      // The calendar's own form adds an event: the app itself reads and writes none.
      'android.permission.READ_CALENDAR',
      'android.permission.WRITE_CALENDAR',
      // Only development draws over other apps.
      'android.permission.SYSTEM_ALERT_WINDOW',
    ],
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/images/favicon.png' },
  plugins: [
    // The toolkit's own list of all pages is none of the app's. The benchmark builds other routes.
    ['expo-router', { sitemap: false, root: process.env.SALTMERE_ROUTES ?? 'src/app' }],
    [
      'expo-splash-screen',
      {
        image: './assets/images/splash-icon.png',
        backgroundColor: BRAND_NAVY,
        imageWidth: 140,
      },
    ],
    // For the navy of the splash.
    ['expo-status-bar', { style: 'light' }],
    [
      'expo-location',
      {
        locationWhenInUsePermission: LOCATION_USE,
        // Asked for by the App Store because the toolkit could use them.
        locationAlwaysPermission: LOCATION_USE,
        locationAlwaysAndWhenInUsePermission: LOCATION_USE,
        motionUsagePermission: 'Saltmere does not use your movements.',
      },
    ],
    [
      'expo-image-picker',
      {
        photosPermission:
          'Saltmere uses the photos you choose to share event flyers and sightings.',
        cameraPermission: CAMERA_USE,
        microphonePermission: false,
      },
    ],
    [
      'expo-camera',
      {
        cameraPermission: CAMERA_USE,
        microphonePermission: false,
        recordAudioAndroid: false,
        barcodeScannerEnabled: false,
      },
    ],
    [
      'expo-calendar',
      {
        calendarPermission: 'Saltmere adds the events you choose to your calendar.',
        remindersPermission: 'Saltmere does not use your reminders.',
      },
    ],
    ['expo-notifications', { icon: './assets/images/notification-icon.png', color: BRAND_NAVY }],
    ['expo-secure-store', { faceIDPermission: false }],
    [
      'react-native-maps',
      { androidGoogleMapsApiKey: process.env.EXPO_PUBLIC_ANDROID_MAPS_KEY?.trim() },
    ],
    'expo-web-browser',
    'expo-font',
  ],
  experiments: { typedRoutes: false, reactCompiler: true },
};

export default config;
