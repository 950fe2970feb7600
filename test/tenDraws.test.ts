import { expect, test } from 'vitest';
import { insaneDrawCardConfig } from '../sample/tables/tenDraws';
import { GG } from '../src/core/registry/GG';
import type { CrazyLuckDrawResItem } from '../src/shop/lottery/tenDraws/ui/CrazyLuckDrawResItem';
import { startGame } from './client';

test('ten cards are drawn for nothing, and the generals come with the level', async () => {
  const game = await startGame({ account: 'gm', role: '赵云' });
  const reach = async (level: number) => {
    await game.command(`level ${level}`);
  };
  const level = insaneDrawCardConfig[1]!.level!;
  await reach(level - 1);
  await game.tap(game.view('PlayFunView').crazyDraw);
  const panel = game.view('CrazyLuckDrawPanel');
  const set = () => panel.grpItem.getElementAt(0) as CrazyLuckDrawResItem;
  await game.tap(set().btn);
  await game.pass(4000);
  const result = game.view('CrazyLuckDrawResultPanel');
  expect(result.gCard.table.children).toHaveLength(10);
  await game.tap(result.btn);
  const count = () => GG.GeneralModel.mActGeneralList.size;
  const before = count();
  await game.tap(set().btn);
  expect([set().btn.label, count() - before]).toEqual(['待领取', 0]);
  await reach(level);
  expect(set().btn.label).toBe('领取奖励');
  await game.tap(set().btn);
  await game.pass(1000);
  expect({ btn: set().btn.label, generals: count() - before, errors: game.errors }).toEqual({
    btn: '已领取',
    generals: 10,
    errors: [],
  });
});
