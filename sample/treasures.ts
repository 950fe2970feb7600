import type { SignName } from './pictures/kinds';

/** The treasures of this world: what they are called, what they can roll, and what their skills do in battle. */

const [Life, Attack, Defence, MoreLife, MoreAttack, MoreDefence, Fatal, Guard] = [1, 2, 3, 8, 9, 10, 14, 15];

/** Every treasure exists in green, blue, purple, orange and red. */
export const qualities = [1, 2, 3, 4, 5];

interface Kind {
  name: string;
  thing: SignName;
  /** Where it comes from: Shu, Wu, Wei, or a warlord of his own. */
  camp: number;
}

const kinds: readonly Kind[] = [
  { name: '木牛流马', thing: 'trojan-horse', camp: 1 },
  { name: '卧龙羽扇', thing: 'handheld-fan', camp: 1 },
  { name: '诸葛连弩', thing: 'crossbow', camp: 1 },
  { name: '传国玉玺', thing: 'seal', camp: 2 },
  { name: '焦尾琴', thing: 'zither', camp: 2 },
  { name: '合浦明珠', thing: 'oyster-pearl', camp: 2 },
  { name: '铜雀香炉', thing: 'cauldron', camp: 3 },
  { name: '孟德新书', thing: 'slips', camp: 3 },
  { name: '倚天剑', thing: 'ancient-sword', camp: 3 },
  { name: '七星刀', thing: 'plain-dagger', camp: 4 },
  { name: '太平要术', thing: 'slips', camp: 4 },
  { name: '和氏璧', thing: 'jade', camp: 4 },
];

const firstId = 182_000;
const step = 100;

export const treasures = qualities.flatMap((quality) =>
  kinds.map((kind, index) => ({ ...kind, id: firstId + step * quality + index + 1, quality })),
);

/** The same treasure in the next quality. */
export const raised = (id: number): number => id + step;

// What can be rolled

/** What a point of strength is worth in each attribute: about the same power. */
export const worth: readonly (readonly [type: number, value: number])[] = [
  [Attack, 1],
  [Life, 10],
  [Defence, 1],
  [Fatal, 1.25],
  [Guard, 1.25],
];

export const tiers = [1, 2, 3, 4, 5];

/** From the least to the most that a tier gives. */
export const strengthIn = (quality: number, tier: number): readonly [number, number] => [
  quality * (6 + 3 * tier),
  quality * (9 + 3 * tier),
];

/** What the next quality adds. */
export const strengthOfStep = 14;

// Skills

type Share = readonly [type: number, percent: number];

/** Percent for each level of the skill. */
const passives: readonly (readonly [name: string, ...shares: Share[]])[] = [
  ['虎啸', [MoreAttack, 3]],
  ['玄甲', [MoreDefence, 3]],
  ['长生', [MoreLife, 3]],
  ['龙胆', [MoreAttack, 2], [MoreLife, 2]],
  ['虎贲', [MoreAttack, 2], [MoreDefence, 2]],
  ['磐石', [MoreLife, 2], [MoreDefence, 2]],
  ['霸王', [MoreAttack, 4], [MoreDefence, -1]],
  ['无双', [MoreAttack, 1.5], [MoreLife, 1.5], [MoreDefence, 1.5]],
];
/** Of a camp, for each quality of the treasure. */
const ofCamps: readonly (readonly [name: string, whose: string, ...shares: Share[]])[] = [
  ['仁德', '蜀国', [MoreAttack, 2]],
  ['制衡', '吴国', [MoreLife, 2]],
  ['奸雄', '魏国', [MoreDefence, 2]],
  ['逐鹿', '群雄', [MoreAttack, 1], [MoreLife, 1]],
];
const names = new Map([
  [MoreLife, '生命'],
  [MoreAttack, '攻击'],
  [MoreDefence, '防御'],
]);

/** Those that change by the same are told together. */
function describe(shares: readonly Share[]): string {
  const percents = [...new Set(shares.map(([, percent]) => percent))];
  const raisedBy = (percent: number) =>
    shares.flatMap(([type, own]) => (own === percent ? names.get(type)! : [])).join('、');
  return percents
    .map((percent) => `${raisedBy(percent)}${percent < 0 ? '降低' : '提高'}|C:0x66d266&T:${Math.abs(percent)}%|`)
    .join('，');
}

const times = (shares: readonly Share[], factor: number) =>
  shares.map(([type, percent]): Share => [type, factor * percent]);

const toAttributes = (shares: readonly Share[]) => shares.map(([type, percent]) => ({ type, value: 100 * percent }));

const levels = [1, 2, 3];

export const treasureSkills = levels.flatMap((level) =>
  passives.map(([name, ...shares], index) => ({
    id: 31_000 + 100 * level + index + 1,
    level,
    kind: index,
    name,
    quality: level + 2,
    desc: `武将${describe(times(shares, level))}`,
    gives: toAttributes(times(shares, level)),
    /** For those who do not know which to wish for. */
    isGood: level === 3 && index > 2 && index % 2 === 1,
  })),
);

/** Only rare treasures belong to a camp. */
export const campSkills = qualities.slice(2).flatMap((quality) =>
  ofCamps.map(([name, whose, ...shares], index) => ({
    id: 32_000 + 100 * quality + index + 1,
    quality,
    camp: index + 1,
    name,
    desc: `${whose}武将${describe(times(shares, quality))}`,
    gives: toAttributes(times(shares, quality)),
  })),
);

/** Orange ones that are identified already, one of each camp. */
export const presets = [1, 2, 3, 4].map((camp) => ({
  id: camp,
  item: treasures.find((treasure) => treasure.camp === camp && treasure.quality === 4)!.id,
  quality: 4,
  camp,
}));
