/** Jest does not support `import()`, so lazy imports become `require`. */
const importByRequire = ({ template }) => {
  const load = template.expression(
    'Promise.resolve().then(() => require(FILE)).then((part) => part.__esModule ? part : { default: part })',
  );
  return {
    visitor: {
      Import: ({ parentPath }) =>
        void parentPath.replaceWith(load({ FILE: parentPath.node.arguments[0] })),
    },
  };
};

module.exports = (api) => {
  api.cache(true);
  return { presets: ['babel-preset-expo'], env: { test: { plugins: [importByRequire] } } };
};
