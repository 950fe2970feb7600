import { expect, test } from 'vitest';
import type { FuliLvGiftBagItem } from '../src/activity/open_server/ui/FuliLvGiftBagItem';
import { FuliLvGiftBagPanel } from '../src/activity/open_server/ui/FuliLvGiftBagPanel';
import { GG } from '../src/core/registry/GG';
import { startGame } from './client';
import { textsIn } from './texts';

test("the gift of a level: the way there, its reward, and the others' share", async () => {
  const game = await startGame({ account: 'gm', role: '赵云' });
  await game.command('level 30');
  GG.ViewManager.Guide(80013);
  await game.pass(300);
  const page = game.page(FuliLvGiftBagPanel);
  const rows = () => page.list.children as FuliLvGiftBagItem[];
  const limited = rows().find(({ data }) => data.config.number)!;
  expect([limited.data.weight, textsIn(limited)]).toEqual([0, expect.arrayContaining(['剩余：200'])]);
  const ingots = GG.actorModel.yb;
  await game.tap(limited.btnAct);
  await game.pass(300);
  expect(GG.actorModel.yb - ingots).toBe(200);
  expect(textsIn(game.view('GetRewardTips'))).not.toEqual([]);
  expect(GG.FuliModel.GetLvGiftSurpNum(4)).toBe(199);
  expect(game.errors).toEqual([]);
});
