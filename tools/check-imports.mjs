// Checks how the source files import each other: only downward through the layers, without run-time cycles between
// files or between features, and windows only by registered name. Type-only imports are free. A model that is reached
// through the registry `GG` counts as an import from its layer, but not in cycles.
import { existsSync, readdirSync, readFileSync } from 'node:fs';
import { basename, dirname, join, relative } from 'node:path';
import { fileURLToPath } from 'node:url';
import { registryChecker } from './registryUses.mjs';

const root = join(dirname(fileURLToPath(import.meta.url)), '..');
const layers = [
  ['engine'],
  ['core'],
  ['net', 'config', 'assets'],
  ['battle'],
  ['ui'],
  ['scene'],
  ['fight'],
  ['shared'],
];
const featureRank = layers.length;
const appRank = featureRank + 1;

function rankOf(file) {
  const [top, folder] = file.split('/');
  if (top !== 'src') return appRank + 1;
  // The application registers the windows and models that these files list.
  if (folder === 'app' || /^src\/\w+\/(windows|pages|models)\.ts$/.test(file)) return appRank;
  // Message numbers and enumerations are plain lists that everyone may read.
  if (/\/(ids|constants)\//.test(file)) return 0;
  const rank = layers.findIndex((names) => names.includes(folder));
  if (rank >= 0) return rank;
  // The types of a feature's tables, too: nothing is left of them at run time.
  return file.endsWith('/tables.ts') ? 0 : featureRank;
}

const folderOf = (file) => file.split('/')[1];
const isOfFeature = (file) => rankOf(file) === featureRank && !file.endsWith('/testing.ts');

/** The battle and everything that stands on maps: it runs in Node.js, so it reaches nothing that draws. */
const simulation = 'src/battle/';
const drawing = /^src\/engine\/(display|ui|render|text|input|clip)\/(?!geometry\.ts)/;

function listFiles(folder, found = []) {
  for (const entry of readdirSync(folder, { withFileTypes: true })) {
    const path = join(folder, entry.name);
    if (entry.isDirectory()) listFiles(path, found);
    else if (/\.ts$/.test(entry.name) && !/\.(test|d)\.ts$/.test(entry.name)) found.push(path);
  }
  return found;
}

const statement = /(?:^|\n)\s*(?:import|export)\s+(type\s)?([^'";]*?\sfrom\s+)?['"]([^'"]+)['"]/g;
const onlyTypes = (clause) => /^\s*\{\s*(type\s+[^,}]+,?\s*)+\}\s+from\s+$/.test(clause ?? '');

function resolveImport(from, name) {
  if (!name.startsWith('.')) return name;
  const base = join(dirname(from), name.replace(/\?.*$/, ''));
  for (const path of [base, `${base}.ts`, join(base, 'index.ts')]) {
    if (/\.\w+$/.test(path) && existsSync(path)) return path;
  }
  return undefined;
}

const problems = [];
const reachUpward = registryChecker(join(root, 'src'), rankOf);
const graph = new Map();
const isTopWindow = new Map();
/** Names of the classes from which those of a file derive. */
const bases = new Map();
for (const folder of ['src', 'server', 'host', 'sample']) {
  for (const path of listFiles(join(root, folder))) {
    const file = relative(root, path);
    const text = readFileSync(path, 'utf8');
    isTopWindow.set(
      file,
      /^(export )?(abstract )?class \w+ extends skinned\(\s*(BaseEuiView|FullView|PopupView)/m.test(text),
    );
    bases.set(
      file,
      [...text.matchAll(/^(?:export )?(?:abstract )?class \w+ extends (\w+)/gm)].map(([, base]) => base),
    );
    if (folder === 'src')
      for (const member of reachUpward(file, text)) problems.push(`${file}: reaches upward, ${member}`);
    const edges = [];
    for (const [, type, clause, name] of text.matchAll(statement)) {
      const target = resolveImport(path, name);
      if (!target) problems.push(`${file}: cannot find "${name}"`);
      else if (!type && !onlyTypes(clause)) edges.push(target.startsWith('/') ? relative(root, target) : target);
    }
    graph.set(file, edges);
  }
}

for (const [file, edges] of graph) {
  for (const target of edges) {
    if (!target.startsWith('src/')) {
      if (file.startsWith('src/') && /^(server|host|sample)\//.test(target))
        problems.push(`${file}: imports ${target}`);
      continue;
    }
    if (file.startsWith('src/') && rankOf(target) > rankOf(file)) problems.push(`${file}: imports upward, ${target}`);
    const mayKnow =
      isTopWindow.get(file) || bases.get(file).includes(basename(target, '.ts')) || rankOf(file) >= appRank;
    if (isTopWindow.get(target) && file.startsWith('src/') && !mayKnow) {
      problems.push(`${file}: imports the window ${target}; open it by its registered name`);
    }
  }
}

const isSimulation = (file) => file.startsWith(simulation) && !file.endsWith('/testing.ts');
for (const start of [...graph.keys()].filter(isSimulation)) {
  const roads = new Map([[start, start]]);
  for (const [file, road] of roads) {
    if (drawing.test(file)) problems.push(`simulation reaches what draws: ${road}`);
    else for (const next of graph.get(file) ?? []) if (!roads.has(next)) roads.set(next, `${road} -> ${next}`);
  }
}

/** Tarjan's strongly connected components: each of more than one node is a cycle. */
function findCycles(edgesOf) {
  const order = new Map();
  const low = new Map();
  const stack = [];
  const cycles = [];
  const visit = (node) => {
    order.set(node, order.size);
    low.set(node, order.get(node));
    stack.push(node);
    for (const next of edgesOf.get(node) ?? []) {
      if (!edgesOf.has(next)) continue;
      if (!order.has(next)) visit(next);
      if (stack.includes(next)) low.set(node, Math.min(low.get(node), low.get(next)));
    }
    if (low.get(node) !== order.get(node)) return;
    const cycle = stack.splice(stack.indexOf(node));
    if (cycle.length > 1) cycles.push(cycle);
  };
  for (const node of edgesOf.keys()) if (!order.has(node)) visit(node);
  return cycles;
}

for (const cycle of findCycles(graph)) problems.push(`import cycle: ${cycle.join(' -> ')}`);

/** By folder: the folders of other features that it imports, each with the first import that does so. */
const features = new Map();
for (const [file, edges] of graph) {
  if (!isOfFeature(file)) continue;
  const others = features.get(folderOf(file)) ?? new Map();
  features.set(folderOf(file), others);
  for (const target of edges) {
    const other = folderOf(target);
    if (isOfFeature(target) && other !== folderOf(file) && !others.has(other))
      others.set(other, `${file} -> ${target}`);
  }
}
for (const cycle of findCycles(new Map([...features].map(([name, others]) => [name, [...others.keys()]])))) {
  const links = cycle.flatMap((name) => cycle.flatMap((other) => features.get(name).get(other) ?? []));
  problems.push(
    `features import each other: ${cycle.join(', ')}. Parts for several belong into src/shared/, pages of others are known by name:`,
    ...links.map((link) => `  ${link}`),
  );
}

for (const problem of problems) console.error(problem);
console.log(`imports: ${graph.size} files, ${problems.length} problems`);
process.exit(problems.length ? 1 : 0);
