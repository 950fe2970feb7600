import { bossOf, demandsOf, fieldOf, soldiersOf } from '../../sample/campaign';
import { pieceOf } from '../../sample/equipment';
import { InspireConsume, InstanceConfig } from '../../sample/tables/fighting';
import { FightType } from '../../src/battle/constants/FightType';
import type { RewardEntry } from '../../src/core/helpers/Util';
import type { Battle } from '../battle/Battle';
import { enterDungeon } from '../battle/dungeon';
import { battleOf, leaveBattle, refuseFighters, runningBattles } from '../battle/hall';
import { reclaim, stake, takeRewards } from '../battle/spoils';
import type { Feature } from '../game/feature';
import type { Player } from '../game/Player';
import { coins, experience, item, lessons } from '../goods/trade';
import { campaign, refuseEarly, tellStage } from './stage';
import { powerOf } from './strength';

/** A pouch that the bosses of the campaign leave behind. */
const pouch = 200011;
/** Generals need them to advance, and others come for them. */
const [breakthrough, recruits] = [1_001_002, 1_001_001];
/** Sets of equipment, which count from 1, by the level from which on they can be worn. */
const setLevels = [1, 5, 15, 30, 50];
const slots = 10;

/** What the boss leaves; piece by piece a set that the player can soon wear is among it. */
function spoilsOf(stage: number): RewardEntry[] {
  const { level } = demandsOf(stage);
  const set = setLevels.filter((needed) => needed <= level + 3).length;
  return [
    experience(200 * stage),
    lessons(300 + 60 * stage),
    coins(500 + 100 * stage),
    item(breakthrough, 2),
    item(recruits, 2),
    item(pouch),
    item(pieceOf(set, stage % slots)),
  ];
}

/** Factor on the strength of a boss, so that a player with just the power it asks for wins narrowly. */
const narrow = 1.25;

/** How often each player inspired his side in the present battle, by kind. */
const inspired = new WeakMap<Battle, Map<number, number[]>>();

function challengeBoss(player: Player): void {
  refuseFighters(player);
  refuseEarly(player);
  const { stage } = campaign(player);
  const { level, power } = demandsOf(stage);
  const foes = [bossOf(stage), ...soldiersOf(stage).slice(0, 2)];
  enterDungeon(player, {
    type: FightType.FBoss,
    instance: stage,
    scene: fieldOf(stage),
    foes: [{ monsters: foes, power: narrow * power, level }],
    end: endBoss,
  });
}

/** Whoever is strong enough need not watch a battle that may be skipped. */
function skip(player: Player): void {
  const battle = battleOf(player);
  const { skipPower, instance } = battle?.kind ?? {};
  const needed = skipPower || InstanceConfig[instance ?? 0]?.jbutton || Infinity;
  if (powerOf(player.actor) < needed) player.refuse('战力不足，无法跳过');
  battle?.end(true);
}

/** The next stage is there before the player returns to the field. */
function endBoss(player: Player, isWin: boolean): { rewards: RewardEntry[] } {
  if (!isWin) return { rewards: [] };
  const own = campaign(player);
  const { stage } = own;
  Object.assign(own, { stage: stage + 1, waves: 0 });
  tellStage(player);
  return { rewards: spoilsOf(stage) };
}

function inspire(player: Player, kind: number): void {
  const battle = battleOf(player);
  const levels = battle && InspireConsume[battle.kind.type];
  if (!battle || battle.isOver || !levels) return;
  if (!inspired.has(battle)) inspired.set(battle, new Map());
  const { id } = player.actor;
  const counts = inspired.get(battle)!.get(id) ?? [0, 0];
  const next = levels[kind - 1]?.[counts[kind - 1]!];
  if (next) {
    stake(
      player,
      next.spend.map((cost) => ({ type: 0, ...cost })),
    );
    counts[kind - 1]!++;
    const reached = levels.map((list, index) => list[counts[index]! - 1]?.hurt ?? 0);
    battle.bonus.set(id, reached.reduce((sum, hurt) => sum + hurt, 0) / 10000);
  }
  inspired.get(battle)!.set(id, counts);
  player.push('sc_scene_inspire_info', { goldTime: counts[0], gemTime: counts[1] });
}

/** Whoever goes before the first blow has his price again, and inspires nobody when he comes back into the battle. */
function calmDown({ actor: { id } }: Player, battle: Battle): void {
  if (battle.isOver || battle.hasFought(id)) return;
  inspired.get(battle)?.delete(id);
  battle.bonus.delete(id);
}

/** What the player has won and not taken yet is his all the same. */
function leave(player: Player): void {
  const battle = battleOf(player);
  if (battle) calmDown(player, battle);
  leaveBattle(player);
  takeRewards(player);
}

/** What all battles have in common, and the boss of each stage. */
export const raid: Feature = {
  requests: {
    cs_raid_pk_boss: challengeBoss,
    cs_scene_raid_start: (player) => battleOf(player)?.start(player),
    cs_scene_entity_merge_actions: (player, { list = [] }) => battleOf(player)?.report(player, list),
    cs_scene_jump_end: skip,
    cs_scene_inspire: (player, { type = 0 }) => inspire(player, type),
    cs_raid_get_boss_reward: takeRewards,
    cs_raid_exit_raid: leave,
  },

  /** The server itself may have gone down in the middle of a battle. */
  enter(player) {
    reclaim(player);
    takeRewards(player);
  },
  /** Whoever is cut off in a battle has left it. */
  leave,

  tick(server) {
    for (const battle of runningBattles(server)) battle.tick();
  },
};
