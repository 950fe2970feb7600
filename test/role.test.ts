import { expect, test } from 'vitest';
import { pieceOf } from '../sample/equipment';
import type { ChangedRoleNamePanel } from '../src/actor/ui/ChangedRoleNamePanel';
import type { RoleInfoPanel } from '../src/actor/ui/RoleInfoPanel';
import type { RoleSkillPanel } from '../src/actor/ui/RoleSkillPanel';
import type { RoleTipView } from '../src/actor/ui/RoleTipView';
import type { RoleWin } from '../src/actor/ui/RoleWin';
import { GG } from '../src/core/registry/GG';
import type { MainBottomPanel } from '../src/hud/main/ui/MainBottomPanel';
import type { MainTop2Panel } from '../src/hud/main/ui/MainTop2Panel';
import type { BaseEuiView } from '../src/ui/framework/BaseEuiView';
import type { WindowName } from '../src/ui/framework/windowNames';
import { startGame } from './client';
import { textsIn } from './texts';

test('the player grows: levels, money, equipment, skills and a new name', async () => {
  const game = await startGame({ account: 'gm', role: '赵云' });
  const view = <T extends BaseEuiView>(name: WindowName) => GG.ViewManager.getView(name) as T;
  const command = async (...commands: string[]) => {
    for (const text of commands) GG.GameLogic.SendGM(text);
    await game.pass(300);
    // Functions that open with the level present themselves.
    GG.ViewManager.close('FateMainPanel');
  };
  const toasts = () => textsIn(view('TipsView'));

  // The main screen follows the server.
  await command('level 30', 'money 1 200000', 'exp 500');
  const menu = view<MainBottomPanel>('MainBottomPanel');
  const header = view<MainTop2Panel>('MainTop2Panel');
  expect([header.lbLev.text, header.lbName.text]).toEqual(['30', '赵云']);
  expect(Number(header.powerLabel.text)).toBeGreaterThan(1000);
  expect(textsIn(view('MainTopPanel'))).toEqual(['21万', '500']);
  expect(menu.exp.expBarLabel.text).toMatch(/^500\//);

  // One tap puts on everything that is better.
  await game.tap(menu.roleBtn);
  expect([GG.ViewManager.isShow('RoleWin'), menu.roleBtn.selected]).toEqual([true, true]);
  const frame = view<RoleWin>('RoleWin');
  const page = frame.commonWindowBg.GetCurViewStackElement() as RoleInfoPanel;
  const power = Number(page.totalPower.text);
  expect(page.oneKeyChange.redPoint.visible).toBe(true);
  await game.tap(page.oneKeyChange);
  expect(GG.SubRoles.GetRoleData()!.equipsData.every(({ item }) => item.configID)).toBe(true);
  expect(Number(page.totalPower.text)).toBeGreaterThan(power);
  expect(page.oneKeyChange.redPoint.visible).toBe(false);
  await game.tap(page.oneKeyChange);
  expect(toasts()).toContain('暂无可装备物品');

  // Skills cost copper.
  frame.commonWindowBg.SetTabIndex(1);
  await game.pass(100);
  const skills = frame.commonWindowBg.GetCurViewStackElement() as RoleSkillPanel;
  const before = GG.actorModel.gold;
  await game.tap(skills.btnUp);
  expect([GG.RoleSkillData.skillArray, before - GG.actorModel.gold]).toEqual([[2, 1, 1, 1, 1], 200]);
  await game.tap(skills.btnObj);
  const { skillArray } = GG.RoleSkillData;
  expect([Math.min(...skillArray.slice(0, 4)) > 5, skillArray[4]]).toEqual([true, 1]);
  GG.ViewManager.close('RoleWin');
  expect(menu.roleBtn.selected).toBe(false);

  // A name is asked for once more before the card is gone, and shown as it was typed.
  GG.ViewManager.open('ChangedRoleNamePanel');
  await game.pass(300);
  const card = view<ChangedRoleNamePanel>('ChangedRoleNamePanel');
  const rename = async (name: string) => {
    card.input.text = name;
    await game.tap(card.btnY);
    const question = view<RoleTipView>('RoleTipView');
    const { text } = question.warnLabel;
    card.input.text = '';
    await game.tap(question.btnY);
    return text;
  };
  expect(await rename('|T:a|')).toBe('是否将名字改为：|T:a|');
  expect([GG.actorModel.name, toasts().includes('角色名含特殊字符')]).toEqual(['赵云', true]);
  await rename('赵子龙');
  expect([GG.actorModel.name, header.lbName.text, GG.UserBag.GetCount(8051)]).toEqual(['赵子龙', '赵子龙', 0]);
  expect(GG.ViewManager.isShow('ChangedRoleNamePanel')).toBe(false);

  // A good piece that gives way to a better one is melted unasked.
  const [good, better] = [pieceOf(4, 0), pieceOf(5, 0)];
  await command('level 60', `item ${good}`);
  expect(GG.UserBag.GetCount(good)).toBe(1);
  GG.ViewManager.open('RoleWin');
  for (const next of [good, better]) {
    await game.pass(300);
    await game.tap(page.oneKeyChange);
    expect(GG.SubRoles.GetRoleData()!.equipsData[0]!.item.configID).toBe(next);
    await command(`item ${better}`);
  }
  expect(GG.UserBag.GetCount(good)).toBe(0);
  expect(game.errors).toEqual([]);
});
