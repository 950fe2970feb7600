/*
 * Plays one character through the client's windows and confirms the results on the server's state,
 * in the page's models or in the header. The role is created and raised to level 40 before the
 * page opens. Taps travel from the browser to the server, so the outcomes are polled, and the
 * header's power is read at both ends to show that the changes add up to a gain.
 */
import { expect, it } from 'vitest';
import { character } from '../server/features/character';
import { gear } from '../server/features/strength';
import { wardrobe } from '../server/features/wardrobe';
import { TestClient } from '../server/testing';
import type { MainTop2Panel } from '../src/hud/main/ui/MainTop2Panel';
import { openGame, startServer } from './game';

/** The models of the running client, for functions that run in the page. */
declare const GG: typeof import('../src/core/registry/GG').GG;

it('the player equips himself, learns, and rides across the field in new clothes', async () => {
  const server = await startServer();
  TestClient.createRole(server.game, 'tester');
  const actor = server.game.world.actorsOf('tester', 1)[0]!;
  Object.assign(character({ actor }), { level: 40, exp: 0 });
  const game = await openGame({ server });
  // Power is turned into a number so that the last comparison is numeric and not one of strings.
  const header = () =>
    game.page.evaluate(() => {
      const { lbLev, powerLabel } = GG.ViewManager.getView('MainTop2Panel') as MainTop2Panel;
      return { level: lbLev.text, power: Number(powerLabel.text) };
    });

  await game.waitForControl('roleBtn');
  await expect.poll(async () => (await header()).level).toBe('40');
  // Read only once the header shows level 40, so the starting power does not come from a header
  // still being filled.
  const before = await header();

  await game.tap('roleBtn');
  await game.tap('oneKeyChange');
  await expect.poll(() => gear({ actor }).worn.filter(Boolean).length).toBe(10);
  await game.tap('技能');
  await game.tap('btnObj');
  // The lowest skill decides: a single skill still at 1 keeps the poll waiting.
  await expect.poll(() => Math.min(...gear({ actor }).skills)).toBeGreaterThan(1);

  await game.tap('角色');
  await game.tap('btnShiZhuan');
  await game.tap('btnActive');
  await game.tap('btnWear');
  await expect.poll(() => wardrobe({ actor }).fashion.worn).toBe(1);
  await game.screenshot('role-fashion');

  await game.tap('returnBtn');
  // Both windows are left through a control named returnBtn. Waiting for the outer window's button
  // keeps the second tap from falling on the inner one.
  await game.waitForControl('btnShiZhuan');
  await game.tap('returnBtn');
  await game.waitForControl('btnChallenge');
  // The server already has the clothes on; this waits until the figure in the field wears them
  // too. While the figure has no data, the comparison is with undefined and the wait goes on.
  await game.page.waitForFunction(() => {
    const { HangMapModel } = GG;
    return HangMapModel.findDataByID(HangMapModel.getMainGeneral())?.avatar.Fashion === 1;
  });
  expect((await header()).power).toBeGreaterThan(before.power);
  await game.page.waitForTimeout(1000);
  await game.screenshot('role-field');
});
