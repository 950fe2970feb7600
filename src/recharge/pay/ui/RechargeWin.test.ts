/*
 * Runs the recharge page inside its window on a test stage, with four made-up offers and a real
 * RechargeModel. Before each test the stage, the tables and the list of bought ids are made anew;
 * openPage then opens the window, and badges reduces each row to its id, badge and bonus for
 * comparing.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../../config/testing';
import { GG } from '../../../core/registry/GG';
import { S2cProtocol } from '../../../net/ids/s2c';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { startUi, type TestUi } from '../../../ui/testing';
import { RechargeModel } from '../../RechargeModel';
import type { RechargeListItem } from './RechargeListItem';
import { RechargeMainWin } from './RechargeMainWin';
import type { RechargeWin } from './RechargeWin';

let ui: TestUi;
let bought: number[];

/**
 * The id serves as price and amount too, so a row in a failed comparison is easy to trace.
 */
const row = (id: number, type: number, more = {}) => ({
  [id]: { id, cash: id, itemName: `${id}`, award: '多送', show: 1, amount: id, exPingTai: 3, type, ...more },
});

beforeEach(() => {
  ui = startUi();
  bought = [];
  setTables({ PayItemsConfig: { ...row(1, 1), ...row(2, 1, { isFanli: 1 }), ...row(3, 3), ...row(4, 2) } });
  Object.assign(GG, { FuliModel: {}, RechargeModel: new RechargeModel() });
  GG.RechargeModel.MaxRechargeNum = 6;
  // Replaces the sending of an order, so a tap leaves its id in `bought`.
  GG.RechargeModel.sendRecharge = (id) => bought.push(id);
});

function openPage() {
  const frame = new RechargeMainWin();
  LayerManager.UI_Main.addChild(frame);
  frame.DoOpen();
  ui.stage.pass(50);
  return { frame, page: frame.GetCurViewStackElement() as RechargeWin };
}

const badges = (page: RechargeWin) =>
  (page.list.rows as RechargeListItem[]).map(({ data, badge, bonus }) => [
    data.id,
    badge.visible && badge.source,
    bonus.visible,
  ]);

test('each kind has its badge, and the bonus of the first time goes at once', () => {
  const { page } = openPage();
  expect(badges(page)).toEqual([
    [3, false, true],
    [4, 'font_zzdt_sxtquan', true],
    [1, 'font_zzdt_scfbei', true],
    [2, 'font_zzdt_wxdb', true],
  ]);
  // Offers 1 and 4 have now used their bonus. Offer 1 loses its badge with it, while 4 keeps the
  // badge of its kind.
  ui.server.push(S2cProtocol.sc_recharge_double, { reward: [1, 4] });
  ui.stage.pass(100);
  expect(badges(page)).toEqual([
    [3, false, true],
    [4, 'font_zzdt_sxtquan', false],
    [1, false, false],
    [2, 'font_zzdt_wxdb', true],
  ]);
  // Rows count from 0, so this is the third one, offer 1.
  ui.stage.tap(page.list.rows[2]!);
  expect(bought).toEqual([1]);
});

test('the list beside it brings the newest offers', () => {
  const { frame, page } = openPage();
  GG.RechargeModel.MaxRechargeNum = 0;
  // The changed limit alone does not redraw the list; offer 3 goes only after the tap below.
  expect(page.list.rows).toHaveLength(4);
  ui.stage.tap(frame.tabList.rows[0]!);
  ui.stage.pass(50);
  expect(badges(page).map(([id]) => id)).toEqual([4, 1, 2]);
});
