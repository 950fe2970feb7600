import { expect, it } from 'vitest';
import { openGame } from './game';

/** The models of the running client, for functions that run in the page. */
declare const GG: typeof import('../src/core/registry/GG').GG;

it('from the idle field to the city, and to the guild’s map and back, whatever the connection does', async () => {
  const game = await openGame({ expectErrors: /WebSocket/ });
  const { page } = game;
  const until = (holds: () => unknown) => page.waitForFunction(holds);

  await until(() => GG.UserFb.killMonsterCount > 2);
  await game.screenshot('world-field');

  const swipeRight = async () => {
    await page.mouse.move(80, 560);
    await page.mouse.down();
    await page.mouse.move(640, 560, { steps: 5 });
    await page.mouse.up();
  };
  await game.tap('cityBtn');
  await game.waitForControl('building1');
  await game.screenshot('world-buildings');
  await swipeRight();
  await swipeRight();
  await game.tap('building6');
  await until(() => GG.CityModel.battle?.atr.hasAvatar);
  const place = () => page.evaluate(() => GG.CityModel.battle!.atr.centerAvatar!.x);
  const start = await place();
  await page.mouse.move(300, 700);
  await page.mouse.down();
  await page.mouse.move(380, 700, { steps: 3 });
  await expect.poll(place).toBeGreaterThan(start + 50);
  await game.screenshot('world-city');
  await page.mouse.up();
  await game.tap('btnPick');
  await until(() => GG.CityModel.AutoPick);

  await game.tap('cityBtn');
  await game.tap('cityBtn');
  await game.waitForControl('building1');
  await swipeRight();
  await swipeRight();
  await game.tap('building10');
  const isThere = () => GG.ActivityCityModel.battle?.atr.hasAvatar;
  await until(isThere);
  const count = () => page.evaluate(() => GG.ActivityCityModel.battle!.atr.mapElements.length);
  const before = await count();
  game.server.game.drop(game.player);
  await until(() => !GG.ActivityCityModel.isInMap());
  await until(isThere);
  await expect.poll(count).toBe(before);
  await game.screenshot('world-guild');
  await game.tap('Back');
  await game.tap('sureBtn');
  await expect.poll(count).toBe(0);
});
