import { foeAvatar, foes } from '../campaign';
import { sharedMonsters } from '../dungeons/bosses';
import { avatarOf, bossAs, kinds } from '../generals/list';
import type { Sample } from '../types';

/** Normal attacks are the steps of one combo. */
const attack = [1, 2, 3];

const player = {
  ms: 300,
  quality: 1,
  ride: 1001,
  attack,
  skill: [11, 12, 13, 31],
  openlevel: [1, 10, 25, 40],
  growhurt: [1, 2, 3, 2.5, 4],
  segment: [1, 1, 1, 1],
  skill1icon: '1',
  skill1des: '连续挥砍前方的敌人，共造成攻击力|C:0xF5D061&T:a%|的伤害，并附加|C:0xF5D061&T:b|点固定伤害。',
  skill2des: '横扫身前一片敌人，每击造成攻击力|C:0xF5D061&T:a%|的伤害，并附加|C:0xF5D061&T:b|点固定伤害。',
  skill3des:
    '高高跃起后重击地面，每击造成攻击力|C:0xF5D061&T:a%|的伤害，并附加|C:0xF5D061&T:b|点固定伤害，将敌人震上半空。',
  skill4des: '聚拢四周的敌人，再以剑气击退，每击造成攻击力|C:0xF5D061&T:a%|的伤害，并附加|C:0xF5D061&T:b|点固定伤害。',
  skill5des: '引烈火自天而降，灼烧全场敌人，每击造成攻击力|C:0xF5D061&T:a%|的伤害，并附加|C:0xF5D061&T:b|点固定伤害。',
};

/** By sex. */
export const playerBiographyConfig: Sample<'playerBiographyConfig'> = {
  0: { actionid: 10011, stanceactionid: 10001, icon: 'nanzhujue', ...player },
  1: { actionid: 10012, stanceactionid: 10002, icon: 'nvzhujue', ...player },
};

export const PetSkinConfig: Sample<'PetSkinConfig'> = { 110101: { pid: 31101 } };

/** In percent. Figures that are called bosses are tall by themselves. */
const sizeOf = (figure: string, rank: number): number => [100, 100, 120, figure.endsWith('_boss') ? 110 : 150][rank]!;

/** The higher in rank, the more they can do. */
const attacks = [[1], [1], [1, 2, 3], [1, 2, 3, 12]];

/** Every general can stand in the player's way, too, and some do as bosses at levels of their own. */
const opponents = [
  ...kinds.map(({ id, name, figure }) => ({ id: bossAs(id), name, figure, general: id, level: 7 })),
  ...sharedMonsters,
].map(({ general, ...opponent }) => ({ ...opponent, rank: 3, avatar: avatarOf(general) }));

export const MonstersConfig: Sample<'MonstersConfig'> = Object.fromEntries(
  [...foes.map((foe) => ({ ...foe, level: 1 + 2 * foe.rank, avatar: foeAvatar(foe) })), ...opponents].map((foe) => {
    const { id, name, figure: head, rank, level } = foe;
    const isBoss = rank === 3;
    return [
      id,
      {
        id,
        name,
        head,
        type: isBoss ? 3 : 2,
        ms: 200,
        ptime: 1000,
        actionkey: 'steady',
        actionid: foe.avatar,
        skill: attacks[rank],
        level,
        hp: 500 * 4 ** rank,
        HPquantity: isBoss ? 5 : 1,
        scale: sizeOf(head, rank),
        ...(isBoss && { atttype: 1 }),
      },
    ];
  }),
);

export const FightBaseConfig: Sample<'FightBaseConfig'> = { HangHurtNum: 12, FightFrameTime: 200 };

// Looks that fighters can have

export const RideSkinConfig: Sample<'RideSkinConfig'> = { 1: { pid: 50001 } };
export const AppearanceConfig: Sample<'AppearanceConfig'> = { 20004: { scale: 80 } };

/** Lights of general's weapons by level. */
export const weaponShowConfig: Sample<'weaponShowConfig'> = Object.fromEntries(
  [1, 2, 3, 4, 5].map((element) => [
    element,
    [1, 20, 50].map((needLevel, step) => ({ needLevel, light: `shenbing_${element}${step}` })),
  ]),
);
