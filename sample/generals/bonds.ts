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

const blow = '对全场敌人造成攻击力a%的伤害，并附加b点固定伤害';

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

/** Groups who strengthen each other by their stars. */
export const yokes = [
  '赵云 关羽 张飞 马超 黄忠',
  '孙权 孙策 孙尚香',
  '周瑜 鲁肃 吕蒙 陆逊',
  '张辽 徐晃 张郃 乐进 于禁',
  '颜良 华雄 高顺',
].map(idsOf);

interface LineUp {
  team: readonly number[];
  camp: number;
}

export const lineUps: readonly LineUp[] = (
  [
    ['关平 黄月英 廖化 周仓 王平', 1],
    ['黄盖 周泰 鲁肃 丁奉 潘璋', 2],
    ['曹仁 乐进 李典 于禁 文聘', 3],
    ['高顺 颜良 华雄 纪灵 李傕', 4],
    ['刘备 关羽 张飞 赵云 诸葛亮', 0],
    ['周瑜 孙权 孙策 陆逊 吕蒙', 0],
    ['曹操 司马懿 郭嘉 张辽 典韦', 0],
    ['吕布 貂蝉 左慈 华佗 董卓', 0],
  ] as const
).map(([names, camp]) => ({ team: idsOf(names), camp }));
