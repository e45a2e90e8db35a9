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

// Builds carry their variables in the code that Metro keeps: another set of them needs code of its own.
const variables = Object.entries(process.env).filter(([name]) => name.startsWith('EXPO_PUBLIC_'));
config.cacheVersion = JSON.stringify(variables.sort());

// The router's native tabs and toolbars bring a megabyte of icon font and their own view library for Android. The
// app draws its own; should it ever use native ones, this goes.
const UNUSED = /^(expo-symbols|react-native-worklets|@expo\/ui(\/.*)?)$/;
const ROUTER = /[\\/]node_modules[\\/]expo-router[\\/]/;
config.resolver.resolveRequest = (context, name, platform) =>
  UNUSED.test(name) && ROUTER.test(context.originModulePath)
    ? { type: 'empty' }
    : context.resolveRequest(context, name, platform);

module.exports = config;
