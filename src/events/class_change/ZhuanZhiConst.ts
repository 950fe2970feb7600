import { rowsOf } from '../../config/tables';
import { GG } from '../../core/registry/GG';
import type { ProfessionRow } from './tables';

/** The colours of the professions, as pictures name them. */
const colors = ['hong', 'lv', 'huang'];

const pictureOf = (profession: number, ending: string): string => {
  const color = colors[profession - 1];
  return color ? `ui_zhuanzhi_${color}${ending}` : '';
};

/** By profession and place, joined by "_". */
const slots = new Map<string, number>();
const thresholds = new Map<string, number[]>();

const textOf = (profession: number, field: 'rukou2' | 'rukou3' | 'rukou4' | 'pic'): string =>
  ZhuanZhiConst.GetBiographyConfig(profession)?.[field] ?? '';

/** What the tables say of professions, wherever the player stands. */
export const ZhuanZhiConst = {
  /** The names of the first two; the third stands for all others. */
  GetName: (profession: number): string => ['重甲', '锐器'][profession - 1] ?? '军略',

  GetBiographyConfig: (profession: number): ProfessionRow | undefined => GG.Config.zzBiographyConfig?.[profession],
  GetEnterIcon: (profession: number) => textOf(profession, 'rukou2'),
  GetNoticeTitle: (profession: number) => textOf(profession, 'rukou3'),
  GetNoticeDesc: (profession: number) => textOf(profession, 'rukou4'),
  GetNoticeRole: (profession: number) => textOf(profession, 'pic'),

  GetTalentBgIcon: (profession: number) => pictureOf(profession, 'bg'),
  /** A line between two talents, once the first is learnt well enough, and before. */
  GetTalentLLine: (profession: number) => pictureOf(profession, 'jhx'),
  GetTalentALine: (profession: number) => pictureOf(profession, 'wjhx'),

  /** The talent in a slot of the tree; slots count from 1. */
  GetTalentSkillId: (profession: number, position: number): number | undefined =>
    slots.get(`${profession}_${position}`),

  /** The profession's level at which a skill rises above this level; -1 once it rises no more. */
  GetSkillLv: (profession: number, skill: number, level: number): number =>
    thresholds.get(`${profession}_${skill}`)?.[level] || -1,

  InitCareerSkillMap(): void {
    slots.clear();
    for (const talents of rowsOf(GG.Config.zhuanzhitalentskillConfig)) {
      for (const [first] of rowsOf(talents)) if (first) slots.set(`${first.type}_${first.position}`, first.id);
    }
  },

  InitCareerSkillLvsMap(): void {
    thresholds.clear();
    for (const [profession, levels = []] of Object.entries(GG.Config.zyRoleConfig ?? {})) {
      for (const { level, skillLevel } of levels) {
        skillLevel.forEach((reached, skill) => {
          const key = `${profession}_${skill}`;
          const known = thresholds.get(key) ?? [];
          if (known.length < reached) thresholds.set(key, [...known, level]);
        });
      }
    }
  },
};
