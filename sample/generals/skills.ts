import { brokenArmor, frozen, type Move } from '../moves';
import { effectsOfPairs, pairs } from './bonds';
import { type Kind, kinds, type Role } from './list';

/** Styles of skills: common, great, and of two together. */
const [Plain, Big, Joint] = [1, 2, 3];

type Blow = readonly [name: string, text: string];

/** What everybody can who fights in such a way, one after the other. */
const common: Readonly<Record<Role, readonly Blow[]>> = {
  blade: [
    ['横扫千军', '横扫身前的敌人'],
    ['裂地重击', '重击地面，震飞四周的敌人'],
    ['战吼', '怒吼一声，震慑并击伤四周的敌人'],
    ['开山斩', '跃起劈下，重创前方的敌人'],
  ],
  spear: [
    ['突刺', '疾步向前，刺穿一线上的敌人'],
    ['剑舞', '剑光四起，连伤身边的敌人'],
    ['冲锋', '冲入敌阵，撞开沿途的敌人'],
    ['剑气纵横', '聚拢敌人，再以剑气击退'],
  ],
  bow: [
    ['连珠箭', '连射数箭，逐一击伤前方的敌人'],
    ['穿云箭', '一箭贯穿前方所有的敌人'],
    ['箭雨', '箭如雨下，击伤一片敌人'],
    ['狙击', '瞄准要害，重创前方的敌人'],
  ],
  mind: [
    ['疾风', '挥扇起风，吹退前方的敌人'],
    ['落雷', '引天雷轰击身前的敌人'],
    ['火计', '火起敌营，灼烧一片敌人'],
    ['天罚', '天地变色，重创四周的敌人'],
  ],
};

const roles = Object.keys(common) as Role[];
const commonId = (role: Role, place: number): number => 2001 + 10 * roles.indexOf(role) + place;
const ownId = (id: number): number => 10 * id;

/** The third one of the five breaks its limit by treasures, the fourth by stars. */
export const skillsOf = ({ id, role }: Kind): number[] => [
  ownId(id),
  ...[0, 1, 2, 3].map((place) => commonId(role, place)),
];

const moves = ['skill1', 'skill3', 'skill1', 'skill2', 'skill3'];
/** What their blows leave behind: the first one broken armour, the fourth ice. */
const traces = [[brokenArmor], [], [], [frozen], []];
const shares = [260, 200, 220, 320, 360];
/** In seconds. */
const pauses = [9, 7, 11, 16, 20];

const skill = (id: number, place: number, [skinname, desc]: Blow, quality: number) => [
  id,
  {
    style: place === 3 ? Big : Plain,
    actionid: 10001,
    actionkey: moves[place],
    cd: 1000 * pauses[place]!,
    blow: { share: shares[place]!, effects: traces[place]! },
    useRate: 1,
    skinname,
    quality,
    icon: String(id),
    showImg: String(id),
    desc: `${desc}。`,
  },
];

export const generalSkills: Record<string, Move> = Object.fromEntries([
  ...roles.flatMap((role) => common[role].map((blow, place) => skill(commonId(role, place), place + 1, blow, 3))),
  ...kinds.map(({ id, skill: name, quality }) => skill(ownId(id), 0, [name, '施展独门绝技'], Math.max(3, quality))),
]);

/** Fire, ice and lightning. */
const storms = [40201, 40203, 40206];

export const jointSkills: Record<string, Move> = Object.fromEntries(
  pairs.map(({ skill: id, name, quality }, index) => {
    const actionid = storms[index % storms.length]!;
    return [
      id,
      {
        style: Joint,
        actionid,
        actionkey: 'joint',
        cd: 30_000 + 6000 * (index % 2),
        blow: { share: 500, plus: 200, effects: effectsOfPairs.map(({ effect }) => effect) },
        useRate: 1,
        skinname: name,
        quality,
        icon: String(id),
        showImg: name,
        desc: '并肩作战，横扫全场。',
      },
    ];
  }),
);

/** The numbers of the five skills at a level: part of the attack in percent, and what is added. */
const hurtOf = (level: number, quality: number): [number, number][] =>
  shares.map((rate, place) => [
    Math.round(rate * (1 + 0.06 * quality) * (0.85 + 0.15 * level)),
    40 * (place + 1) * level,
  ]);

const text = (deed: string) => `${deed}，每击造成攻击力|C:0xF5D061&T:a%|的伤害，并附加|C:0xF5D061&T:b|点固定伤害。`;

export function describeSkills({ role, skill: own, quality }: Kind, level: number) {
  const texts = [`${own}一出，敌军胆寒`, ...common[role].map(([, deed]) => deed)].map(text);
  return {
    growpower: [90, 50, 60, 110, 140].map((power) => power * quality * level),
    growhurt: hurtOf(level, quality),
    skill2des: texts[0],
    skill3des: texts[1],
    skill4des: texts[2],
    skill5des: texts[3],
    skill6des: texts[4],
  };
}
