import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import { type Kernel, startKernel } from '../../core/testing';
import { GameServer } from '../../core/time/GameServer';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { MingjiangluModel } from './MingjiangluModel';
import { MJLActStatus } from './MJLActStatus';

const [Life, Attack] = [1, 2];
const level = (cost: number, value: number) => ({ cost, fame: 10 * value, lvproatter: [{ type: Attack, value }] });

const tables = {
  petBiographyConfig: {
    7: { quality: 2, atttype: 1 },
    8: { quality: 3, atttype: 1 },
    9: { quality: 4, atttype: 1, openday: 5 },
    10: { quality: 5, atttype: 2 },
  },
  PetMjConfig: { 3: { cost: 10 }, 4: { cost: 10 }, 5: { cost: 10 } },
  PetMjLvproConfig: { 3: { 0: level(20, 1), 1: level(30, 3), 2: level(0, 6) }, 4: { 0: level(0, 5) } },
  PetMjFameproConfig: {
    1: { totalfame: 100, fameatter: [{ type: Life, value: 5 }] },
    2: { totalfame: 300, fameatter: [{ type: Life, value: 7 }] },
  },
};

let kernel: Kernel;
let model: MingjiangluModel;
const change = (info: Sproto['mingjianglu_info']) =>
  kernel.server.push(S2cProtocol.sc_mingjianglu_update_info, { info });
const fame = (prestige: number) => kernel.server.push(S2cProtocol.sc_mingjianglu_info, { prestige, infos: [] });

beforeEach(() => {
  kernel = startKernel();
  setTables(tables);
  GameServer.serverOpenDay = 1;
  model = new MingjiangluModel();
  model.InitConfig();
});

test.each([
  ['not activated', { lv: -1, num: 10 }, { act: false, lv: 0, cost: 10, canRise: true, next: 3 }],
  ['without a level', { num: 9 }, { act: false, lv: 0, cost: 10, canRise: false, next: 3 }],
  ['activated', { lv: 0, num: 10 }, { act: true, lv: 0, cost: 20, canRise: false, next: 3 }],
  ['about to rise', { lv: 1, num: 30 }, { act: true, lv: 1, cost: 30, canRise: true, next: 6 }],
  ['full', { lv: 2, num: 999 }, { act: true, lv: 2, cost: 0, canRise: false, next: 6 }],
])('a record: %s', (_title, entry, expected) => {
  change({ id: 8, ...entry });
  const info = model.getInfo(8)!;
  const { act, lv } = info;
  const next = info.getShowAttrs(true)[0]?.value;
  expect({ act, lv, cost: info.getShowCost(), canRise: info.canUplv(), next }).toEqual(expected);
});

test('a change tells what it did, and common generals have no record', () => {
  const states = [-1, 0, 0, 1].map((lv) => {
    change({ id: 8, lv });
    return model.isActStatus;
  });
  expect(states).toEqual([MJLActStatus.normal, MJLActStatus.act, MJLActStatus.act, MJLActStatus.uplevel]);
  change({ id: 7, lv: 3 });
  expect(model.getInfo(7)).toBeUndefined();
  expect(model.getAllMjlShowAttrs()).toMatchObject([{ type: Attack, value: 3 }]);
});

test.each([
  [99, 0, [0, 100], 0],
  [100, 1, [100, 300], 5],
  [300, 2, [300, 300], 12],
])('%i fame reaches level %i', (amount, reached, thresholds, life) => {
  fame(amount);
  expect([model.swLv, [model.getLvSwNum(), model.getLvSwNum(true)]]).toEqual([reached, thresholds]);
  expect(model.getCurSwAttrs()).toMatchObject([{ type: Life, value: life }]);
  fame(0);
  expect(model.swNum).toBe(amount);
});

test('a camp lists a general from his day on', () => {
  const ids = () => model.getCampList(1).map(({ id }) => id);
  expect(ids()).toEqual([8]);
  GameServer.serverOpenDay = 5;
  expect(ids()).toEqual([8, 9]);
});
