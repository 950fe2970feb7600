import type { Gift } from '../gifts';
import { brokenArmor, burning, describeWeakness, frozen } from '../moves';
import { kinds } from './list';

/** What generals are to each other: pairs with a skill, groups who strengthen each other, and line-ups worth a reward. */

const idOf = (name: string): number => {
  const kind = kinds.find((one) => one.name === name);
  if (!kind) throw new Error(`sample: there is no general ${name}`);
  return kind.id;
};
const idsOf = (names: string): number[] => names.split(' ').map(idOf);

interface Pair {
  skill: number;
  name: string;
  generals: readonly number[];
  quality: number;
  /** What it does, with "a" and "b" for its numbers. */
  text: string;
}

const blow = '每击对全场敌人造成攻击力a%的伤害，并附加b点固定伤害';

export const pairs: readonly Pair[] = (
  [
    ['桃园结义', '关羽 张飞', 6],
    ['卧龙出山', '诸葛亮 刘备', 6],
    ['江东双璧', '周瑜 孙策', 6],
    ['虎痴恶来', '许褚 典韦', 5],
    ['龙虎风云', '曹操 郭嘉', 5],
    ['英雄美人', '吕布 貂蝉', 5],
    ['五虎争锋', '马超 黄忠', 4],
    ['南中伉俪', '孟获 祝融', 4],
    ['巾帼红颜', '孙尚香 小乔', 4],
  ] as const
).map(([name, names, quality], index) => ({
  skill: 21 + index,
  name,
  generals: idsOf(names),
  quality,
  text: blow,
}));

/** What the skills of pairs do to those whom they hit, by the stars of both generals. */
export const effectsOfPairs = [
  { star: 5, name: '破甲', icon: 'heji_pojia', effect: brokenArmor, text: describeWeakness(brokenArmor) },
  { star: 7, name: '震慑', icon: 'heji_zhenshe', effect: frozen, text: '短时间内无法行动' },
  { star: 9, name: '灼烧', icon: 'heji_zhuoshao', effect: burning, text: describeWeakness(burning) },
];

interface Group {
  name: string;
  team: readonly number[];
}

/** Groups who strengthen each other by their stars. */
export const yokes: readonly Group[] = (
  [
    ['五虎上将', '赵云 关羽 张飞 马超 黄忠'],
    ['江东孙氏', '孙权 孙策 孙尚香'],
    ['东吴都督', '周瑜 鲁肃 吕蒙 陆逊'],
    ['五子良将', '张辽 徐晃 张郃 乐进 于禁'],
    ['悍将争锋', '颜良 华雄 高顺'],
  ] as const
).map(([name, names]) => ({ name, team: idsOf(names) }));

interface LineUp extends Group {
  /** Whose trait is rewarded, too; 0 for none. */
  camp: number;
}

export const lineUps: readonly LineUp[] = (
  [
    ['蜀中新锐', '关平 黄月英 廖化 周仓 王平', 1],
    ['江东儿郎', '黄盖 周泰 鲁肃 丁奉 潘璋', 2],
    ['曹魏精兵', '曹仁 乐进 李典 于禁 文聘', 3],
    ['群雄并起', '高顺 颜良 华雄 纪灵 李傕', 4],
    ['桃园英杰', '刘备 关羽 张飞 赵云 诸葛亮', 0],
    ['江东霸业', '周瑜 孙权 孙策 陆逊 吕蒙', 0],
    ['魏武挥鞭', '曹操 司马懿 郭嘉 张辽 典韦', 0],
    ['乱世群英', '吕布 貂蝉 左慈 华佗 董卓', 0],
  ] as const
).map(([name, names, camp]) => ({ name, team: idsOf(names), camp }));

/** What each general of a camp who takes the field does for everybody beside him, by camp from 1. */
export const traits = (
  [
    ['仁德', '蜀国武将安抚三军', [8, 300]],
    ['烈焰', '吴国武将火攻敌阵', [12, 300]],
    ['铁壁', '魏国武将结阵而守', [13, 300]],
    ['乱世', '群雄武将悍勇争先', [23, 500]],
    ['神威', '神将可与任何国家的武将并肩作战', [9, 500]],
  ] as const
).map(([name, deed, gift]) => ({ name, deed, gifts: [gift] as readonly Gift[] }));
