import { expect, test } from 'vitest';
import { setTables } from '../../../config/testing';
import { GG } from '../../../core/registry/GG';
import { S2cProtocol } from '../../../net/ids/s2c';
import type { ArenaRanktemPanle } from '../../../shared/ranks/ArenaRanktemPanle';
import { startUi } from '../../../ui/testing';
import { Arena } from '../../arena/Arena';
import { NmrqModel } from '../../invasion/NmrqModel';
import { NmrqRankPanel } from './NmrqRankPanel';

const bands = {
  1: { rankBegin: 1, rankEnd: 1, rankReward: [] },
  2: { rankBegin: 2, rankEnd: 5, rankReward: [] },
};

test('the ranking of the invasion shows the damage, and is empty until it is told', () => {
  const ui = startUi();
  setTables({});
  GG.Arena = new Arena();
  GG.NmrqModel = new NmrqModel();
  const myRankFunc = () => GG.NmrqModel.rankData?.myRank ?? 0;
  const panel = Object.assign(new NmrqRankPanel(), { config: bands, myRankFunc, height: 900 });
  ui.stage.stage.addChild(panel);
  panel.DoOpen();
  panel.UpdateContent();
  ui.advance(100);
  expect(panel.list.dataProvider!.length).toBe(0);
  const own = () => [panel.labRank.text, panel.labMbRank.text];
  expect(own()).toEqual(['我的排名：未上榜', '目标排名：5']);

  const attackinfos = [70_000, 600, 50, 4].map((injure, at) => ({ name: `甲${at}`, injure, serverid: 3 }));
  ui.server.push(S2cProtocol.sc_nanminvade_rank, { attackinfos, myRank: 4 });
  ui.advance(100);
  panel.validateNow();
  expect(own()).toEqual(['我的排名：4', '目标排名：1']);
  const rows = panel.list.rows as ArenaRanktemPanle[];
  expect(rows.map(({ lbName, lbPower, lbRank }) => [lbName.text, lbPower.text, lbRank.text])).toEqual([
    ['甲0.S3', '伤害：70000', ''],
    ['甲1.S3', '伤害：600', ''],
    ['甲2.S3', '伤害：50', ''],
    ['甲3.S3', '伤害：4', '4'],
  ]);
});
