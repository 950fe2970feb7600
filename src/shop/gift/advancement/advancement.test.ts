/*
 * Checks the window of stage gifts from server push to drawn rows, with a fake stage, server and
 * config tables. Each test starts from a new model, a player at stage 3 and two types of gifts.
 * The first test reads order, buttons and dots off the panel's children, the second asks the model
 * alone.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../../config/testing';
import { GG } from '../../../core/registry/GG';
import { C2sProtocol } from '../../../net/ids/c2s';
import { S2cProtocol } from '../../../net/ids/s2c';
import type { KeyItem } from '../../../pvp/ranking/ui/KeyItem';
import { startUi, type TestUi } from '../../../ui/testing';
import { AdvancedGiftModel } from './AdvancedGiftModel';
import { AdvancedGiftPanel } from './ui/AdvancedGiftPanel';
import type { JJHLGifItem } from './ui/JJHLGifItem';

let ui: TestUi;
let model: AdvancedGiftModel;

/**
 * Ids follow the order of the arguments: `rows(1, 2, 3, 4)` gives ids 1, 2 and 3 for the stages 2,
 * 3 and 4.
 */
const rows = (type: number, ...stages: number[]) =>
  stages.map((progress, at) => ({ type, id: at + 1, progress, reward: [], StageText: '', bottonname: `第${type}种` }));

/** The bar of currencies would want tables. */
class Panel extends AdvancedGiftPanel {
  override topItems = [];
}

beforeEach(() => {
  ui = startUi();
  model = GG.AdvancedGiftModel = new AdvancedGiftModel();
  Object.assign(GG, { RoleGodSoldierModel: { GetRoleGSStage: () => 3 } });
  // At stage 3 the first two gifts of type 1 are reached and the third, for stage 4, is not.
  setTables({ AscendRewardConfig: { 1: rows(1, 2, 3, 4), 2: rows(2, 3) }, ItemConfig: {} });
});

const { cs_advanced_bigGift_getReward: claim } = C2sProtocol;

test('a gift that was taken goes below the others; the dots follow', () => {
  ui.server.push(S2cProtocol.sc_advanced_bigGift_info, { datas: [{ typ: 1, reward: [0, 0, 0] }] });
  const panel = ui.stage.show(new Panel());
  panel.DoOpen();
  ui.stage.pass(40);
  // Sums up each row in one number: the id if the button can be tapped, the negative id if it
  // cannot, 0 if it is hidden.
  const shown = () =>
    (panel.valueList.children as JJHLGifItem[]).map(({ data, btnAct }) =>
      btnAct.visible ? data.config.id * (btnAct.touchEnabled ? 1 : -1) : 0,
    );
  const dots = () => (panel.keyList.children as KeyItem[]).map(({ redPoint }) => redPoint.visible);
  expect([shown(), dots()]).toEqual([
    [1, 2, -3],
    [true, false],
  ]);
  // Two claims go out because two answers follow: an empty one, which changes no row and gives a
  // toast, then one that takes gift 2.
  for (const id of [1, 2]) model.SendGift(1, id);
  ui.server.reply(claim, {});
  ui.stage.pass(40);
  expect([shown(), ui.toasts]).toEqual([[1, 2, -3], ['领取失败']]);
  ui.server.reply(claim, { type: 1, index: 2, status: 1 });
  ui.stage.pass(40);
  expect([shown(), dots()]).toEqual([
    [1, -3, 0],
    [true, false],
  ]);
});

test('of a type whose gifts the server has not mentioned, a taken one counts as taken', () => {
  // No info was pushed in this test, so the answer to the claim is all the model has heard of type
  // 2.
  model.SendGift(2, 1);
  ui.server.reply(claim, { type: 2, index: 1, status: 1 });
  expect(model.rowsOf(2).map((row) => model.stateOf(row))).toEqual([1]);
});
