/*
 * Opens the recharge rewards of the dragon's treasure with a prepared model, then checks the row
 * order and what a tap on a reached and on an unreached reward does.
 */
import { expect, test } from 'vitest';
import { setTables } from '../../../config/testing';
import { GG } from '../../../core/registry/GG';
import { C2sProtocol } from '../../../net/ids/c2s';
import { startUi } from '../../../ui/testing';
import { DragonTreasureModel } from '../DragonTreasureModel';
import { DTPayRewardPanel } from './DTPayRewardPanel';
import type { EventRewardItem } from './EventRewardItem';

test('rewards for recharging: those that wait come first, and only they can be taken', () => {
  const { stage, server, toasts } = startUi();
  const tiers = [6, 30, 98, 198].map((pay) => [pay, { pay, rewarddesc: `充值${pay}元` }]);
  setTables({
    DragonTreasurePayConfig: { 1: Object.fromEntries(tiers) },
    DragonTreasureBaseConfig: { tips1: '未达成' },
  });
  const model = new DragonTreasureModel();
  // With 98 recharged, 6, 30 and 98 are reached, and 6 is already taken. So 30 and 98 wait and
  // lead, followed by 6 and 198 in table order.
  Object.assign(model, { m_ActId: 1, m_RecharMoney: 98, m_RecharNum: [6] });
  GG.DragonTreasureModel = model;
  const panel = stage.show(new DTPayRewardPanel());
  panel.DoOpen();
  stage.pass(60);
  const rows = panel.list.rows as EventRewardItem[];
  expect(rows.map(({ lbDesc }) => lbDesc.text)).toEqual(['充值30元', '充值98元', '充值6元', '充值198元']);
  // Row 1 is the 98 tier and sends its amount as the index; row 3 is the 198 tier and only shows
  // the hint.
  for (const row of [rows[1]!, rows[3]!]) stage.tap(row.btnGet);
  expect(server.requests(C2sProtocol.cs_dragonTreasure_get_rechargereward)).toEqual([{ index: 98 }]);
  expect(toasts).toEqual(['未达成']);
});
