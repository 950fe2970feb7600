import { beforeAll, expect, test, vi } from 'vitest';
import { GG } from '../src/core/registry/GG';
import { C2sProtocol } from '../src/net/ids/c2s';
import { QZDBDrawPanel } from '../src/shop/lottery/circle/ui/QZDBDrawPanel';
import type { QZYBItem } from '../src/shop/lottery/circle/ui/QZYBItem';
import { LuckTurntablePanel } from '../src/shop/lottery/turntable/ui/TurntableBasePanel';
import { startGame } from './client';

const [luckyToken, circleToken] = [8031, 8001];
const turntableShop = 102;

async function play() {
  const game = await startGame({ account: 'gm' });
  const requests = vi.spyOn(GG.GameSocket, 'Rpc');
  return {
    ...game,
    sent: (id: number) => requests.mock.calls.filter(([type]) => type === id).length,
    /** Whether gains were shown; nobody sees them twice. */
    gained: () => {
      const isShown = game.isOpen('GetRewardTips');
      GG.ViewManager.close('GetRewardTips');
      return isShown;
    },
  };
}

let game: Awaited<ReturnType<typeof play>>;
beforeAll(async () => {
  game = await play();
});

test('the wheel shows what the server has drawn, and each prize is claimed once', async () => {
  const { pass, tap, command, sent, gained } = game;
  const { ViewManager: views, UserBag: bag, LuckturntableModel: model } = GG;
  await command('level 20', `item ${luckyToken} 4`);
  const open = async () => {
    views.openUI('TurntableMainPanel', 'TurntableTransferPanel');
    await pass(300);
    return game.page(LuckTurntablePanel);
  };
  const { cs_luck_round_draw: draw, cs_luck_got_round_reward: claim } = C2sProtocol;
  const slotOf = () => {
    const { roundlist = [], givenlist = [] } = model.lucklist.get(1)!;
    return roundlist.indexOf(givenlist.at(-1)!);
  };

  const wheel = await open();
  const winners = () => wheel.gpRecord.numChildren;
  await tap(wheel.btnOne);
  await tap(wheel.btnOne);
  expect({ draw: sent(draw), claim: sent(claim), gained: gained(), winners: winners() }).toEqual({
    draw: 1,
    claim: 0,
    gained: false,
    winners: 0,
  });
  await pass(2100);
  const { rotation } = wheel.pointGroup;
  expect({ claim: sent(claim), gained: gained(), winners: winners(), angle: (rotation + 360) % 360 }).toEqual({
    claim: 1,
    gained: true,
    winners: 1,
    angle: 45 * slotOf(),
  });

  // The next draw begins where the last one has stopped. Whoever closes it while it turns has his prize at once.
  game.stage.tap(wheel.btnOne);
  expect(wheel.pointGroup.rotation).toBe(rotation);
  await pass(300);
  views.close('TurntableMainPanel');
  await pass(3000);
  expect({ draw: sent(draw), claim: sent(claim), gained: gained() }).toEqual({ draw: 2, claim: 2, gained: true });

  // So has he who closes it before the answer.
  const again = await open();
  model.sendDraw(1, 1, 1);
  views.close('TurntableMainPanel');
  await pass(300);
  expect({ stage: again.stage, draw: sent(draw), claim: sent(claim), gained: gained() }).toEqual({
    stage: null,
    draw: 3,
    claim: 3,
    gained: true,
  });

  // What is refused turns nothing and leaves the buttons free.
  const last = await open();
  model.sendDraw(1, 1, 5);
  await pass(360);
  expect({ draw: sent(draw), luckyToken: bag.GetCount(luckyToken), rotation: last.pointGroup.rotation }).toEqual({
    draw: 4,
    luckyToken: 1,
    rotation: 0,
  });
  last.checkBox.selected = true;
  await tap(last.btnOne);
  expect({ draw: sent(draw), claim: sent(claim), gained: gained(), luckyToken: bag.GetCount(luckyToken) }).toEqual({
    draw: 5,
    claim: 3,
    gained: true,
    luckyToken: 0,
  });

  // Before the server has told there is nothing to turn.
  model.lucklist.clear();
  last.UpdateContent();
  expect([last.btnOne, last.btnMore, last.refreshBtn].some(({ touchEnabled }) => touchEnabled)).toBe(false);
});

test('what is bought in the shop of the turntables is shown once it has come', async () => {
  const { pass, command, gained } = game;
  const { ShopManage: shops, ViewManager: views } = GG;
  views.closeAll();
  await command('money 2 1000');
  const goods = () =>
    shops.GetShopData(turntableShop)?.idlist?.find((id) => shops.boughtOf(turntableShop, id) === 0) ?? 0;
  const gain = { type: 1, id: luckyToken, count: 1 };
  const wanted = goods();
  shops.SendShopBuy(turntableShop, wanted, gain);
  await pass(100);
  expect([gained(), shops.boughtOf(turntableShop, wanted)]).toEqual([true, 1]);
  // Too dear: nothing has come, also not with the next news.
  GG.GameLogic.SendGM(`money 2 -${GG.actorModel.yb}`);
  await pass(100);
  shops.SendShopBuy(turntableShop, goods(), gain);
  await pass(100);
  shops.SendShopRefresh(turntableShop);
  await pass(100);
  expect(gained()).toBe(false);
});

test('the light of the circle stops at what was drawn', async () => {
  const { pass, tap, command, sent, gained } = game;
  const { ViewManager: views, QZDBModel: model } = GG;
  const { cs_luck_circle_draw: draw, cs_luck_got_circle_draw_reward: claim } = C2sProtocol;
  await command(`item ${circleToken} 3`);
  const open = async () => {
    views.open('QZDBMainPanel');
    await pass(300);
    return game.page(QZDBDrawPanel);
  };
  const circle = await open();
  await tap(circle.chouJiangBtn);
  await tap(circle.chouJiangBtn);
  expect([sent(draw), sent(claim)]).toEqual([1, 0]);
  await game.until(() => sent(claim) === 1);
  await pass(100);
  const lit = circle.itemGroup.children.findIndex(
    (slot) => (slot as { currentState?: string }).currentState === 'selected',
  );
  expect({ claim: sent(claim), gained: gained(), slot: lit + 1 }).toEqual({
    claim: 1,
    gained: true,
    slot: model.drawId,
  });
  expect(circle.leftLabel.text).toBe('剩余奖励:11');

  await tap(circle.chouJiangBtn);
  views.close('QZDBMainPanel');
  await pass(100);
  expect({ draw: sent(draw), claim: sent(claim), gained: gained() }).toEqual({ draw: 2, claim: 2, gained: true });

  // Without tokens there is the way to them.
  const again = await open();
  await tap(again.chouJiangBtn);
  expect([sent(draw), game.isOpen('QZDBTipsPanel')]).toEqual([2, true]);

  // With a new week all prizes are there again, also for him who is looking.
  const won = () => again.itemGroup.children.filter((slot) => (slot as QZYBItem).item.filters?.length).length;
  const before = won();
  game.command('day 7');
  await game.until(() => !model.drawlist.length);
  await pass(100);
  expect({ before, won: won(), gotoRechargeBtn: again.gotoRechargeBtn.visible }).toEqual({
    before: 2,
    won: 0,
    gotoRechargeBtn: true,
  });
});
