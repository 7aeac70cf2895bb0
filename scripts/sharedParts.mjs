import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const FOLDER = '/_expo/static/js/web/';
/** What is shared by the same parts and weighs more than this gets a script of its own. */
const OWN_SCRIPT = 40_000;

/** The modules of a script: their code, their number, and those they need at once. */
function readModules(text) {
  return text.split(/\n(?=__d\()/).map((code) => {
    const end = /,(\d+),(\[[\d,]*\]|\{.*\})\);?\s*$/.exec(code);
    if (!end) throw new Error(`The bundler writes its modules in a new way: ${code.slice(-80)}`);
    const { paths = {}, ...needed } = JSON.parse(end[2]);
    const needs = Object.values(needed).filter((id) => !(id in paths));
    return { code, id: Number(end[1]), needs };
  });
}

/**
 * The bundler puts all that two late parts of the app share into one script, and the page waits for
 * it. This takes that script apart, so that a part brings along what it needs when it is opened.
 * `sharedParts.web.ts` reads the list that is left in the page.
 */
export function deferSharedParts(output) {
  const page = join(output, 'index.html');
  const html = readFileSync(page, 'utf8');
  const tag = /<script src="([^"]*\/__common-[^"]*)" defer><\/script>/.exec(html);
  if (!tag) return;

  const read = (file) => readModules(readFileSync(join(output, file), 'utf8'));
  const shared = new Map(
    read(tag[1]).map((module) => [module.id, { ...module, users: new Set() }]),
  );
  const parts = readdirSync(join(output, FOLDER))
    .map((name) => FOLDER + name)
    .filter((file) => file.endsWith('.js') && !html.includes(file));

  for (const part of parts) {
    const reach = (needs) => {
      for (const module of needs.map((id) => shared.get(id))) {
        if (!module || module.users.has(part)) continue;
        module.users.add(part);
        reach(module.needs);
      }
    };
    for (const { needs } of read(part)) reach(needs);
  }

  const groups = {};
  for (const module of shared.values()) (groups[[...module.users].join()] ??= []).push(module);
  const weight = (modules) => modules.reduce((sum, { code }) => sum + code.length, 0);
  const heavy = Object.values(groups).filter((modules) => weight(modules) > OWN_SCRIPT);
  const light = [...shared.values()].filter((module) => !heavy.flat().includes(module));

  const needs = Object.fromEntries(parts.map((part) => [part, []]));
  for (const modules of [...heavy, light]) {
    const code = modules.map((module) => module.code).join('\n');
    const hash = createHash('sha256').update(code).digest('hex').slice(0, 32);
    const file = `${FOLDER}shared-${hash}.js`;
    writeFileSync(join(output, file), code);
    const users = new Set(modules.flatMap((module) => [...module.users]));
    for (const part of users) needs[part].push(file);
  }
  rmSync(join(output, tag[1]));
  const list = `<script>globalThis.sharedParts=${JSON.stringify(needs)}</script>`;
  writeFileSync(
    page,
    html.replace(tag[0], () => list),
  );
}
