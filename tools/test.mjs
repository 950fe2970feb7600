// `npm test`: everything that must hold before a change goes in. Steps run side by side; a step's own output is shown
// only when it failed. One step alone: `npm test types lint`, with the names below.
import { spawn } from 'node:child_process';
import { mkdirSync, readdirSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { stripVTControlCharacters } from 'node:util';
import { findBrowser } from './browser.mjs';
import { buildPart } from './build.mjs';
import { installPackages, root } from './install.mjs';

const results = join(root, 'test-results');
const bin = (name) => join(root, 'node_modules', name);
const vitest = (name, ...args) => [
  bin('vitest/vitest.mjs'),
  'run',
  '--reporter=dot',
  '--reporter=json',
  `--outputFile.json=${join(results, `${name}.json`)}`,
  ...args,
];

const steps = {
  types: () => run([bin('typescript/bin/tsc'), '--noEmit', '-p', '.']),
  lint: () => run([bin('@biomejs/biome/bin/biome'), 'check', '--error-on-warnings', '.']),
  imports: () => run(['tools/check-imports.mjs']),
  unit: () => runInTurn('unit'),
  journeys: () => runInTurn('journeys'),
  browser: runBrowser,
};

const color = process.stdout.isTTY ? { FORCE_COLOR: '1' } : { NO_COLOR: '1', FORCE_COLOR: undefined };
/** As it is now: building a page changes it, and tests run as during development. */
const environment = { ...process.env, ...color };

function run(args, env = {}) {
  return new Promise((resolve) => {
    const child = spawn(process.execPath, args, { cwd: root, env: { ...environment, ...env } });
    const output = [];
    child.stdout.on('data', (data) => output.push(data));
    child.stderr.on('data', (data) => output.push(data));
    child.on('close', (code) => resolve({ isGood: code === 0, output: Buffer.concat(output).toString() }));
  });
}

let lastRun = Promise.resolve();

/** Each of these fills all cores, so the next one waits for it. */
function runInTurn(project) {
  lastRun = lastRun.then(() => run(vitest(project, '--project', project)));
  return lastRun;
}

async function runBrowser() {
  const browser = findBrowser();
  if (!browser) return { isGood: false, output: '' };
  try {
    await buildPart('client');
    await buildPart('game');
  } catch (error) {
    return { isGood: false, output: String(error.message ?? error) };
  }
  return run(vitest('browser', '--config', 'e2e/vitest.config.ts'), { CHROMIUM: browser });
}

const maxLines = 100;

/** Of a run of tests: the names of those that failed, then why. What the game said before stays in the file. */
function failuresFirst(lines) {
  const plain = lines.map((line) => stripVTControlCharacters(line));
  const begin = plain.findIndex((line) => /^⎯+ (Failed|Unhandled) /.test(line));
  if (begin < 0) return lines;
  const isName = (_, index) => plain[index].startsWith(' FAIL ');
  // Of many that failed for one reason, the first stands for all.
  const reasons = lines.filter((line, index) => index >= begin && !(isName(line, index) && isName(line, index - 1)));
  return [...lines.filter(isName), '', ...reasons];
}

/** The beginning of what a failed step said; all of it goes into a file. */
function show(name, output) {
  const lines = failuresFirst(output.trim().split('\n'));
  console.log(`\n${lines.slice(0, maxLines).join('\n')}`);
  writeFileSync(join(results, `${name}.log`), output);
  if (lines.length > maxLines) console.log(`... ${lines.length - maxLines} more lines`);
  console.log(`All of it: test-results/${name}.log`);
}

/** Single tests where the step counts them, else the step itself. */
function count(name, isGood) {
  try {
    const { numPassedTests: passed, numFailedTests: failed } = JSON.parse(readFileSync(join(results, `${name}.json`)));
    return { passed, failed: isGood ? 0 : Math.max(1, failed) };
  } catch {
    return { passed: isGood ? 1 : 0, failed: isGood ? 0 : 1 };
  }
}

const chosen = process.argv.slice(2);
const unknown = chosen.filter((name) => !steps[name]);
if (unknown.length) {
  console.error(`No such step: ${unknown.join(', ')}. There are: ${Object.keys(steps).join(', ')}.`);
  process.exit(1);
}

installPackages();
mkdirSync(results, { recursive: true });
// Pictures of windows stay for whoever looks at them.
const old = readdirSync(results).filter((name) => name !== 'look');
for (const name of old) rmSync(join(results, name), { recursive: true, force: true });

const running = new Set(chosen.length ? chosen : Object.keys(steps));
console.log(`Running ${[...running].join(', ')}`);
const total = { passed: 0, failed: 0 };
await Promise.all(
  [...running].map(async (name) => {
    const started = performance.now();
    const { isGood, output } = await steps[name]();
    running.delete(name);
    const { passed, failed } = count(name, isGood);
    total.passed += passed;
    total.failed += failed;
    const seconds = ((performance.now() - started) / 1000).toFixed(1);
    if (!isGood && output) show(name, output);
    const rest = running.size ? `   still running: ${[...running].join(', ')}` : '';
    console.log(`${isGood ? 'ok    ' : 'FAILED'} ${name.padEnd(8)} ${seconds.padStart(5)} s${rest}`);
  }),
);
console.log(`${total.passed} passed, ${total.failed} failed`);
process.exitCode = total.failed ? 1 : 0;
