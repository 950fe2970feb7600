import { expect, test } from 'vitest';
import { avatarOf, kinds } from '../sample/generals/list';
import { cardOf } from '../sample/items/cardIds';
import { readyForBoss } from '../server/testing';
import { GG } from '../src/core/registry/GG';
import { C2sProtocol } from '../src/net/ids/c2s';
import { startGame } from './client';

const idOf = (name: string) => kinds.find((kind) => kind.name === name)!.id;

test('new generals present themselves, grow, and stand on the field and in battles as they were placed', async () => {
  const game = await startGame({ account: 'gm' });
  const { GeneralModel: model } = GG;
  const figures = () => GG.HangMapModel.getGenerals().map((handler) => GG.HangMapModel.findDataByID(handler)?.avatarId);
  const [zhang, guan] = [idOf('张飞'), idOf('关羽')];
  expect(figures()).toHaveLength(4);

  await game.command(`item ${cardOf(zhang)}`);
  await game.command(`item ${cardOf(guan)}`);
  const shown = () => game.view('RecruitGetGeneralPanel').won.labName.text;
  expect(shown()).toBe('张飞');
  await game.pass(2000);
  expect(shown()).toBe('关羽');
  // The last one waits for the player.
  await game.pass(5000);
  expect(shown()).toBe('关羽');
  await game.tap(game.view('RecruitGetGeneralPanel'));
  expect(game.isOpen('RecruitGetGeneralPanel')).toBe(false);

  // He learns what the others have earned for him.
  await game.command('money 9 5000');
  const general = model.GetMaxStarGeneralInfoById(guan)!;
  const power = general.GetZhenRongPower();
  model.SendUpLevel(general.mPetDbid, 1);
  await game.pass(100);
  expect([general.mLevel, general.GetZhenRongPower() > power]).toEqual([6, true]);

  const line = [general.mPetDbid, 0, model.GetMaxStarGeneralInfoById(zhang)!.mPetDbid];
  GG.GameSocket.Rpc(C2sProtocol.cs_pet_outbound, { first: line[0], third: line[2] });
  await game.pass(300);
  expect(figures().slice(1)).toEqual([String(avatarOf(guan)), String(avatarOf(zhang))]);

  readyForBoss(game.server, 'gm');
  GG.GameSocket.Rpc(C2sProtocol.cs_raid_pk_boss);
  await game.pass(2000);
  const fighters = GG.getFightModel()!.getEntitys();
  expect(fighters.flatMap(({ source }) => source?.cfgid ?? [])).toEqual([guan, zhang]);
  GG.getFightModel()!.finishFight();

  // While there is no room, cards wait in the bag.
  const card = cardOf(kinds.find(({ quality }) => quality === 1)!.id);
  await game.command(`item ${card} 100`);
  await game.until(() => model.mActGeneralList.size === model.maxGeneralListNum);
  const waiting = GG.UserBag.GetCount(card);
  const [spare] = [...model.mActGeneralList.values()].filter((one) => !one.HasBattleOrAssistBattle());
  model.mCompoundModel.SendResolve([spare!.mPetDbid]);
  await game.pass(500);
  expect([waiting > 0, GG.UserBag.GetCount(card)]).toEqual([true, waiting - 1]);
  model.SendAddGeneralListNum(1);
  await game.pass(1000);
  expect(GG.UserBag.GetCount(card)).toBe(0);
});
