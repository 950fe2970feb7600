/** The divine weapons of the generals: what they grow by, and what their skills do in battle. */

const [MoreLife, MoreAttack, MoreDefence] = [8, 9, 10];

/** For practice, strengthening, stars and aptitudes; then the three grades for forging. */
export const [ironSand, elementPearl, starIron, insight, ...forgeFires] = [
  1002061, 1002062, 1002063, 1002064, 1002065, 1002066, 1002067,
] as const;

/** Only good generals have a weapon; each quality its own skill. */
export const weaponSkills = [
  { quality: 4, name: '寒芒', thing: 'ice-spear' },
  { quality: 5, name: '破军', thing: 'crossed-swords' },
  { quality: 6, name: '龙吟', thing: 'dragon' },
  { quality: 7, name: '天罚', thing: 'lightning-storm' },
] as const;

export const stars = 5;

/** By star; each is stronger than the one before. */
export const skillOfWeapon = (quality: number, star: number): number => 33_000 + 100 * quality + star;

export const skillsByStar = weaponSkills.flatMap(({ quality, name, thing }) =>
  Array.from({ length: stars + 1 }, (_, star) => {
    const percent = quality - 2 + 2 * star;
    const isWhole = star >= 3;
    const whose = isWhole ? '攻击、生命、防御' : '攻击';
    return {
      id: skillOfWeapon(quality, star),
      name,
      icon: thing,
      quality,
      desc: `神兵认主，武将的${whose}提高|C:0x66d266&T:${percent}%|`,
      gives: (isWhole ? [MoreAttack, MoreLife, MoreDefence] : [MoreAttack]).map((type) => ({
        type,
        value: 100 * percent,
      })),
    };
  }),
);
