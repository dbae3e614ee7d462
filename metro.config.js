const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The edition's document is part of the bundle, so each edition needs its own cache.
config.cacheVersion = process.env.EDITION ?? '';

// Modules run when they are first used, so screens cost nothing until they are opened.
config.transformer.getTransformOptions = async () => ({
  transform: { inlineRequires: true },
});

module.exports = config;
