/*
 * Makes equipment for growth systems and generals, and the chests for the growth systems. `sets`
 * is multiplied out into `gear`, one piece for each name and part; the chests and the generals'
 * list are filtered from it, and `gearItems` turns it into item rows, with exclusive weapons and
 * tallies added. Ids are calculated from places in the lists, so a changed order changes what an
 * existing id means.
 */
import { ItemType } from '../../src/items/constants/itemKinds';
import { attributesOf } from '../equipment';
import type { SignName } from '../pictures/kinds';
import { pictureOf, row } from './row';

/**
 * In a set the name follows that of the tier: 粗制 and 马鞍 make 粗制马鞍. An exclusive weapon has its
 * whole name here.
 */
type Part = readonly [name: string, thing: SignName];

interface Gear {
  /**
   * Also the key by which `growthChests` finds the pieces of a system, so no two sets may share
   * it.
   */
  kind: ItemType;
  /** Id of the first piece. Each quality has a hundred ids of its own. */
  first: number;
  /**
   * The place in the list is the slot, counted from 0, and is added to the id.
   */
  parts: readonly Part[];
  /** Names by quality. */
  names: readonly string[];
  /**
   * Without one, the row gets 0.
   */
  redDot?: number;
  /** The growth system that wears it. */
  system?: string;
}

/**
 * The place plus one is the quality. `growthChests` goes through this list too, so the `names` of
 * a growth system must be as many and in the same order.
 */
const ages = ['粗制', '精制', '上品', '极品', '传世', '神话'];

/** Equipment beside the role's own: for the growth systems, and for generals. */
const sets: readonly Gear[] = [
  {
    kind: ItemType.RIDE,
    system: '坐骑',
    first: 161_000,
    parts: [
      ['马鞍', 'saddle'],
      ['缰绳', 'horse'],
      ['马镫', 'horseshoe'],
      ['马铠', 'armour'],
    ],
    names: ages,
    redDot: 24,
  },
  {
    kind: ItemType.GH_EQUIP,
    system: '光环',
    first: 162_000,
    parts: [
      ['灵珠', 'oyster-pearl'],
      ['灵环', 'ring'],
      ['灵佩', 'jade'],
      ['灵符', 'talisman'],
    ],
    names: ages,
    redDot: 43,
  },
  {
    kind: ItemType.GUARD_EQUIP,
    system: '守护',
    first: 163_000,
    parts: [
      ['翎羽', 'feather'],
      ['爪套', 'bird-claw'],
      ['护颈', 'heavy-collar'],
      ['铃铛', 'ringing-bell'],
    ],
    names: ages,
    redDot: 41,
  },
  {
    kind: ItemType.ROLEGS,
    system: '神兵',
    first: 164_000,
    parts: [
      ['剑格', 'sword-hilt'],
      ['剑穗', 'necklace'],
      ['剑鞘', 'scabbard'],
      ['剑石', 'rune-stone'],
    ],
    names: ages,
    redDot: 39,
  },
  {
    kind: ItemType.ZHENFA_EQUIP,
    system: '法宝',
    first: 165_000,
    parts: [
      ['阵旗', 'tattered-banner'],
      ['阵鼓', 'drum'],
      ['阵盘', 'compass'],
      ['阵图', 'treasure-map'],
    ],
    names: ages,
    redDot: 60,
  },
  {
    kind: ItemType.SPECIALPARTS,
    first: 166_000,
    parts: [
      ['飞刀', 'flying-dagger'],
      ['袖箭', 'dart'],
      ['铁蒺藜', 'caltrops'],
      ['毒囊', 'powder-bag'],
    ],
    names: ages,
  },
  {
    kind: ItemType.HERO_EQUIP,
    first: 171_000,
    parts: [
      ['戟', 'halberd'],
      ['盔', 'helmet'],
      ['靴', 'boots'],
      ['甲', 'armour'],
    ],
    names: ['破虏', '伏波', '镇远', '虎贲', '龙骧', '天策'],
    redDot: 26,
  },
];

/** One weapon for each who made it famous. */
const exclusive: readonly Part[] = [
  ['龙胆亮银枪', 'spear-hook'],
  ['青龙偃月刀', 'sharp-halberd'],
  ['白羽扇', 'handheld-fan'],
  ['丈八蛇矛', 'trident'],
  ['方天画戟', 'halberd'],
];

/**
 * For sets without a system, by tier: the fifth asks for level 50. A tier beyond the list would
 * ask for 1.
 */
const levels = [1, 5, 15, 30, 50, 80];
const isGrowth = ({ system }: Gear) => system !== undefined;

/**
 * An example: 上品缰绳 is the third name and second part of the first set, so its id is 161_000 + 300
 * + 1 = 161301, its quality 3 and its level 3. `attributesOf` gets the square of the tier, here 9.
 */
export const gear = sets.flatMap((set) =>
  set.names.flatMap((name, tier) =>
    set.parts.map(([part, thing], slot) => ({
      id: set.first + 100 * (tier + 1) + slot,
      kind: set.kind,
      slot,
      quality: tier + 1,
      name: name + part,
      thing,
      // Equipment of a growth system asks for the level of that system.
      level: isGrowth(set) ? tier + 1 : (levels[tier] ?? 1),
      redDot: set.redDot,
      attrs: attributesOf(slot, (tier + 1) ** 2),
    })),
  ),
);

/** Growth systems have four slots; a chest holds the pieces of one tier. Systems count from 1. */
export const growthChestOf = (system: number, tier: number): number => 160_000 + 1000 * system + 100 * tier + 50;

/**
 * `at` counts after the filter, so only growth systems are numbered. 光环 is the second, and its
 * chest of tier 3 has the id 160_000 + 2000 + 300 + 50 = 162350; the 50 keeps it clear of the
 * pieces 162300 to 162303. The default for `system` just satisfies the types, as the filter lets
 * none through without one.
 */
export const growthChests = sets.filter(isGrowth).flatMap(({ kind, system = '' }, at) =>
  ages.map((age, index) => ({
    id: growthChestOf(at + 1, index + 1),
    name: `${age}${system}装备箱`,
    quality: index + 1,
    pieces: gear.filter((piece) => piece.kind === kind && piece.quality === index + 1).map(({ id }) => id),
  })),
);

export const generalsGear = gear.filter(({ kind }) => kind === ItemType.HERO_EQUIP);

export const gearItems = [
  ...gear.map(({ id, kind, slot, quality, name, thing, level, redDot }) =>
    row(id, name, quality, '征战四方之备。', {
      type: kind,
      subType: slot,
      level,
      star: quality,
      icon: pictureOf(thing, quality),
      RedDot: redDot ?? 0,
    }),
  ),
  ...exclusive.map(([name, thing], index) =>
    row(172_001 + index, name, 5, '名将所持，威震天下。', {
      type: ItemType.EXCLUSIVE,
      icon: pictureOf(thing, 5),
    }),
  ),
  ...['铜虎符', '银虎符', '金虎符'].map((name, index) =>
    row(173_001 + index, name, 2 + index, '可代替任意武将装备参与合成。', {
      type: ItemType.BingFu,
      icon: pictureOf('tiger', 2 + index),
    }),
  ),
];
