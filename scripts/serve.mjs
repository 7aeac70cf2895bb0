// npm run serve: serves the built app and the park server at one address. PORT sets the port.
import { build, isBuilt } from './build.mjs';
import './ignoreSettings.cjs';
import { installMissing } from './install.mjs';
import { choosePort } from './ports.mjs';

installMissing();
if (!isBuilt('web')) {
  console.log('Building the app …');
  await build('web').catch((error) => {
    console.error(error.message);
    process.exit(1);
  });
}

const { require: requireTypeScript } = await import('tsx/cjs/api');
const { serveApp } = requireTypeScript('./serveApp.ts', import.meta.url);
const { address } = await serveApp(await choosePort(8080));
console.log(`Velora: ${address}   (the built app and the park server)`);
console.log(`Test accounts, mails and how to make something fail: ${address}/park/`);
