// npm runs this after each installation.
import { readFileSync, writeFileSync } from 'node:fs';

const VERSION = '5.0.13';

// react-native-date-picker names a class that React Native cannot use in the way it asks for. Debug
// builds for iPhones then start with an error. Without the name, React Native finds the class itself.
const file = new URL('../node_modules/react-native-date-picker/package.json', import.meta.url);
const about = JSON.parse(readFileSync(file, 'utf8'));
if (about.version !== VERSION) {
  throw new Error(
    `react-native-date-picker is no longer ${VERSION}. If its codegenConfig.ios.modulesProvider still names a class without the method getTurboModule, change the version in scripts/patchPackages.mjs; otherwise remove the patch.`,
  );
}
delete about.codegenConfig.ios.modulesProvider;
writeFileSync(file, `${JSON.stringify(about, null, 2)}\n`);
