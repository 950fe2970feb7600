import { ItemType } from '../../src/items/constants/itemKinds';
import type { SignName } from '../pictures/kinds';
import { pictureOf, row } from './row';

const [Attack, Defence, Crit, Fatal, Guard, Hit] = [2, 3, 6, 14, 15, 21];

interface Kind {
  name: string;
  thing: SignName;
  /** What its own attribute is, and how much of it there is in the least of them. */
  attribute: number;
  value: number;
}

/** One for each place that a general has for them. */
const kinds: readonly Kind[] = [
  { name: '虎魄', thing: 'tiger-head', attribute: Attack, value: 24 },
  { name: '鹰目', thing: 'crystal-eye', attribute: Hit, value: 40 },
  { name: '龙晶', thing: 'dragon-orb', attribute: Fatal, value: 30 },
  { name: '龟甲', thing: 'turtle-shell', attribute: Defence, value: 24 },
  { name: '狼牙', thing: 'fangs', attribute: Crit, value: 44 },
  { name: '凤羽', thing: 'fire-gem', attribute: Guard, value: 30 },
];
const grades = ['残缺', '完整', '无瑕', '完美', '绝世'];

/** The gems that generals wear; the quality is 1 to 5. */
export const generalGems = grades.flatMap((grade, tier) =>
  kinds.map(({ name, thing, attribute, value }, index) => ({
    id: 181_001 + 100 * tier + index,
    name: `${grade}的${name}`,
    thing,
    type: index + 1,
    quality: tier + 1,
    attribute,
    value: value * (tier + 1),
  })),
);

export const generalGemItems = generalGems.map(({ id, name, quality, thing, type }) =>
  row(id, name, quality, '武将佩戴后增强其属性。', {
    type: ItemType.GENERAL_GEM,
    subType: type,
    icon: pictureOf(thing, quality),
  }),
);
