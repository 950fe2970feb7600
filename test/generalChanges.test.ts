import { expect, test } from 'vitest';
import { createTestServer } from '../server/testing';
import type { RewardEntry } from '../src/core/helpers/Util';
import { ownedOf } from '../src/core/money/ownedOf';
import { GG } from '../src/core/registry/GG';
import type { DataGroup } from '../src/engine/ui/DataGroup';
import type { GeneralChoice } from '../src/general/GeneralChoice';
import type { GeneralChooser } from '../src/general/ui/choose/GeneralChooser';
import { GeneralRebirthPanel } from '../src/general/ui/dismiss/GeneralRebirthPanel';
import { GeneralCompMainPanel } from '../src/general/ui/stars/GeneralCompMainPanel';
import { GeneralTransformPanel } from '../src/general/ui/transform/GeneralTransformPanel';
import { account, makeReadyRole } from '../tools/look/readyRole';
import { startGame } from './client';

test('a general starts anew for what he has cost, and another becomes somebody else once the player agrees', async () => {
  const server = createTestServer({ masters: [account] });
  makeReadyRole(server, []);
  const game = await startGame({ server, account });
  await game.open('GeneralCompWin');
  const question = () => game.view('WarnWin');
  const agree = () => game.tap(question().sureBtn);
  const entriesOf = <T>({ dataProvider: data }: DataGroup) =>
    Array.from({ length: data?.length ?? 0 }, (_, at) => data!.getItemAt(at) as T);
  const findFree = ({ chooser }: { chooser: GeneralChooser }) =>
    entriesOf<GeneralChoice>(chooser.list).find(
      ({ general, mark }) => mark === 'open' && !general.HasBattleOrAssistBattle(),
    )!;

  const rebirth = await game.turnTo(GeneralRebirthPanel);
  const grown = findFree(rebirth);
  rebirth.chooser.onPick!(grown);
  const promised = entriesOf<RewardEntry>(rebirth.awards);
  const before = promised.map(({ type, id }) => ownedOf(type, id));
  expect([grown.general.mstar >= 6, promised.length > 2]).toEqual([true, true]);
  await game.tap(rebirth.btnRebirth);
  expect(question().warnLabel.text).toBe('是否消耗重生丹来重生此武将？');
  await agree();
  expect([grown.general.mstar, grown.general.mLevel]).toEqual([5, 1]);
  expect(promised.map(({ type, id }, at) => ownedOf(type, id) - before[at]!)).toEqual(
    promised.map(({ count }) => count),
  );

  // Another may be next.
  rebirth.chooser.onPick!(findFree(rebirth));
  expect([game.toasts().includes('已选择重生武将!'), rebirth.btnRebirth.visible]).toEqual([false, true]);

  // Whoever leaves with a change that waits has to decide.
  const transform = await game.turnTo(GeneralTransformPanel);
  const chosen = findFree(transform);
  const { mPetDbid, mPetId, mLevel } = chosen.general;
  transform.chooser.onPick!(chosen);
  await game.tap(transform.btnTransform);
  if (chosen.general.IsWuShuang) await agree();
  const { afterTransformInfo: result } = GG.GeneralModel.generalExtraInfo;
  expect({
    mLevel: result?.mLevel,
    btnSave: transform.btnSave.visible,
    btnTransform: transform.btnTransform.visible,
  }).toEqual({ mLevel, btnSave: true, btnTransform: false });
  const leave = async () => {
    await game.tap(game.tabOf(GeneralCompMainPanel));
    expect(question().warnLabel.text).toContain(`·${chosen.general.mName} 置换成 `);
  };
  await leave();
  // A broken line is no answer.
  game.cut();
  await game.until(() => !game.isOpen('WarnWin'));
  await game.pass(1000);
  await game.open('GeneralCompWin');
  expect((await game.turnTo(GeneralTransformPanel)).btnSave.visible).toBe(true);
  await leave();
  await agree();
  expect(GG.GeneralModel.GetActPetInfo(mPetDbid)).toMatchObject({ mPetId: result!.mPetId, mLevel });
  expect({
    isSameGeneral: result!.mPetId === mPetId,
    transformDbid: GG.GeneralModel.generalExtraInfo.transformDbid,
    errors: game.errors,
  }).toEqual({ isSameGeneral: false, transformDbid: -1, errors: [] });
});
