/** Heroes of older times, whose souls can be activated. Their figures are those of `figures/people.ts`. */

/** The trees of talents: to stand firm, to strike, to outwit, to be swift. */
const [Firm, Fierce, Wise, Swift] = [1, 2, 3, 4];

export const souls = [
  { name: '廉颇', figure: 'lianpo', quality: 3, tree: Firm, skill: '老将不屈', deed: '大喝一声，震退四周的敌人' },
  { name: '李广', figure: 'liguang', quality: 3, tree: Swift, skill: '飞将射石', deed: '弓开满月，贯穿前方的敌人' },
  { name: '白起', figure: 'baiqi', quality: 4, tree: Fierce, skill: '长平杀神', deed: '杀气冲天，重创一片敌人' },
  { name: '孙武', figure: 'sunwu', quality: 4, tree: Wise, skill: '兵行诡道', deed: '布下奇阵，困住四周的敌人' },
  { name: '卫青', figure: 'weiqing', quality: 5, tree: Firm, skill: '龙城飞骑', deed: '率铁骑冲阵，撞开沿途的敌人' },
  {
    name: '霍去病',
    figure: 'huoqubing',
    quality: 5,
    tree: Swift,
    skill: '封狼居胥',
    deed: '长驱直入，连伤一线上的敌人',
  },
  { name: '韩信', figure: 'hanxin', quality: 6, tree: Wise, skill: '十面埋伏', deed: '伏兵四起，围歼全场的敌人' },
  { name: '项羽', figure: 'xiangyu', quality: 6, tree: Fierce, skill: '力拔山兮', deed: '霸王举鼎，砸向四周的敌人' },
].map((soul, index) => ({ ...soul, id: index + 1 }));

export type Soul = (typeof souls)[number];

/** What activates a soul and gives it stars. */
export const tokenOf = ({ id }: Soul): number => 1_003_000 + id;
export const soulAvatar = ({ id }: Soul): number => 39_000 + id;
/** Its skill becomes another one when it has many stars. */
export const soulSkill = ({ id }: Soul, isGreat: boolean): number => 60_000 + 10 * id + Number(isGreat);
export const soulSkills = souls.flatMap((soul) => [soulSkill(soul, false), soulSkill(soul, true)]);

interface Tree {
  talents: readonly string[];
  /** Attributes that its talents raise in turn. */
  attributes: readonly (readonly [type: number, name: string, value: number])[];
}

export const trees: Readonly<Record<number, Tree>> = {
  [Firm]: {
    talents: ['固守', '坚壁', '铁骨', '重甲', '磐石', '回春', '壁垒', '不屈', '万夫莫开'],
    attributes: [
      [1, '生命', 600],
      [3, '防御', 30],
      [13, '伤害减免', 40],
    ],
  },
  [Fierce]: {
    talents: ['锐锋', '怒血', '破甲', '狂战', '嗜血', '斩将', '摧城', '霸气', '势不可挡'],
    attributes: [
      [2, '攻击', 40],
      [6, '暴击', 40],
      [12, '伤害加成', 40],
    ],
  },
  [Wise]: {
    talents: ['料敌', '虚实', '奇正', '用间', '火攻', '地利', '势险', '军争', '背水一战'],
    attributes: [
      [14, '必杀', 30],
      [15, '护体', 30],
      [9, '攻击加成', 40],
    ],
  },
  [Swift]: {
    talents: ['疾行', '鹰眼', '连珠', '穿云', '奔袭', '突骑', '迂回', '远袭', '瀚海扬威'],
    attributes: [
      [21, '命中', 40],
      [22, '闪避', 40],
      [8, '生命加成', 40],
    ],
  },
};
