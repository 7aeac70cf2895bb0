// npx tsx scripts/bench/dataReply.ts: how long the app needs for a full data reply, and for `JSON.parse` alone.
import { build } from 'esbuild';
import { execFileSync } from 'node:child_process';
import { join } from 'node:path';

type DataReplyFigures = {
  records: number;
  kilobytes: number;
  /** Milliseconds for `JSON.parse` of the reply's text alone. */
  parse: number;
  /** Milliseconds of work until the last list is in the store, including parsing. */
  processing: number;
  /** Milliseconds during which the page could not answer a touch. */
  longestBlock: number;
};

const root = join(__dirname, '../..');

/** Bundles the browser version of the app's code for Node and lets it process a reply. */
export async function measureDataReply(): Promise<DataReplyFigures> {
  const program = join(root, '.cache/bench/dataReply.cjs');
  await build({
    absWorkingDir: root,
    entryPoints: ['scripts/bench/dataReplyRun.ts'],
    outfile: program,
    bundle: true,
    platform: 'node',
    mainFields: ['browser', 'module', 'main'],
    resolveExtensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.js', '.json'],
    alias: { 'react-native': 'react-native-web' },
    loader: { '.js': 'jsx', '.png': 'empty', '.webp': 'empty' },
    define: {
      __DEV__: 'false',
      'process.env.NODE_ENV': '"production"',
      'process.env.EXPO_OS': '"web"',
    },
    logLevel: 'error',
  });
  const answer = execFileSync(process.execPath, [program], { encoding: 'utf8' });
  return JSON.parse(answer) as DataReplyFigures;
}

async function print() {
  const { records, kilobytes, parse, processing, longestBlock } = await measureDataReply();
  console.log(`${records} records, ${kilobytes} kB`);
  console.log(`JSON.parse alone   ${parse.toFixed(0)} ms`);
  console.log(
    `processing         ${processing.toFixed(0)} ms, ${(processing / parse).toFixed(1)} times that`,
  );
  console.log(`longest block      ${longestBlock.toFixed(0)} ms`);
}

if (require.main === module) void print();
