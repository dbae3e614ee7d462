const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The edition's document is part of the bundle, so each edition has a cache of its own.
config.cacheVersion = process.env.EDITION ?? '';

// A module runs when it is first used, so a screen costs nothing until it is opened.
config.transformer.getTransformOptions = async () => ({
  transform: { inlineRequires: true },
});

module.exports = config;
