module.exports = (api) => {
  api.cache(true);
  // The second loads each ready-made control by itself, not the whole kit with the first.
  return { presets: ['babel-preset-expo'], plugins: ['react-native-paper/babel'] };
};
