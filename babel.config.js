module.exports = api => {
  api.cache(true);
  return {
    presets: ['babel-preset-expo'],
    // Screens load on their first visit; the test runner can't import while it runs.
    env: {test: {plugins: ['@babel/plugin-transform-dynamic-import']}},
  };
};
