/*
 * Takes the player from the field into the city with pointer gestures and taps, checking the
 * client's models after the steps that change them. The avatar must exist before its position is
 * read, and the position before the drag is the measure for the walk.
 */
import { expect, it } from 'vitest';
import { announce } from '../server/features/schedule';
import { ActNoticeType } from '../src/activity/constants/ActNoticeType';
import { openGame } from './game';

/** The models of the running client, for functions that run in the page. */
declare const GG: typeof import('../src/core/registry/GG').GG;

it('from the idle field through the city’s buildings into its streets, by fingers alone', async () => {
  // Small pictures are drawn fast.
  const game = await openGame({ size: { width: 360, height: 640 } });
  const { page } = game;
  // The function runs in the page, so it can use GG there but no variables of the test.
  const until = (holds: () => unknown) => page.waitForFunction(holds);
  await until(() => GG.UserFb.killMonsterCount > 2);

  const swipeRight = async () => {
    await page.mouse.move(40, 280);
    await page.mouse.down();
    await page.mouse.move(320, 280, { steps: 3 });
    await page.mouse.up();
  };
  await game.tap('cityBtn');
  await game.waitForControl('building1');
  await swipeRight();
  await swipeRight();
  await game.tap('building6');
  await until(() => GG.CityModel.battle?.atr.hasAvatar);
  const place = () => page.evaluate(() => GG.CityModel.battle!.atr.centerAvatar!.x);
  const start = await place();
  await page.mouse.move(150, 350);
  await page.mouse.down();
  // The pointer stays down 40 px right of where it was pressed while the avatar's x is polled. It
  // is released only after the picture is taken, so that the picture shows the drag still held.
  await page.mouse.move(190, 350, { steps: 3 });
  await expect.poll(place).toBeGreaterThan(start + 50);
  await game.screenshot('world-city');
  await page.mouse.up();
  const { time } = game.server.game;
  // Announced from the server's own clock, before the test turns to btnPick.
  announce(game.server.game, ActNoticeType.tjBox, time, time + 3600);
  await game.tap('btnPick');
  await until(() => GG.CityModel.AutoPick);
});
