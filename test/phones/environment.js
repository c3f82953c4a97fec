const { startBackendProcess } = require('../../backend/own-process');
const NativeEnvironment = require('../../scripts/jest-environment');

/** Gives each test file a backend of its own, and what the preset takes away to reach it. */
module.exports = class PhoneEnvironment extends NativeEnvironment {
  async setup() {
    await super.setup();
    this.backend = await startBackendProcess();
    this.global.machine = { fetch, Response, setTimeout };
    Object.assign(this.global.process.env, {
      EXPO_PUBLIC_BACKEND_URL: this.backend.url,
      EXPO_PUBLIC_BACKEND_PUBLISHABLE_KEY: 'local-publishable-key',
      EXPO_PUBLIC_WEB_ORIGIN: this.backend.url,
      EXPO_PUBLIC_FACEBOOK_SERVICE_URL: 'https://pages.saltmere.test',
      EXPO_PUBLIC_LOCAL_PAGE_SERVICE: 'on',
      EXPO_PUBLIC_ANDROID_MAPS_KEY: 'local-maps-key',
      EXPO_ROUTER_IMPORT_MODE: 'sync',
    });
  }

  async teardown() {
    await this.backend?.stop();
    await super.teardown();
  }
};
