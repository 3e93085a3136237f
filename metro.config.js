const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

/** A module runs when something of it is first used, not when the file that imports it does: the start runs a part of the code. */
const getTransformOptions = async () => ({ transform: { inlineRequires: true } });

module.exports = { ...config, transformer: { ...config.transformer, getTransformOptions } };
