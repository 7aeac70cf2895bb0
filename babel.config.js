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

/**
 * Changes `yield* call(…)` of typed-redux-saga, which only adds types, into `yield call(…)` of
 * redux-saga. The bytecode for phones gets 0.3 MB smaller.
 */
const yieldEffects = ({ template }) => {
  const effect = template.expression("require('redux-saga/effects').NAME");
  return {
    visitor: {
      YieldExpression({ node, scope }) {
        const { name } = node.argument?.callee ?? {};
        const source = name && scope.getBinding(name)?.path.parent.source;
        if (!node.delegate || source?.value !== 'typed-redux-saga') return;
        node.delegate = false;
        node.argument.callee = effect({ NAME: name });
      },
    },
  };
};

module.exports = (api) => {
  api.cache(true);
  return {
    presets: ['babel-preset-expo'],
    plugins: [yieldEffects],
    env: { test: { plugins: [importByRequire] } },
  };
};
