import { expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import { MessageDef } from '../../core/events/MessageDef';
import { startKernel } from '../../core/testing';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { BookTowerModel } from './BookTowerModel';
import type { TowerModel } from './TowerModel';
import { ZhuanZhiTowerModel } from './ZhuanZhiTowerModel';

const reward = [{ type: 0, id: 2, count: 10 }];
const floors = Object.fromEntries([1, 2, 3, 4, 5, 6].map((id) => [id, { id, ...(id % 2 ? {} : { Award3: reward }) }]));
const { cs_dunshutower_targetAward, cs_transfertower_get_reward } = C2sProtocol;

const stateOf = (tower: TowerModel) => [
  tower.curId,
  tower.isAllPass,
  [...tower.canGetMap.keys()],
  [...tower.getMap.keys()],
  tower.getNextId(),
];

test('a tower knows its floor, and the milestones that wait, were taken, or come next', () => {
  const kernel = startKernel();
  setTables({ tttLevelConfig: floors, zztLevelConfig: floors });
  const towers = [
    [new BookTowerModel(), S2cProtocol.sc_dunshutower_info, cs_dunshutower_targetAward],
    [new ZhuanZhiTowerModel(), S2cProtocol.sc_transfertower_info, cs_transfertower_get_reward],
  ] as const;
  for (const [tower, info, claim] of towers) {
    tower.InitConfig();
    const take = (id: number, ret: boolean) => {
      tower.getAward(id);
      kernel.server.reply(claim, { ret });
    };
    const tell = (id: number, maxlayer: number, ...stagerwards: number[]) => {
      kernel.server.push(info, { id, maxlayer, stagerwards });
    };
    const steps: [what: string, step: () => void, ...state: unknown[]][] = [
      ['nothing was told', () => {}, 1, false, [], [], 2],
      ['before the first victory', () => tell(1, 0), 1, false, [], [], 2],
      ['two milestones passed, one of them taken', () => tell(5, 4, 1), 5, false, [4], [2], 4],
      ['the server refuses', () => take(4, false), 5, false, [4], [2], 4],
      ['it gives the reward', () => take(4, true), 5, false, [], [2, 4], 6],
      ['all floors are passed', () => tell(7, 6, 1, 1), 6, true, [6], [2, 4], 6],
      ['taken elsewhere', () => tell(7, 6, 1, 1, 1), 6, true, [6], [2, 4, 6], 6],
      ['taken here', () => take(6, true), 6, true, [], [2, 4, 6], 6],
    ];
    for (const [what, step, ...state] of steps) {
      step();
      expect(stateOf(tower), what).toEqual(state);
    }
    expect(tower.checkAllGet()).toBe(true);
  }
});

test('only another book is news; how often it still helps is noted', () => {
  const kernel = startKernel();
  setTables({ tttLevelConfig: floors });
  const tower = new BookTowerModel();
  let news = 0;
  kernel.bus.addListener(MessageDef.TOWER_ACTDSID, () => void news++, tower);
  const lent = [
    [0, 5],
    [2, 5],
    [2, 4],
    [0, 0],
  ].map(([dunshuid, times]) => {
    kernel.server.push(S2cProtocol.sc_dunshutower_info, { id: 1, dunshuid, times });
    kernel.advance(100);
    return [tower.actDSId, tower.remainTime, news];
  });
  expect(lent).toEqual([
    [0, 5, 0],
    [2, 5, 1],
    [2, 4, 1],
    [0, 0, 2],
  ]);
});
