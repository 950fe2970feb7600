import { expect, test } from 'vitest';
import { GG } from '../src/core/registry/GG';
import type { GodCollectItem } from '../src/shop/gift/offers/ui/GodCollectItem';
import type { GodPieListItem } from '../src/shop/gift/offers/ui/GodPieListItem';
import { startGame } from './client';

const [tokens, jade, ore] = [1001010, 2000062, 200001];

test('offers open by themselves; gifts are earned, bought and exchanged until the time is over', async () => {
  const game = await startGame({ account: 'gm', role: '赵云' });
  await game.command('money 2 1000', 'offers 60');
  await game.pass(3000);
  const win = game.view('GodPieWin');
  const first = () => win.list2.getElementAt(0) as GodPieListItem;
  const choose = (at: number) => game.tap(win.menuList.getElementAt(at) as GodPieListItem);
  const have = () => [GG.actorModel.GetNum(2), ...[tokens, jade, ore].map((id) => GG.UserBag.GetCount(id))];

  // What asks for recharges comes with them.
  await game.tap(first().send);
  const [ingots = 0, ...things] = have();
  await game.command('recharge 6');
  await game.tap(first().send);
  expect([have()[0]! - ingots, first().data.at]).toEqual([12, 1]);

  await choose(3);
  await game.tap(first().send);
  const before = have();
  await game.tap(first().send);
  expect([have()[0]! - before[0]!, have()[1]! - before[1]!]).toEqual([-88, 2]);

  await game.command(`item ${jade} 10`, `item ${ore} 10`);
  await choose(5);
  const exchange = win.list2.getElementAt(0) as unknown as GodCollectItem;
  expect(exchange.btn.redPoint.visible).toBe(true);
  await game.tap(exchange.btn);
  expect({
    tokens: have()[1]! - before[1]!,
    jade: GG.UserBag.GetCount(jade),
    titleTxt: exchange.titleTxt.text,
  }).toEqual({ tokens: 4, jade: things[1], titleTxt: '4' });

  await game.command('offers 0');
  expect({
    GodPieWin: game.isOpen('GodPieWin'),
    offers: GG.GodPieModel.TopDataProvider(),
    errors: game.errors,
  }).toEqual({ GodPieWin: false, offers: [], errors: [] });
});
