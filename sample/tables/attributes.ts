/*
 * Describes the attributes for display, by their type number: name, picture, power, group and
 * explaining texts. `row` fills in what an entry leaves out. Whole-number keys are listed in
 * ascending order whatever the order of writing, so 20 comes before 21 although it stands last.
 */
import type { Sample } from '../types';

/** Lists of the attribute window: groups up to 100 are basic, up to 200 special, up to 300 of generals, the rest weapons. */
const [Special, ForGenerals, Weapon] = [101, 201, 301];
/** Shown in percent, with two more digits. */
const Share = 10000;

interface More {
  /**
   * 1 for a plain number, or `Share`, where 10000 is the whole: a value of 1000 reads as 10.00%.
   */
  showType?: number;
  /**
   * The types that an aptitude refers to; 31 names 2 and 14.
   */
  attrType?: number[];
  /**
   * An amount and its share have the same group: 1 and 8 are both in group 1.
   */
  group?: number;
  /** Server day from which the attribute is shown. */
  openShow?: number;
  /**
   * Says what the attribute does, while `func` says how to raise it and `jump` leads to the places
   * for that.
   */
  txt?: string;
  func?: string;
  jump?: { jumpid: number; icon: string }[];
}

/** Where the strength of a fighter grows. */
const equipment = { jumpid: 10010, icon: 'role' };
const training = { jumpid: 690000, icon: 'skill' };

/**
 * `more` is spread last so that it overrides the defaults; a field given as undefined would
 * override them too.
 */
const row = (name: string, icon: string, power: number, more: More = {}) => ({
  name,
  icon: `ui_djk_bq_${icon}`,
  power,
  showType: 1,
  group: 0,
  openShow: 1,
  ...more,
});

/**
 * A power of 0 marks entries that add nothing by that figure, such as the speeds and the
 * aptitudes.
 */
export const AttrPowerConfig: Sample<'AttrPowerConfig'> = {
  0: row('综合', 'jian', 0),
  1: row('生命', 'ti', 10, { group: 1, txt: '生命归零时，角色倒下。' }),
  2: row('攻击', 'gong', 100, {
    group: 2,
    txt: '攻击越高，造成的伤害越多。',
    func: '穿戴更好的装备、提升技能可以提高攻击。',
    jump: [equipment, training],
  }),
  3: row('防御', 'fang', 100, {
    group: 3,
    txt: '防御抵消敌人的一部分攻击。',
    func: '穿戴更好的装备可以提高防御。',
    jump: [equipment],
  }),
  4: row('移动速度', 'jian', 0),
  5: row('攻击速度', 'jian', 0),
  6: row('暴击', 'gong', 50, { group: 6, txt: '暴击造成1.6倍的伤害。' }),
  7: row('抗暴', 'fang', 50, { group: 7, txt: '抗暴降低敌人暴击的机会。' }),
  8: row('生命加成', 'ti', 20, { group: 1, showType: Share, txt: '生命按比例提高。' }),
  9: row('攻击加成', 'gong', 20, { group: 2, showType: Share, txt: '攻击按比例提高。' }),
  10: row('防御加成', 'fang', 20, { group: 3, showType: Share, txt: '防御按比例提高。' }),
  12: row('伤害加成', 'sha', 20, { group: Special, showType: Share, txt: '所有伤害按比例提高。' }),
  13: row('伤害减免', 'gang', 20, { group: Special + 1, showType: Share, txt: '受到的伤害按比例降低。' }),
  14: row('必杀', 'sha', 80, { group: Special + 2, txt: '必杀为每次攻击追加伤害。' }),
  15: row('护体', 'gang', 80, { group: Special + 3, txt: '护体减少每次受到的伤害。' }),
  16: row('武将攻击', 'gong', 0, { group: ForGenerals, showType: Share, txt: '上阵武将的攻击按比例提高。' }),
  17: row('武将生命', 'ti', 0, { group: ForGenerals + 1, showType: Share, txt: '上阵武将的生命按比例提高。' }),
  18: row('冰刃伤害', 'sha', 30, { group: Weapon, txt: '冰刃命中时追加的伤害。' }),
  19: row('烈焰伤害', 'sha', 30, { group: Weapon + 1, txt: '烈焰命中时追加的伤害。' }),
  21: row('命中', 'gong', 50, { group: 4, txt: '命中越高，攻击越难被闪避。' }),
  22: row('闪避', 'fang', 50, { group: 5, txt: '闪避的攻击不造成伤害。' }),
  23: row('暴击伤害', 'sha', 20, { group: Special + 4, showType: Share, txt: '暴击造成的伤害按比例提高。' }),
  // Aptitudes of divine weapons.
  31: row('锋锐', 'gong', 0, { attrType: [2, 14] }),
  32: row('坚韧', 'fang', 0, { attrType: [3, 15] }),
  33: row('生机', 'ti', 0, { attrType: [1] }),
  20: row('惊雷伤害', 'sha', 30, { group: Weapon + 2, openShow: 3, txt: '惊雷命中时追加的伤害。' }),
};
