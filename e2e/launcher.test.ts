import { expect, it } from 'vitest';
import { recharges } from '../server/features/recharges';
import { TestClient } from '../server/testing';
import type { RunningGame } from '../src/app/main';
import type { Launcher } from '../src/core/host/launcher';
import { type Game, openGame, openPage, startServer } from './game';

const buy = ({ page }: Game) =>
  page.evaluate(() => {
    const { GG } = (globalThis as unknown as { game: RunningGame }).game;
    GG.RechargeModel.lastPayTime = 0;
    GG.RechargeModel.sendRecharge(1);
  });

it('refuses a bad account name and lets the player try again', async () => {
  const game = await openPage({ account: '<b>', expectErrors: /status of 400/ });
  await game.signIn();
  await expect.poll(() => game.page.textContent('#refusal')).toContain('账号名无效');
  expect(await game.page.isEnabled('#enter')).toBe(true);
});

it('reloads only after the player read the notice, and then waits for a new sign-in', async () => {
  const game = await openGame();
  await game.page.evaluate(() => {
    const { WindowData } = globalThis as unknown as Launcher;
    WindowData.alert('<i>维护</i>');
    WindowData.Reload();
  });
  expect(await game.page.textContent('#notice p')).toBe('<i>维护</i>');
  expect(await game.page.getAttribute('body', 'data-phase')).toBe('game');
  await game.page.click('#notice button');
  await game.waitFor('sign-in');
  expect(await game.page.inputValue('#account')).toBe('tester');
});

it('offers to load the page anew when the graphics card is gone for good', async () => {
  const game = await openGame();
  await game.page.evaluate(() => {
    const { renderer } = (globalThis as unknown as { game: RunningGame }).game;
    renderer.gl.getExtension('WEBGL_lose_context')!.loseContext();
  });
  await expect.poll(() => game.page.textContent('#notice p')).toContain('重新加载');
  await game.page.click('#notice button');
  await game.waitFor('sign-in');
});

it('takes the money of an order, calls it off, or lets the game hear nothing', async () => {
  const game = await openGame();
  const paid = () => recharges(game.player!).total;
  for (const [word, sum] of [
    ['', 0],
    ['cancelled', 0],
    ['paid', 6],
  ] as const) {
    await buy(game);
    await game.page.waitForSelector('#cashier[open]');
    expect(await game.page.textContent('#cashier p')).toBe('60元宝\n6 元');
    await game.page.click(`#cashier button[value="${word}"]`);
    await expect.poll(paid).toBe(sum);
  }
});

it('signs in, plays and pays on another game server, where the page names one', async () => {
  const other = await startServer();
  TestClient.createRole(other.game);
  const page = await openPage({ server: await startServer({ gameServer: `localhost:${other.port}` }) });
  await page.signIn();
  await page.waitFor('game');
  const player = other.game.findPlayer('tester')!;
  expect([player.isInGame, page.player]).toEqual([true, undefined]);
  await buy(page);
  await page.page.click('#cashier button[value="paid"]');
  await expect.poll(() => recharges(player).total).toBe(6);
});

it('tells when the connection is gone, and when it is back', async () => {
  const game = await openGame();
  game.server.game.drop(game.player);
  await game.waitFor('disconnected');
  await game.waitFor('game');
  await expect.poll(() => game.player?.isInGame).toBe(true);
});

it('leaves the game when the account signs in elsewhere, and does not come back by itself', async () => {
  const game = await openGame();
  // Not a second page: where no graphics card draws, two of them hold each other up for many seconds.
  const other = TestClient.enter(game.server.game, 'tester');
  await expect.poll(() => game.page.textContent('#notice p')).toContain('其它地方登陆');
  await game.page.click('#notice button');
  await game.waitFor('sign-in');
  expect([other.isClosed, game.server.game.players.size]).toEqual([false, 1]);
});
