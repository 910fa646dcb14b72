module.exports = (api) => ({
  presets: ['babel-preset-expo'],
  // Jest has no module loader for `import()`, which is how every screen is loaded.
  plugins: api.env('test') ? ['dynamic-import-node'] : [],
});
