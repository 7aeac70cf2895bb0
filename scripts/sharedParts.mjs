import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const FOLDER = '/_expo/static/js/web/';
/** The parts that every visit begins with: they bring nothing along that only others need. */
const FIRST_PARTS = /\/(HomeScene|LoadingSceneAnimation)-/;
/** What is shared by the same parts and weighs more than this gets a script of its own. */
const OWN_SCRIPT = 40_000;

const hashOf = (code) => createHash('sha256').update(code).digest('hex').slice(0, 32);

/** Each module ends in its number and those of what it needs; `paths` names the scripts of late parts. */
const moduleEnd = /,(\d+),(\[[\d,]*\]|\{[^{}]*"paths":\{[^{}]*\}\})\);?\s*$/;

/** The modules of a script: their code, their number, and those they need at once. */
function readModules(text) {
  return text.split(/\n(?=__d\()/).map((code) => {
    const end = moduleEnd.exec(code);
    if (!end) throw new Error(`The bundler writes its modules in a new way: ${code.slice(-80)}`);
    const { paths = {}, ...needed } = JSON.parse(end[2]);
    const needs = Object.values(needed).filter((id) => !(id in paths));
    return { code, id: Number(end[1]), needs };
  });
}

/**
 * The first script's late imports of shared modules, such as a package. The bundler names no script
 * for these: it expects the shared ones to be there from the start.
 */
function readLateImports(text, shared) {
  return text.split('\n').flatMap((line) => {
    const map = moduleEnd.exec(line)?.[2];
    if (!map?.startsWith('{')) return [];
    const { paths, ...needed } = JSON.parse(map);
    const ids = Object.values(needed).filter((id) => shared.has(id));
    return ids.length > 0 ? [{ line, map, ids, needed, paths }] : [];
  });
}

/**
 * Browsers compile a function in parentheses while the script still arrives, and any other one only
 * when it is called: a fifth of the time that the first script runs.
 */
const compiledOnArrival = (text) =>
  text
    .split(/\n(?=__d\(|__r\()/)
    .map((code) => {
      const end = moduleEnd.exec(code);
      return end ? `__d((${code.slice('__d('.length, end.index)})${code.slice(end.index)}` : code;
    })
    .join('\n');

/**
 * The bundler puts all that two late parts of the app share into one script, and the page waits for
 * it. This takes that script apart, so that a part brings along what it needs when it is opened.
 * `sharedParts.web.ts` reads the list that is left in the page.
 */
export function deferSharedParts(output) {
  const page = join(output, 'index.html');
  let html = readFileSync(page, 'utf8');
  const tag = /<script src="([^"]*\/__common-[^"]*)" defer><\/script>/.exec(html);
  if (!tag) return;

  const readScript = (file) => readFileSync(join(output, file), 'utf8');
  const shared = new Map(
    readModules(readScript(tag[1])).map((module) => [module.id, { ...module, users: new Set() }]),
  );
  /** Notes who uses these modules, and all that they need in turn. */
  const reach = (user, ids) => {
    for (const module of ids.map((id) => shared.get(id))) {
      if (!module || module.users.has(user)) continue;
      module.users.add(user);
      reach(user, module.needs);
    }
  };

  const parts = readdirSync(join(output, FOLDER))
    .map((name) => FOLDER + name)
    .filter((file) => file.endsWith('.js') && !html.includes(file));
  for (const part of parts) {
    for (const { needs } of readModules(readScript(part))) reach(part, needs);
  }

  const first = /<script src="([^"]*\/index-[^"]*)" defer><\/script>/.exec(html)[1];
  const lateImports = readLateImports(readScript(first), shared);
  for (const id of lateImports.flatMap(({ ids }) => ids)) reach(id, [id]);

  const groups = {};
  for (const module of shared.values()) (groups[[...module.users].join()] ??= []).push(module);
  const weight = (modules) => modules.reduce((sum, { code }) => sum + code.length, 0);
  const heavy = Object.values(groups).filter((modules) => weight(modules) > OWN_SCRIPT);
  const light = [...shared.values()].filter((module) => !heavy.flat().includes(module));
  const isNeededFirst = ({ users }) => [...users].some((user) => FIRST_PARTS.test(user));
  const scripts = [
    ...heavy,
    light.filter(isNeededFirst),
    light.filter((module) => !isNeededFirst(module)),
  ];

  /** For each late part, and each module that the first script imports late. */
  const scriptsFor = new Map();
  const scriptOf = new Map();
  for (const modules of scripts) {
    const code = modules.map((module) => module.code).join('\n');
    const file = `${FOLDER}shared-${hashOf(code)}.js`;
    writeFileSync(join(output, file), code);
    for (const { id, users } of modules) {
      scriptOf.set(id, file);
      for (const user of users) scriptsFor.set(user, (scriptsFor.get(user) ?? new Set()).add(file));
    }
  }
  rmSync(join(output, tag[1]));

  const list = {};
  const addToList = (file, user) => {
    const others = [...(scriptsFor.get(user) ?? [])].filter((other) => other !== file);
    if (others.length > 0) list[file] = [...new Set([...(list[file] ?? []), ...others])];
  };
  for (const part of parts) addToList(part, part);

  let code = readScript(first);
  for (const { line, ids, needed, paths, map } of lateImports) {
    for (const id of ids) {
      paths[id] = scriptOf.get(id);
      addToList(paths[id], id);
    }
    code = code.replace(line, () => line.replace(map, () => JSON.stringify({ ...needed, paths })));
  }
  code = compiledOnArrival(code);
  // Browsers keep a script for as long as its name stays the same.
  const renamed = `${FOLDER}index-${hashOf(code)}.js`;
  rmSync(join(output, first));
  writeFileSync(join(output, renamed), code);

  html = html
    .replace(tag[0], () => `<script>globalThis.sharedParts=${JSON.stringify(list)}</script>`)
    .replace(first, renamed);
  writeFileSync(page, html);
}
