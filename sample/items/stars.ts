import { ItemType } from '../../src/items/constants/itemKinds';
import type { SignName } from '../pictures/kinds';
import { pictureOf, row } from './row';

const [Life, Attack, Defence, MoreLife, MoreAttack, MoreDamage, LessDamage] = [1, 2, 3, 8, 9, 12, 13];

/** What a star of the least quality gives of its own attribute. */
interface Kind {
  name: string;
  thing: SignName;
  attribute: number;
  value: number;
}

const kinds: readonly Kind[] = [
  { name: '贪狼', thing: 'wolf-head', attribute: Attack, value: 12 },
  { name: '巨门', thing: 'gate', attribute: Defence, value: 12 },
  { name: '禄存', thing: 'wheat', attribute: Life, value: 120 },
  { name: '文曲', thing: 'brush', attribute: MoreLife, value: 100 },
  { name: '廉贞', thing: 'scales', attribute: MoreAttack, value: 100 },
  { name: '武曲', thing: 'crossed-swords', attribute: MoreDamage, value: 100 },
  { name: '破军', thing: 'broken-wall', attribute: LessDamage, value: 100 },
];
const colors = ['绿', '蓝', '紫', '橙', '红'];

/** Seven stars, each in five qualities. Windows show the first red one, 2551201, for any red star. */
export const generalStars = colors.flatMap((color, tier) =>
  kinds.map(({ name, thing, attribute, value }, index) => ({
    id: 2_550_801 + 100 * tier + index,
    name: `${color}·${name}星`,
    thing,
    type: index + 1,
    quality: tier + 1,
    attribute,
    value: value * (tier + 1),
  })),
);

export const starItems = generalStars.map(({ id, name, quality, thing, type }) =>
  row(id, name, quality, '星辉照耀阵位之上的武将。', {
    type: ItemType.STAR,
    subType: type,
    icon: pictureOf(thing, quality),
  }),
);

/** The function that opens the souls of stars. */
export const starSouls = 1017;
