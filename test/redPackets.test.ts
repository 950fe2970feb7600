import { expect, test } from 'vitest';
import type { RedbagItem } from '../src/activity/redbag/ui/RedbagItem';
import { GG } from '../src/core/registry/GG';
import { startGame } from './client';

test('red packets: one a day, cash on some days, and packs that are paid and taken once', async () => {
  const game = await startGame({ account: 'gm', role: '赵云' });
  const command = async (text: string) => {
    await game.command(text);
    GG.ViewManager.close('GetRewardTips');
  };
  await command('level 12');
  const screen = game.view('PlayFunView');
  const icon = [...screen.ruleList.values()].find(({ tar }) => tar.name === 'ui_zjm_xjhb_xjhb')!;
  await game.tap(icon.tar);
  const window = game.view('RedbagWin');
  const packet = (day: number) => window.groupRedbag.getChildAt(day - 1) as RedbagItem;
  expect(window.labLogin.text).toBe('当前累计登录：1天');

  await game.tap(window.btnGain);
  expect(game.toasts()).toContain('请先开启红包');
  await game.tap(packet(2));
  expect(window.labNum.text).toBe('账户余额：0元');
  await game.tap(packet(1));
  await game.tap(packet(1));
  expect([window.labNum.text, packet(1).imgGained.visible]).toEqual(['账户余额：0.88元', false]);
  await game.tap(window.btnGain);
  expect([window.labNum.text, packet(1).imgGained.visible]).toEqual(['账户余额：0元', true]);
  await command('day 1');
  await game.tap(packet(2));
  await game.tap(window.btnGain);
  expect([game.toasts().includes('条件不满足，不可提现'), window.labNum.text]).toEqual([true, '账户余额：0.66元']);

  // He was not there on each of the seven days.
  await command('day 5');
  await game.tap(packet(7));
  await game.tap(window.btnGain);
  expect(window.labNum.text).toBe('账户余额：3.54元');

  await game.tap(window.btnCharge);
  expect([window.btnGain.label, window.labNum.text]).toEqual(['抢购礼包', '限购：0/1']);
  await command('buy 60101');
  expect(window.btnGain.label).toBe('领取');
  const ingots = GG.actorModel.yb;
  await game.tap(window.btnGain);
  expect({ ingots: GG.actorModel.yb - ingots, btnGain: window.btnGain.enabled, errors: game.errors }).toEqual({
    ingots: 60,
    btnGain: false,
    errors: [],
  });
});
