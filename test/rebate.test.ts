import { expect, test } from 'vitest';
import { ActivityType13Panel } from '../src/activity/types/rebate/ui/ActivityType13Panel';
import { GG } from '../src/core/registry/GG';
import { C2sProtocol } from '../src/net/ids/c2s';
import { startGame } from './client';
import { textsIn } from './texts';

const draws = 9;

test('what the wheels of the rebate show is paid once, whether the player waits for them or not', async () => {
  const game = await startGame({ account: 'gm', role: '赵云' });
  const claims: unknown[] = [];
  const factors: number[] = [];
  const { GameSocket } = GG;
  const send = GameSocket.Rpc.bind(GameSocket);
  GameSocket.Rpc = ((id: number, ...rest: never[]) => {
    if (id === C2sProtocol.cs_get_activity_reward) claims.push(rest[0]);
    return (send as (...all: unknown[]) => boolean)(id, ...rest);
  }) as typeof GameSocket.Rpc;
  const openPage = async () => {
    const window = GG.ViewManager.open('ActivityGroupWin', 0, draws)!;
    const { commonWindowBg: frame } = window;
    frame.SetTabIndex(frame.viewStack.childrenList.findIndex(({ name }) => name === '赐福返利'));
    await game.pass(300);
    return game.page(ActivityType13Panel);
  };
  const paid = (tier: number, factor: number) => Math.floor(([60, 300, 980][tier] * factor) / 100);
  await game.command('level 12');

  // Without a try it offers to recharge.
  let page = await openPage();
  await game.tap(page.btnBless);
  expect(textsIn(game.view('WarnWin')).join('')).toContain('再充值6元，可获得1次赐福次数');
  GG.ViewManager.close('WarnWin');

  await game.command('recharge 98');
  expect(page.lbCount.text).toBe('剩余次数：3');
  const start = GG.actorModel.yb;
  await game.tap(page.btnBless);
  await game.tap(page.btnBless);
  factors.push(page.activity.result!.record!);
  await game.pass(5000);
  expect({ isFirstTurning: page.wheel1.isTurning, isSecondTurning: page.wheel2.isTurning, claims }).toEqual({
    isFirstTurning: true,
    isSecondTurning: false,
    claims: [],
  });
  await game.pass(3000);
  const tenths = Math.round(factors[0] / 10);
  expect([page.wheel1.shown.text, page.wheel2.shown.text].join('')).toBe(String(tenths));
  expect([claims.length, GG.actorModel.yb - start]).toEqual([1, paid(0, factors[0])]);

  GG.ViewManager.close('GetRewardTips');

  // He leaves while they turn, and once more before the answer has come.
  await game.tap(page.btnBless);
  factors.push(page.activity.result!.record!);
  GG.ViewManager.close('ActivityGroupWin');
  await game.pass(500);
  expect([claims.length, GG.actorModel.yb - start]).toEqual([2, paid(0, factors[0]) + paid(1, factors[1])]);
  GG.ViewManager.close('GetRewardTips');
  page = await openPage();
  const before = GG.actorModel.yb;
  game.stage.tap(page.btnBless);
  GG.ViewManager.close('ActivityGroupWin');
  await game.pass(9000);
  expect({ claims: claims.length, hasGained: GG.actorModel.yb > before, errors: game.errors }).toEqual({
    claims: 3,
    hasGained: true,
    errors: [],
  });

  // The line breaks while they turn.
  GG.ViewManager.close('GetRewardTips');
  await game.command('recharge 100');
  page = await openPage();
  await game.tap(page.btnBless);
  const factor = page.activity.result!.record!;
  const last = GG.actorModel.yb;
  game.cut();
  await game.pass(20_000);
  expect(GG.actorModel.yb - last).toBe(Math.floor((1980 * factor) / 100));
});
