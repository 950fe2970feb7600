import type { RewardEntry } from '../../src/core/helpers/Util';
import { MoneyConst } from '../../src/core/money/MoneyConst';
import type { Sample } from '../types';

const { yuanbao } = MoneyConst;
const money = (id: number, count: number): RewardEntry => ({ type: 0, id, count });

const centre = (cell: number) => cell * 64 + 32;
const at = (x: number, y: number) => [centre(x), centre(y)] as const;

const city = (id: number, x: number, y: number) => ({
  id,
  location: at(x, y),
  count: id === 1 ? 1 : 0,
  hp: id === 1 ? 20_000 : 8000,
  shuaguai: [at(x - 2, y), at(x + 2, y), at(x, y + 1)],
  icon1: 'chengchi_1',
  icon2: 'chengchi_2',
  icon3: 'chengchi_3',
  eff1: 'eff_ui_maoyan',
  eff2: 'eff_ui_feixu',
  eff3: 'eff_ui_huoyan',
});

export const nanmanBaseConfig: Sample<'nanmanBaseConfig'> = {
  pretime: 30,
  worldmoncnt: 10,
  guwuCost: [money(yuanbao, 20)],
  guwuTime: 0.1,
  guwuCount: 5,
  attackCD: 5,
  damageHp: 50,
  shuaguai: [at(2, 20), at(31, 20), at(3, 3), at(30, 3)],
};

export const nanmanCityConfig: Sample<'nanmanCityConfig'> = {
  1: city(1, 16, 12),
  2: city(2, 6, 20),
  3: city(3, 24, 16),
  4: city(4, 10, 13),
  5: city(5, 21, 20),
};

export const nanmanMonConfig: Sample<'nanmanMonConfig'> = {
  1: { hp: 1000, monster: 1001 },
  2: { hp: 1500, monster: 1002 },
  3: { hp: 2500, monster: 1003 },
};
