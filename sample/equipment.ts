const [Life, Attack, Defence] = [1, 2, 3];
const slots = ['剑', '盔', '项链', '甲', '玉佩', '腰带', '护腕', '戒指', '战裤', '战靴'] as const;

/** Sets of equipment: from which level on, of which quality, and the price at the equipment exchange. */
const sets = [
  { name: '布衣', level: 1, quality: 1, price: 0 },
  { name: '青铜', level: 5, quality: 2, price: 20 },
  { name: '精铁', level: 15, quality: 3, price: 60 },
  { name: '玄铁', level: 30, quality: 4, price: 180 },
  { name: '赤金', level: 50, quality: 5, price: 500 },
  { name: '龙纹', level: 80, quality: 6, price: 1500 },
] as const;

const EquipmentKind = 0;
const DeityKind = 5;

/** Weapons and jewels attack, the rest defends. */
export const attributesOf = (slot: number, strength: number) => {
  const attacks = [0, 2, 6, 7].includes(slot);
  return [
    { type: attacks ? Attack : Defence, value: (attacks ? 8 : 5) * strength },
    { type: Life, value: 40 * strength },
  ];
};

const ordinary = sets.flatMap((set, tier) =>
  slots.map((piece, slot) => ({
    id: 100000 + 100 * (tier + 1) + slot,
    type: EquipmentKind,
    strength: (tier + 1) ** 2,
    price: set.price,
    name: set.name + piece,
    level: set.level,
    quality: set.quality,
    slot,
    desc: '沙场征战之备。',
  })),
);

/** A piece of the deity sets, which count from 1 too. */
export const deityPieceOf = (set: number, slot: number): number => 150000 + 100 * set + slot;

/** Each set awakes into the next one. */
export const deitySets = [
  { name: '朱雀', level: 40, strength: 60 },
  { name: '玄武', level: 55, strength: 90 },
  { name: '白虎', level: 70, strength: 130 },
  { name: '青龙', level: 85, strength: 180 },
];

const deityPieces = deitySets.flatMap((set, tier) =>
  slots.map((piece, slot) => ({
    id: deityPieceOf(tier + 1, slot),
    type: DeityKind,
    strength: set.strength,
    price: 0,
    // The shoulder, where a jade hangs otherwise, has a guard.
    name: set.name + (piece === '玉佩' ? '护肩' : piece),
    level: set.level,
    quality: 5,
    slot,
    desc: '上古神匠所铸。',
  })),
);

export const equipment = [...ordinary, ...deityPieces];

/** A piece of the sets, which count from 1. */
export const pieceOf = (set: number, slot: number): number => 100000 + 100 * set + slot;
