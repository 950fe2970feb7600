import { ItemType } from '../../src/items/constants/itemKinds';
import { row } from './row';

const [Attack, Defence, Crit, Fatal, Guard, Hit] = [2, 3, 6, 14, 15, 21];

interface Kind {
  name: string;
  /** In the colour of its kind: the quality is told by the frame. */
  icon: string;
  /** What its own attribute is, and how much of it there is in the least of them. */
  attribute: number;
  value: number;
}

/** One for each place that a general has for them. */
const kinds: readonly Kind[] = [
  { name: '虎魄', icon: 'tiger-head_4', attribute: Attack, value: 24 },
  { name: '鹰目', icon: 'crystal-eye_5', attribute: Hit, value: 40 },
  { name: '龙晶', icon: 'dragon-orb_3', attribute: Fatal, value: 30 },
  { name: '龟甲', icon: 'turtle-shell_1', attribute: Defence, value: 24 },
  { name: '狼牙', icon: 'fangs_2', attribute: Crit, value: 44 },
  { name: '凤羽', icon: 'fire-gem_0', attribute: Guard, value: 30 },
];
const grades = ['残缺', '完整', '无瑕', '完美', '绝世'];

/** The gems that generals wear; the quality is 1 to 5. */
export const generalGems = grades.flatMap((grade, tier) =>
  kinds.map(({ name, icon, attribute, value }, index) => ({
    id: 181_001 + 100 * tier + index,
    name: `${grade}的${name}`,
    icon,
    type: index + 1,
    quality: tier + 1,
    attribute,
    value: value * (tier + 1),
  })),
);

export const generalGemItems = generalGems.map(({ id, name, quality, icon, type }) =>
  row(id, name, quality, '武将佩戴后增强其属性。', {
    type: ItemType.GENERAL_GEM,
    subType: type,
    icon,
  }),
);
