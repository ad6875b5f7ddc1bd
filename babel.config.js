module.exports = (api) => {
  api.cache(true);
  return {
    presets: ['babel-preset-expo'],
    // Takes only the material components in use; the library's index would bring all of them into every start.
    env: { production: { plugins: ['react-native-paper/babel'] } },
  };
};
