import { expect, test } from 'vitest';
import { bookNotes, bookSpirit, copyOf, skillBooks } from '../sample/books';
import { RoleInfoPanel } from '../src/actor/ui/RoleInfoPanel';
import { GG } from '../src/core/registry/GG';
import { C2sProtocol } from '../src/net/ids/c2s';
import { NewDunShuMainPanel } from '../src/role_growth/dunshu/ui/NewDunShuMainPanel';
import { NewDunShuZhuLingPanel } from '../src/role_growth/dunshu/ui/NewDunShuZhuLingPanel';
import { startGame } from './client';

const [refined, other] = skillBooks;

test('a book that is refined to the end is infused, and the player gains what its power rises by', async () => {
  const game = await startGame({ account: 'gm' });
  const ask = async (request: 'cs_dunshu_activate' | 'cs_dunsh_refine', id: number) => {
    GG.GameSocket.Rpc(C2sProtocol[request], { id });
    await game.pass(100);
  };
  await game.command('level 60', `item ${copyOf(refined!)}`, `item ${copyOf(other!)}`, `item ${bookNotes} 200`);
  for (const { id } of [refined!, other!]) await ask('cs_dunshu_activate', id);

  // The way of infusing shows once a book is ready for it.
  await game.tap(game.view('MainBottomPanel').roleBtn);
  const role = game.page(RoleInfoPanel);
  await game.tap(role.btnExcalibur);
  const panel = game.page(NewDunShuMainPanel);
  const tabs = panel.getTabView();
  const isOffered = () => tabs.CheckIsShow(tabs.FindTabIndex('NewDunShuZhuLingPanel'));
  expect(isOffered()).toBe(false);
  while (!GG.NewDunShuModel.GetNewDSInfo(refined!.id)!.isRefined) await ask('cs_dunsh_refine', refined!.id);
  await game.pass(300);
  expect(isOffered()).toBe(true);

  // The other book stands first. Only the refined one can be chosen.
  const names = () => panel.iconList.dataProvider!.length;
  expect(names()).toBe(skillBooks.length);
  panel.SetTabIndexByCls(NewDunShuZhuLingPanel);
  await game.pass(100);
  expect(game.toasts().at(-1)).toBe('精炼满级开启!');
  await game.tap(panel.iconList.getElementAt(1)!);
  panel.SetTabIndexByCls(NewDunShuZhuLingPanel);
  await game.pass(300);
  const page = game.page(NewDunShuZhuLingPanel);
  expect(page.figure.lbName.text).toContain(refined!.name);
  await game.tap(panel.iconList.getElementAt(0)!);
  await game.tap(panel.iconList.getElementAt(2)!);
  expect([game.toasts().at(-1), panel.iconList.selectedIndex]).toEqual(['遁书未激活', 1]);

  await game.command(
    `item ${bookSpirit} ${GG.NewDunShuModel.GetNewDSInfo(refined!.id)!.GetZhuLingCfg()!.cost![0]!.count}`,
  );
  const power = () => [GG.actorModel.power, Number(page.figure.powerLabel.text)];
  const before = power();
  await game.tap(page.step.btnUp);
  await game.pass(600);
  const [gain, shown] = power().map((now, index) => now - before[index]!);
  expect({ isMore: gain! > 0, gain, lbProgress: page.lbProgress.text }).toEqual({
    isMore: true,
    gain: shown,
    lbProgress: '注灵进度10/40',
  });
  // Without material nothing is sent; more of it is offered.
  await game.tap(page.step.btnUp);
  expect([page.lbProgress.text, game.isOpen('ShopGoodsWarn')]).toEqual(['注灵进度10/40', true]);
  expect(game.errors).toEqual([]);
});
