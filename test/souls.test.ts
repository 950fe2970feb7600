import { expect, test } from 'vitest';
import { souls as heroes, tokenOf } from '../sample/souls';
import { RoleInfoPanel } from '../src/actor/ui/RoleInfoPanel';
import { GG } from '../src/core/registry/GG';
import type { GeneralSoulCastSoulItem } from '../src/general_growth/soul/ui/GeneralSoulCastSoulItem';
import { GeneralSoulCastSoulPanel } from '../src/general_growth/soul/ui/GeneralSoulCastSoulPanel';
import { GeneralSoulMainInfoPanel } from '../src/general_growth/soul/ui/GeneralSoulMainInfoPanel';
import { GeneralSoulStoneMainPanel } from '../src/general_growth/soul/ui/GeneralSoulStoneMainPanel';
import { GeneralSoulTalentPanel } from '../src/general_growth/soul/ui/GeneralSoulTalentPanel';
import { GeneralSoulUpLevelPanel } from '../src/general_growth/soul/ui/GeneralSoulUpLevelPanel';
import { GeneralSoulUpStarPanel } from '../src/general_growth/soul/ui/GeneralSoulUpStarPanel';
import { startGame } from './client';
import { textsIn } from './texts';

const [lianpo, , baiqi] = heroes;

test('souls are activated and grow, and the player with them', async () => {
  const game = await startGame({ account: 'gm' });
  await game.command('level 60');

  // From the menu to the souls, where the dots lead once one can be activated.
  await game.tap(game.view('MainBottomPanel').roleBtn);
  const role = game.page(RoleInfoPanel);
  expect(role.btnJiangHun.redPoint.visible).toBe(false);
  await game.command(`item ${tokenOf(baiqi!)} 50`);
  expect(role.btnJiangHun.redPoint.visible).toBe(true);
  await game.tap(role.btnJiangHun);
  const souls = game.page(GeneralSoulMainInfoPanel);
  const names = () => souls.iconList.rows.map((row) => textsIn(row)[0]);

  // Only the first page has something to show of a soul that is not there yet.
  const level = await game.turnTo(GeneralSoulUpLevelPanel);
  await game.tap(game.tabOf(GeneralSoulTalentPanel));
  expect([game.page(GeneralSoulUpLevelPanel), game.toasts().at(-1)]).toEqual([level, '将魂未激活']);
  await game.tap(souls.iconList.getElementAt(2)!);
  const promised = Number(level.figure.powerLabel.text);
  const before = GG.actorModel.power;
  await game.tap(level.actStep.btnUp);
  await game.pass(300);
  const soul = GG.GeneralSoulModel.GetInfoById(baiqi!.id)!;
  expect({
    hasBattle: GG.GeneralSoulModel.HasBattle(soul.id),
    firstName: names()[0],
    imgOutbound: level.imgOutbound.visible,
  }).toEqual({ hasBattle: true, firstName: '白起', imgOutbound: true });
  expect(GG.actorModel.power - before).toBe(promised);

  // One tap leads to the next level.
  const materials = [1002011, 1002012, 1002013, 1002014, tokenOf(lianpo!)];
  await game.command(...materials.map((id) => `item ${id} 100`));
  await game.pass(5000);
  await game.tap(level.step.btnUp);
  expect(level.step.btnUp.label).toBe('停止');
  await game.pass(3000);
  expect({ lv: soul.lv, exp: soul.exp, btnUp: level.step.btnUp.label }).toEqual({ lv: 1, exp: 0, btnUp: '自动升级' });

  // Another one is refused on the other pages, and the chosen one stays.
  const talents = await game.turnTo(GeneralSoulTalentPanel);
  await game.tap(souls.iconList.getElementAt(1)!);
  expect(souls.iconList.selectedIndex).toBe(0);
  await game.tap(talents.step.btnUp);
  await game.tap(talents.step.btnUp);
  expect([talents.lbLevel.text, talents.labPoint.text]).toEqual(['1/5', '可用点数：0']);
  expect(game.toasts()).toContain('天赋点不足,无法升级');

  const casting = await game.turnTo(GeneralSoulCastSoulPanel);
  await game.tap(casting.step.btnUp);
  expect([soul.castLv, casting.nameLabel.text]).toEqual([1, '白起 强化+1']);
  const circles = casting.cirGroup.children as GeneralSoulCastSoulItem[];
  await game.tap(circles[7]!);
  await game.command(`item ${materials[0]}`);
  expect(circles.findIndex(({ imgSelect }) => imgSelect.visible)).toBe(7);
  const stars = await game.turnTo(GeneralSoulUpStarPanel);
  await game.tap(stars.step.btnUp);
  expect([soul.starExp, stars.bar.value]).toEqual([1, 10]);
  const stones = await game.turnTo(GeneralSoulStoneMainPanel);
  await game.tap(stones.grpItem.getChildAt(1) as never);
  for (let tap = 0; tap < 6; tap++) await game.tap(stones.step.btnUp);
  expect([soul.GetStoneLevel(2), game.toasts().includes('需提升将魂星级')]).toEqual([5, true]);

  // The next soul goes into battle when the player wants it.
  await game.turnTo(GeneralSoulUpLevelPanel);
  await game.tap(souls.iconList.getElementAt(1)!);
  expect([level.figure.nameLabel.text, level.actStep.visible]).toEqual(['廉颇', true]);
  await game.tap(level.actStep.btnUp);
  await game.tap(level.btnOutbound);
  expect({
    firstName: names()[0],
    iconList: souls.iconList.selectedIndex,
    nameLabel: level.figure.nameLabel.text,
  }).toEqual({ firstName: '廉颇', iconList: 0, nameLabel: '零阶 廉颇' });

  // Steps that go on by themselves end when another soul is chosen, which has none of them.
  const { lv, exp } = soul;
  await game.tap(level.step.btnUp);
  expect(level.step.btnUp.label).toBe('停止');
  await game.tap(souls.iconList.getElementAt(1)!);
  await game.pass(1000);
  expect([level.figure.nameLabel.text, level.step.btnUp.label, soul.lv, soul.exp]).toEqual([
    '一阶 白起',
    '自动升级',
    lv,
    exp,
  ]);
  expect(game.errors).toEqual([]);
});
