const path = require('node:path');
const {getDefaultConfig} = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The sandbox, the journeys and the picture workshop are never part of the app.
const outside = ['sandbox', 'e2e', 'scripts', 'dist', '.cache'].map(
  folder => new RegExp(`^${path.join(__dirname, folder).replace(/[.\\]/g, '\\$&')}[/\\\\]`),
);
config.resolver.blockList = [...outside, ...[config.resolver.blockList ?? []].flat()];

// Fonts for browsers.
config.resolver.assetExts.push('woff2');

// A module runs when something first needs it, so that a start doesn't pay for screens that come later.
config.transformer.getTransformOptions = async () => ({transform: {inlineRequires: true}});

module.exports = config;
