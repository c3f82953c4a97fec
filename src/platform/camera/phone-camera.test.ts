/*
 * Checks when the phone's camera library is loaded, and what callers get when it can't be. Each
 * test calls start for a fresh copy of the module, because phoneCamera keeps its first answer,
 * null included, as long as the module lives.
 */
import type * as PhoneCamera from '@/platform/camera/phone-camera';

/** As at the app's start, in a build whose native modules and camera library are these. */
function start(nativeModules: string[], library: () => object) {
  const loadLibrary = jest.fn(library);
  jest.resetModules();
  // doMock is not hoisted as mock is, so the factory can use the arguments of start.
  jest.doMock('expo', () => ({
    requireOptionalNativeModule: (name: string) => (nativeModules.includes(name) ? {} : null),
  }));
  jest.doMock('expo-camera', loadLibrary);
  const { phoneCamera } = jest.requireActual<typeof PhoneCamera>('@/platform/camera/phone-camera');
  return { phoneCamera, loadLibrary };
}

it('loads the library only when the camera is first asked for', async () => {
  const Camera = { getCameraPermissionsAsync: async () => ({ granted: true }) };
  const { phoneCamera, loadLibrary } = start(['ExpoCamera'], () => ({ Camera }));
  expect(loadLibrary).not.toHaveBeenCalled();
  expect(await phoneCamera()?.permission()).toEqual({ granted: true });
});

// The last column counts loads: 0 where the missing native module ends the attempt early, 1 where
// the library throws.
it.each([
  ['without its native module', [], 0],
  ['whose library fails to load', ['ExpoCamera'], 1],
])('has no camera in a build %s, and tries no second time', (_build, nativeModules, loads) => {
  const { phoneCamera, loadLibrary } = start(nativeModules, () => {
    throw new Error('Cannot find native module');
  });
  expect([phoneCamera(), phoneCamera()]).toEqual([null, null]);
  expect(loadLibrary).toHaveBeenCalledTimes(loads);
});
