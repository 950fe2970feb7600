/*
 * Checks that a player who loses his guild loses the actions of the castle battle with it. The
 * winner's panel sends the claim while he is a member; after the exit the same tap sends nothing,
 * and the castle's popup has closed.
 */
import { expect, it } from 'vitest';
import { sampleTables } from '../../../sample/build';
import { setTables } from '../../config/testing';
import { MessageDef } from '../../core/events/MessageDef';
import { noteChange } from '../../core/events/reads';
import { GG } from '../../core/registry/GG';
import { startUi } from '../../ui/testing';
import { lmzbCityInfoPanel } from './ui/lmzbCityInfoPanel';
import { lmzbMobaiPanel } from './ui/lmzbMobaiPanel';

it('whoever leaves his guild can neither attack nor take its reward any more', () => {
  setTables(sampleTables);
  const ui = startUi();
  const actorModel = { guildID: 3, HasGuild: () => actorModel.guildID > 0, GetNum: () => 0 };
  const worshipped: number[] = [];
  const GangModel = {
    guildidLmzb: 3,
    getCastleinfo: () => ({ hpperc: 5000 }),
    GetCityInfo() {},
    LmzbWorship: (kind: number) => worshipped.push(kind),
  };
  Object.assign(GG, { actorModel, GangModel });
  const winner = ui.manager.open(lmzbMobaiPanel)!;
  ui.advance(100);
  ui.stage.tap(winner.btnReward);
  expect(worshipped).toEqual([2]);
  ui.manager.open(lmzbCityInfoPanel, 1);
  actorModel.guildID = 0;
  // The model here is a plain object, so its change has to be announced by hand before the button
  // can follow it.
  noteChange(GG.actorModel);
  GG.MessageCenter.dispatch(MessageDef.GANG_EXIT_NOTICE);
  ui.advance(300);
  expect(ui.manager.isShow(lmzbCityInfoPanel)).toBe(false);
  ui.stage.tap(winner.btnReward);
  // Still the one claim from before the exit, so the second tap never reached the model.
  expect(worshipped).toEqual([2]);
});
