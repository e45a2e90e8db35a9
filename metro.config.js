const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
const inherited = config.transformer.getTransformOptions;

// Expo leaves inline requires off; with them a screen's modules run when it is first opened, not at start.
config.transformer.getTransformOptions = async (...args) => {
  const options = await inherited?.(...args);
  return {
    ...options,
    transform: { ...options?.transform, experimentalImportSupport: true, inlineRequires: true },
  };
};

module.exports = config;
