const { readFileSync } = require('node:fs');

/** `import text from 'package/file.js' with { type: 'text' }` gives the file's text, and runs none of it. */
module.exports = ({ types }) => ({
  name: 'inline-text',
  visitor: {
    ImportDeclaration(path, { filename }) {
      const isText = path.node.attributes?.some(
        ({ key, value }) => key.name === 'type' && value.value === 'text',
      );
      if (!isText) return;
      const file = require.resolve(path.node.source.value, { paths: [filename] });
      const text = types.stringLiteral(readFileSync(file, 'utf8'));
      const name = path.node.specifiers[0].local;
      path.replaceWith(types.variableDeclaration('const', [types.variableDeclarator(name, text)]));
    },
  },
});
