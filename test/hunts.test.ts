import { expect, test } from 'vitest';
import { GG } from '../src/core/registry/GG';
import { ComTreasureBase } from '../src/shop/lottery/hunt/ui/ComTreasureBase';
import { ComTreasureStyle1Panel } from '../src/shop/lottery/hunt/ui/ComTreasureStyle1Panel';
import { startGame } from './client';
import { textsIn } from './texts';

const [armour, books] = [8, 12];
const [armourToken, breaker] = [8018, 2107];
const privilege = 301;

test('treasures are hunted one draw at a time, with tokens, money, or for nothing', async () => {
  const game = await startGame({ account: 'gm' });
  const { TreasureHuntModel: hunts, ViewManager: views } = GG;
  const isOpen = () => game.isOpen('ComTreasureBaseMainWin');
  const draws = (kind: number) => hunts.GetTreasureInfo(kind)?.luckcnt;

  // While it is locked there is no empty window, but the reason.
  views.Guide(4006);
  await game.pass(100);
  expect([isOpen(), game.toasts()]).toEqual([false, expect.arrayContaining(['24级开启'])]);
  await game.command('level 30', `item ${armourToken} 21`, 'money 2 1000');
  const money = GG.actorModel.GetNum(2);
  const paid = () => money - GG.actorModel.GetNum(2);
  views.Guide(4006);
  await game.pass(200);

  // A second tap before the first draw was shown buys nothing.
  const armourHunt = game.page(ComTreasureBase);
  await game.tap(armourHunt.btn2);
  await game.tap(armourHunt.btn2);
  await game.pass(1000);
  expect({
    armour: draws(armour),
    armourToken: GG.UserBag.GetCount(armourToken),
    GetRewardTips: game.isOpen('GetRewardTips'),
  }).toEqual({ armour: 10, armourToken: 11, GetRewardTips: true });
  views.close('GetRewardTips');
  await game.tap(armourHunt.btn2);
  await game.pass(1000);
  views.close('GetRewardTips');
  // One token does not pay for ten draws; money does.
  await game.tap(armourHunt.btn2);
  expect({ armour: draws(armour), armourToken: GG.UserBag.GetCount(armourToken), paid: paid() }).toEqual({
    armour: 30,
    armourToken: 1,
    paid: 540,
  });
  const before = GG.UserBag.GetCount(breaker);
  await game.tap(armourHunt.item);
  await game.pass(100);
  expect([GG.UserBag.GetCount(breaker) - before, armourHunt.bar.value]).toEqual([50, 10]);

  // The first draw of a day for a book is free; the privilege makes the others cheaper.
  views.Guide(3235);
  await game.pass(200);
  const bookHunt = game.page(ComTreasureStyle1Panel);
  expect([bookHunt.labFree.visible, bookHunt.price1.visible]).toEqual([true, false]);
  await game.tap(bookHunt.btn1);
  await game.pass(1000);
  expect({ books: draws(books), paid: paid(), price1: bookHunt.price1.price }).toEqual({
    books: 1,
    paid: 540,
    price1: 120,
  });
  // Without a recharge all rewards for many of them are reached and none can be taken.
  Object.assign(hunts.GetTreasureInfo(books)!, { score: 500 });
  bookHunt.UpdateContent();
  expect(textsIn(bookHunt)).toContain('累计充值6元后可领取额外奖励');
  await game.command(`buy ${privilege}`);
  expect(bookHunt.price1.price).toBe(96);
});
