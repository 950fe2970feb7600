/*
 * Lets a player activate souls, raise them and choose one for battle. A growth request finds the
 * soul, runs one step on it, and then pushes the soul's record and the player's strength. The
 * steps share one order: check, pay, change, so that a refusal leaves the soul as it was. The
 * state lies in the slice of soulGrowth, where the attributes and the battle skill are worked out
 * from the same objects.
 */
import * as tables from '../../sample/tables/souls';
import type { RewardEntry } from '../../src/core/helpers/Util';
import { isTalentOpen, pointsLeft, stoneLimit, stonesOf } from '../../src/general_growth/soul/soulRules';
import type { SoulStepRow } from '../../src/general_growth/soul/tables';
import type { Feature } from '../game/feature';
import type { Player } from '../game/Player';
import { pay } from '../goods/trade';
import { ownSouls, type Soul } from './soulGrowth';
import { tellStrength } from './strength';

/**
 * Talents and stones are kept as records, whose keys are strings at run time; the client gets
 * lists with numeric ids.
 */
const recordOf = ({ id, lv, exp, castLv, starLv, starExp, talents, stones }: Soul) => ({
  id,
  levelData: { level: lv, exp },
  zhuhuenData: { level: castLv },
  shengxingData: { level: starLv, exp: starExp },
  telentData: Object.entries(talents).map(([skillId, level]) => ({ skillId: Number(skillId), level })),
  StoneData: Object.entries(stones).map(([stone, level]) => ({ id: Number(stone), level })),
});

/**
 * Levels start at 0 because they index the rows of the step tables. Each soul gets its own talents
 * and stones objects, as the steps change them in place.
 */
const newSoul = (id: number): Soul => ({
  id,
  lv: 0,
  exp: 0,
  castLv: 0,
  starLv: 0,
  starExp: 0,
  talents: {},
  stones: {},
});

/**
 * A missing or empty price marks the end of a table, so the last row refuses instead of giving a
 * step for nothing.
 */
function payStep(player: Player, costs: readonly RewardEntry[] | undefined): void {
  if (!costs?.length) player.refuse('已达到最高等级');
  pay(player, costs);
}

/**
 * With exp 10 and proexp 25, two steps make 20 and the third completes the row. A row without
 * proexp is complete after a single step.
 */
const isComplete = ({ exp = 0, proexp = 0 }: SoulStepRow, steps: number) => steps * exp >= proexp;

/**
 * An unknown id has no price and is refused like a soul already owned, both before anything is
 * paid.
 */
function activate(player: Player, id: number): Soul {
  const { owned } = ownSouls(player);
  const cost = tables.jianghunListConfig[id]?.actreward;
  if (!cost || owned[id]) player.refuse('无法激活');
  pay(player, cost);
  owned[id] = newSoul(id);
  return owned[id];
}

/**
 * Here exp counts paid steps, not points. The row is read before the level changes, so price and
 * goal belong to the same level. What a last step gives beyond the goal is not carried over.
 */
function raiseLevel(player: Player, soul: Soul): void {
  const row = tables.jianghunLvproConfig[soul.lv]!;
  payStep(player, row.cost);
  soul.exp++;
  if (isComplete(row, soul.exp)) Object.assign(soul, { lv: soul.lv + 1, exp: 0 });
}

function raiseStar(player: Player, soul: Soul): void {
  const row = tables.jianghunStarConfig[soul.id]![soul.starLv]!;
  payStep(player, row.cost);
  soul.starExp++;
  if (isComplete(row, soul.starExp)) Object.assign(soul, { starLv: soul.starLv + 1, starExp: 0 });
}

/**
 * Needs no count of steps: each payment is a whole level. Behind the last row the price is
 * undefined, which payStep refuses.
 */
function cast(player: Player, soul: Soul): void {
  payStep(player, tables.jianghunZhuhunConfig[soul.castLv]?.cost);
  soul.castLv++;
}

function learn(player: Player, soul: Soul, id: number): void {
  const talent = tables.jianghunTalentConfig[id];
  const level = soul.talents[id] ?? 0;
  // A talent belongs to the soul when its type equals the soul's Talent. If both are undefined
  // this passes, and the next line catches the missing talent.
  if (talent?.type !== tables.jianghunListConfig[soul.id]?.Talent) player.refuse('没有这个天赋');
  if (!talent || !isTalentOpen(talent, soul.talents)) player.refuse('天赋尚未解锁');
  // A talent that names no points, or 0, still needs one free point.
  if (Math.max(1, talent.prointtalent ?? 0) > pointsLeft(tables, soul)) player.refuse('天赋点不足,无法升级');
  payStep(player, tables.jianghunTalenteffectConfig[id]?.[level]?.consume);
  soul.talents[id] = level + 1;
}

function raiseStone(player: Player, soul: Soul, stone: number): void {
  const level = soul.stones[stone] ?? 0;
  // Stones count from 1 and the rows from 0. Stone 0 looks up index -1, finds nothing and is
  // refused.
  const row = stonesOf(tables, soul.id)[stone - 1];
  if (!row) player.refuse('没有这块符石');
  if (level >= stoneLimit(tables, soul.starLv)) player.refuse('需提升将魂星级');
  payStep(player, row.cost);
  soul.stones[stone] = level + 1;
}

const soulOf = (player: Player, id: number): Soul => ownSouls(player).owned[id] ?? player.refuse('将魂未激活');

function tell(player: Player, soul: Soul) {
  player.push('sc_generalSoul_update', { info: recordOf(soul) });
  tellStrength(player);
  return { ret: true };
}

type Step = (player: Player, soul: Soul) => void;

/**
 * Turns a step into a request handler. The soul is told only after the step has returned, so a
 * refused step pushes no record.
 */
const grow = (step: Step) => (player: Player, request: { id?: number }) => {
  const soul = soulOf(player, request.id ?? 0);
  step(player, soul);
  return tell(player, soul);
};

/** Souls of heroes of old: the player activates them, and they grow in five ways. */
export const souls: Feature = {
  requests: {
    // Does not go through grow, which would refuse a soul that is not owned yet.
    cs_generalSoul_activate: (player, { id = 0 }) => tell(player, activate(player, id)),
    cs_generalSoul_level_upgrade: grow(raiseLevel),
    cs_generalSoul_zhuhun: grow(cast),
    cs_generalSoul_shengxing: grow(raiseStar),
    // The talent id is bound in a closure, because a step takes just the player and the soul.
    cs_generalSoul_telent_upgrade: (player, { id, teletnid = 0 }) =>
      grow((_, soul) => learn(player, soul, teletnid))(player, { id: id ?? 0 }),
    cs_generalSoul_StoneUp: (player, { id, index = 0 }) =>
      grow((_, soul) => raiseStone(player, soul, index))(player, { id: id ?? 0 }),
    cs_generalSoul_outbound(player, { id = 0 }) {
      ownSouls(player).battle = soulOf(player, id).id;
      player.push('sc_generalSoul_base_info', { outbound: id });
      return { ret: true };
    },
  },

  enter(player) {
    const { battle: outbound, owned } = ownSouls(player);
    player.push('sc_generalSoul_init_info', { outbound, list: Object.values(owned).map(recordOf) });
  },

  /** Some souls have come far, others are not there yet. */
  veteran(player) {
    // Writes the souls directly, without price or checks, replacing those with the same ids. Soul
    // 1 gets level 6, castLv 5 and star 3; soul 8 gets 48, 33 and 10, where the cap of ten stars
    // is just reached. The stones get levels 10, 12, 14 and so on.
    const own = ownSouls(player);
    for (const id of [1, 3, 5, 8]) {
      const talents = { [talentOf(id, 1)]: 3, [talentOf(id, 2)]: 2 };
      const stones = Object.fromEntries(stonesOf(tables, id).map((_, index) => [index + 1, 10 + 2 * index]));
      const levels = { lv: 6 * id, exp: 2, castLv: 4 * id + 1, starLv: Math.min(10, id + 2), starExp: 1 };
      own.owned[id] = { ...newSoul(id), ...levels, talents, stones };
    }
    own.battle = 8;
  },
};

/**
 * Talent ids are the tree times 100 plus the place: place 2 of tree 1 is 102.
 */
const talentOf = (soul: number, place: number) => 100 * (tables.jianghunListConfig[soul]?.Talent ?? 1) + place;
