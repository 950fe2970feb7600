import type { Sample } from '../types';

const numerals = '一二三四五六';

/** The levels at which the player gets what each gear has brought him. */
const levels = [35, 42, 50, 58, 66, 75];

export const insaneDrawCardConfig: Sample<'insaneDrawCardConfig'> = Object.fromEntries(
  levels.map((level, at) => [
    at + 1,
    {
      level,
      desc: `第${numerals[at]}档：三次十连抽，不花一个元宝！抽到的三十名武将，达到等级后全部归您所有。`,
      desc1: `角色达到|C:0xe8b04a&T:${level}|级即可领取`,
    },
  ]),
);
