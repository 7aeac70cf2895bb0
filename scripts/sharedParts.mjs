import { createHash } from 'node:crypto';
import { readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

const FOLDER = '/_expo/static/js/web/';
/** These parts are loaded at every start, so they must not load modules that only others need. */
const FIRST_PARTS = /\/(HomeScene|LoadingSceneAnimation)-/;
/** Modules that the same parts share get a separate script if they have more characters than this. */
const OWN_SCRIPT = 40_000;

/** For the names of scripts: browsers cache scripts by name. */
export const hashOf = (code) => createHash('sha256').update(code).digest('hex').slice(0, 32);

/** Each module ends with its id and the ids that it needs. `paths` has the scripts of lazy parts. */
const moduleEnd = /,(\d+),(\[[\d,]*\]|\{[^{}]*"paths":\{[^{}]*\}\})\);?\s*$/;

/** The modules of a script: the code, the id, and the ids that are needed immediately. */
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
 * Lazy imports of shared modules in the first script, for example of a package. The bundler gives no
 * script for these, because it expects the shared modules to be loaded at the start.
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
 * The bundler puts all modules that several lazy parts share into one script, and the page waits for
 * it. This function divides that script, so that each part loads only what it needs, when it opens.
 * `sharedParts.web.ts` reads the list that is written into the page.
 */
export function deferSharedParts(output) {
  const page = join(output, 'index.html');
  const html = readFileSync(page, 'utf8');
  const tag = /<script src="([^"]*\/__common-[^"]*)" defer><\/script>/.exec(html);
  if (!tag) return;

  const readScript = (file) => readFileSync(join(output, file), 'utf8');
  const shared = new Map(
    readModules(readScript(tag[1])).map((module) => [module.id, { ...module, users: new Set() }]),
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
  for (const part of parts) {
    for (const { needs } of readModules(readScript(part))) addUser(part, needs);
  }

  const first = /<script src="([^"]*\/index-[^"]*)" defer><\/script>/.exec(html)[1];
  const lateImports = readLateImports(readScript(first), shared);
  for (const id of lateImports.flatMap(({ ids }) => ids)) addUser(id, [id]);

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
  writeFileSync(join(output, first), code);

  const listScript = `<script>globalThis.sharedParts=${JSON.stringify(list)}</script>`;
  writeFileSync(
    page,
    html.replace(tag[0], () => listScript),
  );
}
