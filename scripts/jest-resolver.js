const resolveForNative = require('@react-native/jest-preset/jest/resolver.js');

/** Animations run on the one thread that tests have, as they do in the browser. */
module.exports = (request, options) => {
  const aboutWorklets = [request, options.basedir].some((path) =>
    path.includes('react-native-worklets'),
  );
  return resolveForNative(request, {
    ...options,
    extensions: aboutWorklets
      ? options.extensions?.filter((ending) => !ending.includes('native'))
      : options.extensions,
  });
};
