// What a burst of items costs while every red dot is alive, beside the rules' own tests, each run once.
import { buildAll } from '../tools/build.mjs';
import { endFirstBattle, enterGame, holdTime, onNewPage, serve } from './game.mjs';

const items = 100;
const turns = 40;
/** The number of the server's message. */
const newItem = 404;

/** Runs in the page: the milliseconds of the rules' tests, of a frame with the burst and of one without. */
async function burst({ items, turns, newItem }) {
  const { game, nextFrame, realNow } = globalThis;
  const { GG } = game;
  // Drawing takes so long here that nothing else would be seen.
  game.renderer.render = () => {};
  const time = (action) => {
    const start = realNow();
    action();
    return realNow() - start;
  };
  const rest = async () => {
    for (let frame = 0; frame < 6; frame++) nextFrame();
    await new Promise((done) => setTimeout(done));
  };
  // The bus knows a few of them, above and beneath which stand all others.
  const rules = new Set([...GG.MessageCenter._byOwner.keys()].filter((owner) => owner.checkRed));
  for (const rule of rules) for (const next of [...rule._parents, ...rule.mChildTags]) rules.add(next);
  const panel = GG.ViewManager.getView('MainBottomPanel');
  const RedPoint = panel.roleBtn.redPoint.constructor;
  for (const rule of rules) panel.registerTag(rule.getType(), panel.addChild(new RedPoint()));
  const [add] = GG.GameSocket._core.receiver._receivers.get(newItem);
  const ids = GG.Config.ItemConfig.Keys().map(Number);
  const times = [];
  for (let turn = 0; turn < turns; turn++) {
    await rest();
    // Timers, and with them events, come with every second frame.
    const quiet = time(nextFrame) + time(nextFrame);
    const tests = time(() => {
      for (const rule of rules) rule.checkRed();
    });
    for (let at = 0; at < items; at++) {
      const id = ids[(turn * items + at) % ids.length];
      add.handler.call(add.owner, { data: { handle: 1e6 + turn * items + at, id, count: 1 }, showTip: 0 });
    }
    times.push({ tests, quiet, busy: time(nextFrame) + time(nextFrame) });
  }
  return { times, rules: rules.size };
}

const middle = (values) => values.toSorted((a, b) => a - b)[values.length >> 1];

const run = (url, executablePath) =>
  onNewPage(executablePath, { width: 180, height: 320 }, async (page) => {
    await page.addInitScript(holdTime);
    await enterGame(page, url);
    await endFirstBattle(page);
    await page.waitForFunction(() => globalThis.game.GG.ViewManager.isShow('MainBottomPanel'));
    await page.evaluate(() => globalThis.game.GG.ViewManager.getView('MainBottomPanel')._switchMap());
    await page.waitForTimeout(2000);
    return page.evaluate(burst, { items, turns, newItem });
  });

export async function measureRedDots(_runs, executablePath) {
  await buildAll();
  const { url, close } = await serve();
  const { times, rules } = await run(url, executablePath).finally(close);
  const of = (what) => `${middle(times.map(what)).toFixed(2).padStart(6)} ms`;
  console.log(`\nredDots: ${items} items at once, in the city, with a red dot of every rule`);
  console.log(`  the tests of ${rules} rules, each once   ${of(({ tests }) => tests)}`);
  console.log(`  a frame with the burst               ${of(({ busy }) => busy)}`);
  console.log(`  a frame without it                   ${of(({ quiet }) => quiet)}`);
}
