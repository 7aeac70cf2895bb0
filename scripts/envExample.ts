// npx tsx scripts/envExample.ts: writes .env.example from the table of settings.
import { writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { describeSettings } from '../src/platform/buildValues';

writeFileSync(join(__dirname, '../.env.example'), describeSettings());
