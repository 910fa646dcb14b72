module.exports = (api) => ({
  presets: ['babel-preset-expo'],
  plugins: [
    './scripts/inlineText.cjs',
    // Jest has no module loader for `import()`, which is how every screen is loaded.
    ...(api.env('test') ? ['dynamic-import-node'] : []),
  ],
});
