/*
 * Breaks a player's connection on the server's side and follows in the page how he gets back.
 * Joining a guild opens the way to the map, whose elements are counted before the break and
 * compared after the return. Conditions are polled inside the page, while the server is used
 * directly from the test.
 */
import { expect, it } from 'vitest';
import { openGame } from './game';

/** The models of the running client, for functions that run in the page. */
declare const GG: typeof import('../src/core/registry/GG').GG;

it('whoever was on the guild’s map when the connection broke finds himself there again, and can leave it', async () => {
  const game = await openGame({ expectErrors: /WebSocket/, size: { width: 360, height: 640 } });
  const { page } = game;
  const until = (holds: () => unknown) => page.waitForFunction(holds);
  const isThere = () => GG.ActivityCityModel.battle?.atr.hasAvatar;
  const count = () => page.evaluate(() => GG.ActivityCityModel.battle!.atr.mapElements.length);
  await page.evaluate(() => {
    GG.GangModel.SendGetGangList();
    GG.GangModel.SendJoinGang(0, 0);
  });
  await until(() => GG.GangModel.HasGang());
  await page.evaluate(() => GG.ViewManager.Guide(1060));
  await until(isThere);
  const before = await count();
  game.server.game.drop(game.player);
  // He must be seen leaving first; otherwise the next wait could be met by the state before the
  // break.
  await until(() => !GG.ActivityCityModel.isInMap());
  await until(isThere);
  await expect.poll(count).toBe(before);
  await game.screenshot('world-guild');
  await game.tap('Back');
  await game.tap('sureBtn');
  await expect.poll(count).toBe(0);
});
