import { expect, it } from 'vitest';
import { battleOf } from '../server/battle/hall';
import { character } from '../server/features/character';
import { readyForBoss } from '../server/testing';
import type { FubenTopPlanel } from '../src/fight/hud/top/FubenTopPlanel';
import { openGame } from './game';

/** The models of the running client, for functions that run in the page. */
declare const GG: typeof import('../src/core/registry/GG').GG;

it('a boss is challenged; once the player quits after a joint skill, once he wins and stands on the field again', async () => {
  // Small pictures are drawn fast, so that the fighters decide as often as on a real screen.
  const game = await openGame({ size: { width: 360, height: 640 } });
  const { page } = game;
  const until = (holds: () => unknown) => page.waitForFunction(holds);
  const isFighting = () => GG.FightModel!.isFighting();
  // Strong enough not to fight for long.
  character(game.player).level = 40;
  readyForBoss(game.server.game);
  const challenge = async () => {
    await until(() => GG.UserFb.killMonsterCount >= GG.UserFb.bossNeedWave);
    await game.tap('btnChallenge');
    await until(() => GG.ViewManager.isShow('fightBossInfoView'));
    await game.tap('btnChallenge');
    await until(isFighting);
  };

  // The skill waits for the player.
  await page.evaluate(() => localStorage.setItem(`id_1_${GG.actorModel.actorID}_AutoJoint`, '0'));
  await challenge();
  // On a slow machine the boss would fall before the player quits.
  for (const { entity } of battleOf(game.player)!.fighters.values()) entity.attrs![0]! *= 100;
  await page.evaluate(() => {
    GG.FightModel!.bossInfo!.source!.attrs![0]! *= 100;
    const [skill] = (GG.ViewManager.getView('FubenTopPlanel') as FubenTopPlanel).skillList.children;
    skill!.name = 'firstSkill';
  });
  await until(() => ![...GG.FightModel!.getSkillJoint().values()][0]!.skill.isCoolCD);
  await game.tap('firstSkill');
  await until(() => GG.ViewManager.isShow('HeJiEffectPanel'));
  await until(() => {
    const { FightModel, ViewManager } = GG;
    const [joint] = FightModel!.getSkillJoint().values();
    return !ViewManager.isShow('HeJiEffectPanel') && joint!.skill.isCoolCD;
  });
  await game.screenshot('boss-battle');
  await game.tap('btnQuit');
  await game.tap('sureBtn');
  await game.waitForControl('btnChallenge');

  await challenge();
  await until(() => GG.ViewManager.isShow('ResultWinNoStarPanel'));
  await game.screenshot('boss-won');
  // Whoever rises by so many levels at once is told of many new functions; each notice goes at a tap.
  const isBack = game.waitForControl('btnChallenge').then(() => true);
  while (!(await Promise.race([isBack, page.waitForTimeout(200)]))) await page.mouse.click(180, 150);
  expect(await page.evaluate(() => GG.UserFb.guanqiaID)).toBe(2);
});
