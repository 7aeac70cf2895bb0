/** Jest has no `import()` of its own: late parts load the way that all others do. */
const lateByRequire = ({ template }) => {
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
  return { presets: ['babel-preset-expo'], env: { test: { plugins: [lateByRequire] } } };
};
