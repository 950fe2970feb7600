import { expect, it } from 'vitest';
import { openGame } from './game';

/** Reads the models of the running client. */
interface Page {
  game: { GG: typeof import('../src/core/registry/GG').GG };
}

it('from the idle field to the city, and to the guild’s map and back, whatever the connection does', async () => {
  const game = await openGame({ expectErrors: /WebSocket/ });
  const { page } = game;
  const until = (holds: () => unknown) => page.waitForFunction(holds);

  await until(() => (globalThis as unknown as Page).game.GG.UserFb.killMonsterCount > 2);
  await game.screenshot('world-field');

  await page.evaluate(() => void (globalThis as unknown as Page).game.GG.ViewManager.Guide(2009));
  await until(() => (globalThis as unknown as Page).game.GG.CityModel.battle?.atr.hasAvatar);
  const place = () =>
    page.evaluate(() => (globalThis as unknown as Page).game.GG.CityModel.battle!.atr.centerAvatar!.x);
  const start = await place();
  await page.mouse.move(300, 700);
  await page.mouse.down();
  await page.mouse.move(380, 700, { steps: 3 });
  await page.waitForTimeout(1000);
  await game.screenshot('world-city');
  await page.mouse.up();
  const end = await place();
  expect(end).toBeGreaterThan(start + 50);

  await page.evaluate(() => (globalThis as unknown as Page).game.GG.ActivityCityModel.enterGang(30_001));
  const isThere = () => (globalThis as unknown as Page).game.GG.ActivityCityModel.battle?.atr.hasAvatar;
  await until(isThere);
  const count = () =>
    page.evaluate(() => (globalThis as unknown as Page).game.GG.ActivityCityModel.battle!.atr.mapElements.length);
  const before = await count();
  game.server.game.drop(game.player);
  await until(() => !(globalThis as unknown as Page).game.GG.ActivityCityModel.isInMap());
  await until(isThere);
  await page.waitForTimeout(500);
  expect(await count()).toBe(before);
  await game.screenshot('world-guild');
  await page.evaluate(() => (globalThis as unknown as Page).game.GG.ActivityCityModel.leave());
  await page.waitForTimeout(500);
  expect(await count()).toBe(0);
});
