const { readFileSync } = require('node:fs');
const { join } = require('node:path');

const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Build settings and the app's configuration are written into the transformed files, which the
// cache knows by their source alone: without this, a build could carry those of the one before it.
const settings = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
const appConfig = readFileSync(join(__dirname, 'app.config.ts'), 'utf8');
config.cacheVersion = JSON.stringify([config.cacheVersion, settings.sort(), appConfig]);

// A module runs when something of it is first used, not when it is imported: what the first screen
// does not draw costs the start nothing.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});

module.exports = config;
