const { projects, ...others } = require('../jest.config.js');

module.exports = {
  ...others,
  testTimeout: 1_200_000,
  projects: projects.map((project) => ({
    ...project,
    testEnvironment: `${__dirname}/environment.cjs`,
    testMatch: ['<rootDir>/phone-tests/look/steps.tsx'],
    // The first transform that matches wins.
    transform: { '\\.(png|jpe?g|webp|gif)$': `${__dirname}/asset.cjs`, ...project.transform },
  })),
};
