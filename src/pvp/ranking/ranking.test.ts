/*
 * Checks the texts for ranking numbers and progress, the answers that RankingModel keeps, and the
 * marking of the chosen ranking in its panel. The model test pushes server messages through a
 * started kernel and reads the results back; the panel test puts a page on a test stage and lets
 * time pass before it looks.
 */
import { expect, test } from 'vitest';
import { sampleTables } from '../../../sample/build';
import { setTables } from '../../config/testing';
import { noteChange } from '../../core/events/reads';
import { GG } from '../../core/registry/GG';
import { startKernel } from '../../core/testing';
import { S2cProtocol } from '../../net/ids/s2c';
import { startUi } from '../../ui/testing';
import { RankingModel } from './RankingModel';
import { rankNumber, reachedBy } from './rankKinds';
import { RankingWinPanel } from './ui/RankingWinPanel';

// The cases sit on the borders between units: 100000000 is still written in 万, and one more turns
// to 亿. 123456 is 12.3456万 and is expected as 12.4, so the tenth is rounded up, not to the
// nearest.
test.each([
  [99_999, '99999'],
  [100_000, '10万'],
  [123_456, '12.4万'],
  [100_000_000, '10000万'],
  [100_000_001, '1.00亿'],
])('%d is written as %s', (value, text) => {
  expect(rankNumber(value)).toBe(text);
});

// One entry serves all four cases: the type picks both the field that is read and the unit. Types
// 21 and 26 both read `lv` and differ only in the unit.
test.each([
  [1, '30级'],
  [17, '12关'],
  [21, '7级'],
  [26, '7阶'],
])('ranking %d tells how far somebody is: %s', (type, text) => {
  expect(reachedBy({ level: 30, lv: 7, chapterlevel: 12 }, type)).toBe(text);
});

test('each ranking is kept by its type, and rankings open with the level', () => {
  const { server } = startKernel();
  setTables({
    RankLvConfig: {
      5: { type: 5, name: '坐骑榜', num: 2, level: 10 },
      1: { type: 1, name: '战力榜', num: 3, level: 1 },
      7: { type: 7, name: '将星榜', num: 1, level: 11 },
    },
  });
  Object.assign(GG, { actorModel: { level: 10 } });
  const model = new RankingModel();
  server.push(S2cProtocol.sc_rank_data, { type: 7, value: 40, selfdata: { pos: 3 } });
  server.push(S2cProtocol.sc_rank_data, { type: 1, datas: [{ id: 9 }] });
  expect([model.getPetStar(7), model.getMaxPower(), model.myRankData]).toEqual([40, { id: 9 }, undefined]);
  // At level 10 type 5 is just open and type 7, which needs 11, is left out. The rest follow
  // `num`, 2 before 3; by key, type 1 would come first.
  expect(model.getKeyItemData().source.map(({ type }) => type)).toEqual([5, 1]);
  expect(model.isRedPoint()).toBe(true);
  server.push(S2cProtocol.sc_rank_worship, { status: 1 });
  expect(model.isRedPoint()).toBe(false);
});

test('the chosen ranking stays marked when a higher level opens one before it', () => {
  const { stage } = startUi();
  const RankLvConfig = {
    1: { type: 1, name: '战力榜', num: 2, level: 1 },
    5: { type: 5, name: '坐骑榜', num: 1, level: 10 },
  };
  setTables({ ...sampleTables, RankLvConfig });
  Object.assign(GG, { actorModel: { level: 9 }, RankingModel: new RankingModel() });
  const page = stage.show(new RankingWinPanel());
  const { keyList } = page;
  page.DoOpen();
  stage.pass(100);
  expect(keyList.selectedItem.type).toBe(1);
  GG.actorModel.level = 10;
  // The actor model is a plain object here, so setting its level tells nobody; this call reports
  // the change.
  noteChange(GG.actorModel);
  stage.pass(100);
  // Type 5 has `num` 1 and goes in front, so the chosen type 1 moves from index 0 to 1 and has to
  // stay selected.
  expect([keyList.numElements, keyList.selectedItem.type]).toEqual([2, 1]);
});
