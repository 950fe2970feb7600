import { expect, test } from 'vitest';
import { settleOrder } from '../server/features/orders';
import type { PaidOrder } from '../server/game/feature';
import { MessageDef } from '../src/core/events/MessageDef';
import { hostPage } from '../src/core/host/page';
import { GG } from '../src/core/registry/GG';
import { enterCity } from './city';
import { startGame } from './client';

const card = 901;

test('a week card: paid at the cashier, given once, and every day once', async () => {
  const game = await startGame({ account: 'gm', role: '赵云' });
  const orders: PaidOrder[] = [];
  const host = hostPage();
  host.__REC__ = (order) => orders.push(order);
  const tickets = () => GG.UserBag.GetCount(1001001);
  const openCity = async () => {
    const { ruleList } = await enterCity(game);
    return [...ruleList.values()].find(({ actId }) => actId === card)!;
  };
  await game.command('level 30');
  // Where nothing may cost money there is no icon.
  const switches = host.__CONFIG__!.__CLIENT_CONFIG_PARAM__!;
  switches.unRecharge = true;
  const icon = await openCity();
  expect(icon.IconShow).toBe(false);
  switches.unRecharge = false;
  GG.MessageCenter.dispatch(MessageDef.NEW_MINUTE);
  await game.pass(100);
  expect(icon.IconShow).toBe(true);
  await game.tap(icon.tar);
  const window = game.view('ActivityType9Win');
  const shown = () => [window.btnBuy.visible && window.btnBuy.label, window.btnDay.label, icon.tar.redPoint?.visible];
  expect(shown()).toEqual(['30元', '第一天奖励', false]);

  await game.tap(window.btnDay);
  await game.tap(window.btnBuy);
  expect(orders).toMatchObject([{ goodsId: card, amount: '30' }]);
  // The cashier's word may come twice, and from somebody else.
  const [order] = orders as [PaidOrder];
  const settled = [{ ...order, cpNo: '1' }, order, order].map((one) => settleOrder(game.server, one));
  await game.pass(300);
  expect([settled, shown()]).toEqual([
    [false, true, false],
    ['领 取', '第一天奖励', true],
  ]);

  const before = tickets();
  const claim = async (button: typeof window.btnBuy) => {
    await game.tap(button, 2);
    GG.ViewManager.close('GetRewardTips');
    return tickets() - before;
  };
  expect([await claim(window.btnBuy), await claim(window.btnDay), await claim(window.btnDay)]).toEqual([10, 12, 12]);
  expect(shown()).toEqual([false, '第二天奖励', false]);
  GG.NewActivityModel.SendReward(card, 1);
  GG.NewActivityModel.SendReward(card, 2);
  await game.pass(300);
  expect(tickets() - before).toBe(12);

  // Days that he missed are gone. The last one ends the card.
  await game.command('day 6');
  expect([shown(), await claim(window.btnDay)]).toEqual([[false, '第七天奖励', true], 22]);
  expect({ ActivityType9Win: game.isOpen('ActivityType9Win'), IconShow: icon.IconShow, errors: game.errors }).toEqual({
    ActivityType9Win: false,
    IconShow: false,
    errors: [],
  });
});
