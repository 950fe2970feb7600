import type { Sample } from '../types';

const centre = (cell: number) => cell * 64 + 32;
const at = (x: number, y: number) => [centre(x), centre(y)] as const;

const city = (id: number, x: number, y: number) => ({
  ...{ id, location: at(x, y), count: id === 1 ? 1 : 0, hp: id === 1 ? 20_000 : 8000 },
  shuaguai: [at(x - 2, y + 1), at(x + 2, y + 1), at(x, y + 2)],
  ...{ icon1: 'chengchi_1', icon2: 'chengchi_2', icon3: 'chengchi_3' },
  ...{ eff1: 'eff_ui_maoyan', eff2: 'eff_ui_feixu', eff3: 'eff_ui_huoyan' },
});

export const nanmanBaseConfig: Sample<'nanmanBaseConfig'> = {
  attackCD: 5,
  damageHp: 50,
  shuaguai: [at(3, 24), at(30, 24), at(5, 5), at(28, 4)],
};

export const nanmanCityConfig: Sample<'nanmanCityConfig'> = {
  1: city(1, 16, 12),
  2: city(2, 8, 16),
  3: city(3, 24, 16),
  4: city(4, 10, 22),
  5: city(5, 22, 22),
};

export const nanmanMonConfig: Sample<'nanmanMonConfig'> = {
  1: { hp: 1000, monster: 1001 },
  2: { hp: 1500, monster: 1002 },
  3: { hp: 2500, monster: 1003 },
};
