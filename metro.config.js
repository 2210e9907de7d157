const path = require('node:path');
const {getDefaultConfig} = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The sandbox, the journeys, the phones and the picture workshop are never part of the app.
const outside = ['sandbox', 'e2e', 'phones', 'scripts', 'dist', '.cache'].map(
  folder => new RegExp(`^${path.join(__dirname, folder).replace(/[.\\]/g, '\\$&')}[/\\\\]`),
);
config.resolver.blockList = [...outside, ...[config.resolver.blockList ?? []].flat()];

// For browsers: fonts, and the program that reads codes.
config.resolver.assetExts.push('woff2', 'wasm');

// Modules of the library that draws the app in browsers, and ours in their place. Each says why.
const replaced = {
  VirtualizedListCellRenderer: path.join(__dirname, 'src/native/listCell.web.ts'),
  createDOMProps: path.join(__dirname, 'src/native/attributes.web.ts'),
  normalizeValueWithProperty: path.join(__dirname, 'src/native/textSize.web.ts'),
  objectSpread2: path.join(__dirname, 'src/native/objectSpread.web.ts'),
  useElementLayout: path.join(__dirname, 'src/native/viewSize.web.ts'),
};
config.resolver.resolveRequest = (context, name, platform) => {
  const own = /[\\/]react-native-web[\\/]/.test(context.originModulePath) && replaced[path.basename(name)];
  return context.resolveRequest(context, own || name, platform);
};

// A module runs when something first needs it, so that a start doesn't pay for screens that come later.
config.transformer.getTransformOptions = async () => ({transform: {inlineRequires: true}});

// What a phone's build is given stands in its modules, so another build can't take them from the cache.
config.cacheVersion = [config.cacheVersion, process.env.EXPO_PUBLIC_TAVRIN_BUILD].join();

module.exports = config;
