import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const FOLDER = '/_expo/static/js/web/';
/** These parts are loaded at every start, so they must not load modules that only others need. */
const FIRST_PARTS = ['HomeScene', 'LoadingSceneAnimation'];
/** Modules that the same parts share get a separate script if they have more characters than this. */
const OWN_SCRIPT = 40_000;

/** For the names of scripts: browsers cache scripts by name. */
export const hashOf = (code) => createHash('sha256').update(code).digest('hex').slice(0, 32);

/** Otherwise a new version of the bundler would switch these steps off, or break the app, unnoticed. */
const unknownFormat = (found) =>
  new Error(
    `The bundler's output has a new form: ${found}\n` +
      'Change scripts/sharedParts.mjs and scripts/compileEarly.mjs, or leave out both in scripts/build.mjs: the app only starts more slowly without them.',
  );

/** Finds a script of the page by the beginning of its name. */
export function findScript(html, name) {
  const tag = new RegExp(`<script src="([^"]*/${name}-[^"]*)" defer></script>`).exec(html);
  if (!tag) throw unknownFormat(`the page has no script "${name}"`);
  return { tag: tag[0], file: tag[1] };
}

/** Divides a script into its modules. After them, the first script has the calls that start the app. */
export function splitScript(text) {
  const pieces = text.split(/\n(?=__[dr]\()/);
  const unknown = pieces.find((piece) => !/^__[dr]\(/.test(piece));
  if (unknown !== undefined) throw unknownFormat(`a module begins with "${unknown.slice(0, 40)}"`);
  return pieces;
}

/** Each module ends with its id and the ids that it needs. `paths` has the scripts of lazy parts. */
const moduleEnd = /,(\d+),(\[[\d,]*\]|\{[^{}]*"paths":\{[^{}]*\}\})\);?\s*$/;

/** The modules of a script: the code, the id, and the ids that are needed immediately. */
function readModules(text) {
  const modules = splitScript(text).filter((code) => code.startsWith('__d('));
  return modules.map((code) => {
    const end = moduleEnd.exec(code);
    if (!end) throw unknownFormat(`a module ends with "${code.slice(-80)}"`);
    const { paths = {}, ...needed } = JSON.parse(end[2]);
    const needs = Object.values(needed).filter((id) => !(id in paths));
    return { code, id: Number(end[1]), needs };
  });
}

/**
 * Lazy imports of shared modules in the first script, for example of a package. The bundler gives no
 * script for these, because it expects the shared modules to be loaded at the start.
 */
function readLateImports(text, shared) {
  return readModules(text).flatMap(({ code }) => {
    const map = moduleEnd.exec(code)[2];
    if (!map.startsWith('{')) return [];
    const { paths, ...needed } = JSON.parse(map);
    const ids = Object.values(needed).filter((id) => shared.has(id));
    return ids.length > 0 ? [{ code, map, ids, needed, paths }] : [];
  });
}

/**
 * The bundler puts all modules that several lazy parts share into one script, and the page waits for
 * it. This function divides that script, so that each part loads only what it needs, when it opens.
 * `sharedParts.web.ts` reads the list that is written into the page.
 */
export function deferSharedParts(output) {
  const page = join(output, 'index.html');
  const html = readFileSync(page, 'utf8');
  const common = findScript(html, '__common');
  const first = findScript(html, 'index').file;

  const readScript = (file) => readFileSync(join(output, file), 'utf8');
  const shared = new Map(
    readModules(readScript(common.file)).map((module) => [
      module.id,
      { ...module, users: new Set() },
    ]),
  );
  /** Adds `user` to these modules and to all modules that they need. */
  const addUser = (user, ids) => {
    for (const module of ids.map((id) => shared.get(id))) {
      if (!module || module.users.has(user)) continue;
      module.users.add(user);
      addUser(user, module.needs);
    }
  };

  const parts = readdirSync(join(output, FOLDER))
    .map((name) => FOLDER + name)
    .filter((file) => file.endsWith('.js') && !html.includes(file));
  const firstParts = FIRST_PARTS.map((name) => {
    const part = parts.find((file) => file.startsWith(`${FOLDER}${name}-`));
    if (!part) throw unknownFormat(`there is no script "${name}"`);
    return part;
  });
  for (const part of parts) {
    for (const { needs } of readModules(readScript(part))) addUser(part, needs);
  }

  const lateImports = readLateImports(readScript(first), shared);
  for (const id of lateImports.flatMap(({ ids }) => ids)) addUser(id, [id]);

  const groups = {};
  for (const module of shared.values()) (groups[[...module.users].join()] ??= []).push(module);
  const weight = (modules) => modules.reduce((sum, { code }) => sum + code.length, 0);
  const heavy = Object.values(groups).filter((modules) => weight(modules) > OWN_SCRIPT);
  const light = [...shared.values()].filter((module) => !heavy.flat().includes(module));
  const isNeededFirst = ({ users }) => firstParts.some((part) => users.has(part));
  const scripts = [
    ...heavy,
    light.filter(isNeededFirst),
    light.filter((module) => !isNeededFirst(module)),
  ];

  /** The shared scripts for each lazy part and for each lazy module of the first script. */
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
  rmSync(join(output, common.file));

  const list = {};
  const addToList = (file, user) => {
    const others = [...(scriptsFor.get(user) ?? [])].filter((other) => other !== file);
    if (others.length > 0) list[file] = [...new Set([...(list[file] ?? []), ...others])];
  };
  for (const part of parts) addToList(part, part);

  let start = readScript(first);
  for (const { code, ids, needed, paths, map } of lateImports) {
    for (const id of ids) {
      paths[id] = scriptOf.get(id);
      addToList(paths[id], id);
    }
    const changed = code.replace(map, () => JSON.stringify({ ...needed, paths }));
    start = start.replace(code, () => changed);
  }
  writeFileSync(join(output, first), start);

  const listScript = `<script>globalThis.sharedParts=${JSON.stringify(list)}</script>`;
  writeFileSync(
    page,
    html.replace(common.tag, () => listScript),
  );
}
