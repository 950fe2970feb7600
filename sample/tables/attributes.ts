import type { Sample } from '../types';

const row = (name: string, icon: string, power: number, showType = 1) => ({
  name,
  icon: `ui_djk_bq_${icon}`,
  power,
  showType,
});
/** Shown in percent, with two more digits. */
const Share = 10000;

export const AttrPowerConfig: Sample<'AttrPowerConfig'> = {
  0: row('综合', 'jian', 0),
  1: row('生命', 'ti', 10),
  2: row('攻击', 'gong', 100),
  3: row('防御', 'fang', 100),
  4: row('命中', 'gong', 50),
  5: row('闪避', 'fang', 50),
  6: row('暴击', 'gong', 50),
  7: row('抗暴', 'fang', 50),
  12: row('伤害加成', 'sha', 20, Share),
  13: row('伤害减免', 'gang', 20, Share),
  14: row('必杀', 'sha', 80),
  15: row('护体', 'gang', 80),
};
