import { expect, test, vi } from 'vitest';
import { GG } from '../../../core/registry/GG';
import { S2cProtocol } from '../../../net/ids/s2c';
import { RankingModel } from '../../../pvp/ranking/RankingModel';
import { startUi } from '../../../ui/testing';
import { FBRankCom } from './FBRankCom';

const { RANK_TYPE_TT, RANK_TYPE_FB } = RankingModel;

test('shows the three who are furthest, and leads to the ranking that it belongs to', () => {
  const { server, stage, manager } = startUi();
  GG.RankingModel = new RankingModel();
  const userFb = { rankType: RANK_TYPE_TT };
  Object.assign(GG, { UserFb: userFb });
  const opened = vi.spyOn(manager, 'open').mockReturnValue(undefined);
  const strip = stage.show(new FBRankCom());
  const texts = () => [strip.name1, strip.score1, strip.name2, strip.score2, strip.score3].map(({ text }) => text);

  strip.onUpdate(0);
  expect([strip.lbTitle.text, ...texts()]).toEqual(['过关排行', '虚位以待', ' 0关', '虚位以待', ' 0关', ' 0关']);
  const datas = [
    { pos: 2, name: '关索', chapterlevel: 7 },
    { pos: 1, name: '花鬘', chapterlevel: 12 },
    { pos: 4, name: '鲍三娘', chapterlevel: 3 },
  ];
  server.push(S2cProtocol.sc_rank_data, { type: RANK_TYPE_TT, datas });
  strip.onUpdate(1);
  expect([strip.lbTitle.text, ...texts()]).toEqual(['闯关排行', '花鬘', ' 12关', '关索', ' 7关', ' 0关']);

  for (const rankType of [RANK_TYPE_TT, RANK_TYPE_FB, RankingModel.RANK_TYPE_ZDL]) {
    userFb.rankType = rankType;
    stage.tap(strip.seeRank);
  }
  expect(opened.mock.calls.flat()).toEqual(['GGZJRankPanel', 'GGZJRankPanel', 'mapRankPanle']);
});
