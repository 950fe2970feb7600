import { expect, test } from 'vitest';
import { MoneyConst } from '../src/core/money/MoneyConst';
import { GG } from '../src/core/registry/GG';
import { startGame } from './client';

test('ingots and tickets are exchanged once a tap, tickets as often as the day allows', async () => {
  const game = await startGame({ account: 'gm', role: '赵云' });
  const { actorModel: actor, ExchangeModel: model } = GG;
  const twice = async (button: Parameters<typeof game.tap>[0]) => {
    await game.tap(button, 2);
    await game.pass(300);
  };
  const ingots = actor.yb;
  const bound = await game.open('ByMoneyWin');
  await game.tap(bound.add10Btn);
  // What was refused does not stand in the way of the next.
  model.byInfo(ingots + 1);
  await game.pass(360);
  await twice(bound.sureBtn);
  expect([ingots - actor.yb, actor.byb]).toEqual([11, 11]);
  GG.ViewManager.close('ByMoneyWin');

  await game.command(`item ${GG.Config.ChaptersCommonConfig!.itemid} 9`);
  const window = await game.open('ExchangeMoneyWin');
  const [copper, times] = [actor.gold, model.countLeft];
  await twice(window.exchangeBtn);
  expect([actor.gold - copper, model.tickets]).toEqual([model.goldPerTicket, 8]);
  for (let tap = 0; tap < times; tap++) await twice(window.exchangeBtn);
  expect({ surplusCount: window.surplusCount.text, tickets: model.tickets, canExchange: model.CanExchange() }).toEqual({
    surplusCount: '剩余0次',
    tickets: 9 - times,
    canExchange: false,
  });

  // Who had none of a shop's money until now can spend what he has just won.
  const { ArenaKing } = MoneyConst;
  await game.command(`money ${ArenaKing} 500`);
  expect(GG.ShopManage.getBuyItemNums(ArenaKing)).toBe(500);
  expect(game.errors).toEqual([]);
});
