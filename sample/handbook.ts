import type { SignName } from './pictures/kinds';

/** What the age is remembered for, as cards: places, things, food and animals. */

interface CardType {
  name: string;
  thing: SignName;
  /** The function that opens it, where it is not open from the start, and its level. */
  opens?: [id: number, level: number];
  cards: readonly (readonly [name: string, quality: number, thing: SignName])[];
}

const typesOfOld: readonly CardType[] = [
  {
    name: '山河名胜',
    thing: 'mountains',
    cards: [
      ['虎牢关', 3, 'gate'],
      ['赤壁', 5, 'sea-cliff'],
      ['铜雀台', 4, 'pagoda'],
      ['隆中草庐', 3, 'hut'],
      ['白帝城', 4, 'citadel'],
      ['长坂桥', 2, 'arch-bridge'],
      ['桃园', 6, 'fruitTree'],
      ['华容道', 1, 'mountain-road'],
      ['洛水', 2, 'river'],
    ],
  },
  {
    name: '奇珍巧器',
    thing: 'seal',
    cards: [
      ['传国玉玺', 6, 'seal'],
      ['木牛流马', 5, 'cartwheel'],
      ['诸葛连弩', 4, 'crossbow'],
      ['七宝刀', 3, 'plain-dagger'],
      ['焦尾琴', 4, 'zither'],
      ['孔明灯', 2, 'lantern'],
      ['羽扇', 3, 'handheld-fan'],
      ['衣带诏', 1, 'tied-scroll'],
    ],
  },
  {
    name: '佳肴美酒',
    thing: 'jug',
    cards: [
      ['杜康酒', 4, 'amphora'],
      ['青梅', 3, 'plum'],
      ['馒头', 2, 'dumpling-bao'],
      ['鸡肋', 1, 'chicken-leg'],
      ['一合酥', 3, 'dumpling-bao'],
      ['松江鲈鱼', 5, 'fish-cooked'],
      ['胡饼', 1, 'bread'],
    ],
  },
  {
    name: '珍禽异兽',
    thing: 'horse',
    opens: [21_094, 40],
    cards: [
      ['赤兔', 6, 'horse'],
      ['南蛮战象', 5, 'elephant'],
      ['白虎', 4, 'tiger-head'],
      ['卧龙岗仙鹤', 3, 'crane'],
      ['许田之鹿', 2, 'deer'],
      ['孤雁', 1, 'eagle-head'],
    ],
  },
];

export const handbookTypes = typesOfOld.map((type, index) => ({
  ...type,
  id: index + 1,
  cards: type.cards.map(([name, quality, thing], at) => ({ name, quality, thing, id: 100 * (index + 1) + at + 1 })),
}));

export const handbookCards = handbookTypes.flatMap(({ id: type, cards }) => cards.map((card) => ({ ...card, type })));
export type HandbookCard = (typeof handbookCards)[number];

/** What activates a card, and what gives stars to any. */
export const relicOf = ({ id }: Pick<HandbookCard, 'id'>): number => 219_000 + id;
export const traveller = 219_001;

/** The functions of the handbook and of its later types, with their levels. */
export const handbookFunctions: [id: number, level: number][] = [
  [2109, 12],
  ...handbookTypes.flatMap(({ opens }) => (opens ? [opens] : [])),
];
