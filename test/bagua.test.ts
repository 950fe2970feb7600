import { expect, test } from 'vitest';
import { baguaSand, baguaStone, baguaToken, plateOf, trigrams } from '../sample/bagua';
import { RoleInfoPanel } from '../src/actor/ui/RoleInfoPanel';
import { GG } from '../src/core/registry/GG';
import { BaGuaFuYinPanel } from '../src/role_growth/bagua/ui/BaGuaFuYinPanel';
import { BaGuaPAwakePanel } from '../src/role_growth/bagua/ui/BaGuaPAwakePanel';
import { BaGuaPMainPanel } from '../src/role_growth/bagua/ui/BaGuaPMainPanel';
import { BaGuaPStrengthPanel } from '../src/role_growth/bagua/ui/BaGuaPStrengthPanel';
import { BaGuaSpecicalPanel } from '../src/role_growth/bagua/ui/BaGuaSpecicalPanel';
import { startGame } from './client';

test('a bagua card is awakened part by part, goes into battle, and rises by itself up to the top', async () => {
  const game = await startGame({ account: 'gm' });
  const toast = () => game.toasts().at(-1);
  /** How much the header and a page rise meanwhile. */
  const rises = async (page: { powerLabel: { text: number | string } }, act: () => Promise<unknown>) => {
    const before = [GG.actorModel.power, Number(page.powerLabel.text)];
    await act();
    await game.pass(300);
    return [GG.actorModel.power - before[0]!, Number(page.powerLabel.text) - before[1]!];
  };
  await game.command('level 60');

  // The dots lead from the menu to the part that can be awakened.
  await game.tap(game.view('MainBottomPanel').roleBtn);
  const role = game.page(RoleInfoPanel);
  expect(role.btnBaGua.redPoint.visible).toBe(false);
  await game.command(`item ${plateOf(3)} 1`);
  expect(role.btnBaGua.redPoint.visible).toBe(true);
  await game.tap(role.btnBaGua);
  const cards = game.page(BaGuaPMainPanel);
  const awaking = await game.turnTo(BaGuaPAwakePanel);
  await game.tap(game.tabOf(BaGuaPStrengthPanel));
  expect({ labPart: awaking.labPart.text, page: game.page(BaGuaPAwakePanel), toast: toast() }).toEqual({
    labPart: '腾蛇·巽',
    page: awaking,
    toast: '八卦牌未激活',
  });
  const [risen, shown] = await rises(awaking, () => game.tap(awaking.step.btnUp));
  expect([risen! > 0, risen]).toEqual([true, shown]);

  // With the eighth part the card goes into battle.
  await game.command(...trigrams.map((_, place) => `item ${plateOf(place)} 1`));
  for (const place of [0, 1, 2, 4, 5, 6, 7]) {
    expect(awaking.imgOut.visible).toBe(false);
    awaking.ring.onChoose!(place);
    await game.tap(awaking.step.btnUp);
    await game.pass(300);
  }
  expect({ skillOut: GG.BaGuaPModel.skillOut, imgOut: awaking.imgOut.visible, btnOut: awaking.btnOut.visible }).toEqual(
    { skillOut: 1, imgOut: true, btnOut: false },
  );

  // Other cards have nothing to show elsewhere.
  await game.command(`item ${baguaStone} 1000`, `item ${baguaSand} 1000`, `item ${baguaToken} 1`);
  const strength = await game.turnTo(BaGuaPStrengthPanel);
  await game.tap(cards.btnNext);
  expect([toast(), cards.iconList.selectedIndex]).toEqual(['八卦牌未觉醒', 0]);
  const [level, levelShown] = await rises(strength, async () => {
    for (let times = 0; times < 20; times++) {
      await game.tap(strength.step.btnUp);
      await game.pass(100);
    }
  });
  expect({ isMore: level! > 0, level, labLevel: strength.labLevel.text }).toEqual({
    isMore: true,
    level: levelShown,
    labLevel: '强化等级20/20',
  });
  await game.tap(strength.step.btnUp);
  expect(toast()).toBe('请提升觉醒等级增加上限!');

  // Runes are written one after the other until there are no more.
  const runes = await game.turnTo(BaGuaFuYinPanel);
  const [written, writtenShown] = await rises(runes, async () => {
    await game.tap(runes.step.btnUp);
    expect(runes.step.btnUp.label).toBe('停止');
    await game.until(() => runes.labNext.text === '符印加成已满阶');
  });
  expect({ isMore: written! > 0, written, btnUp: runes.step.btnUp.label }).toEqual({
    isMore: true,
    written: writtenShown,
    btnUp: '自动进阶',
  });
  expect([GG.BaGuaPModel.GetBaGuaInfo(1)!.fuYinLv, runes.step.imgMax.visible]).toEqual([80, true]);

  // What is missing is offered, and nothing goes on meanwhile.
  const gates = await game.turnTo(BaGuaSpecicalPanel);
  await game.tap(gates.step.btnUp);
  await game.pass(1000);
  expect({ bar: gates.bar.value, btnUp: gates.step.btnUp.label, ShopGoodsWarn: game.isOpen('ShopGoodsWarn') }).toEqual({
    bar: 10,
    btnUp: '自动精炼',
    ShopGoodsWarn: true,
  });
  GG.ViewManager.close('ShopGoodsWarn');

  // A card that moves up in the strip stays chosen.
  await game.turnTo(BaGuaPAwakePanel);
  await game.command(...trigrams.map((_, place) => `item ${plateOf(place)} 1`));
  await game.tap(cards.btnNext);
  await game.tap(cards.btnNext);
  expect([awaking.labCard.text, cards.iconList.selectedIndex]).toEqual(['白虎', 2]);
  await game.tap(awaking.step.btnUp);
  expect([awaking.labCard.text, cards.iconList.selectedIndex]).toEqual(['白虎', 1]);
  expect(game.errors).toEqual([]);
});
