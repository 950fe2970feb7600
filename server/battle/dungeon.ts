import type { FightType } from '../../src/battle/constants/FightType';
import { AttributeType, ThingCamp } from '../../src/battle/constants/things';
import type { Attribute } from '../../src/core/attr/AttributeData';
import type { RewardEntry } from '../../src/core/helpers/Util';
import type { PushBody } from '../game/feature';
import type { Player } from '../game/Player';
import { type Place, places } from '../game/places';
import type { Actor } from '../game/World';
import { Battle } from './Battle';
import { battlefield, enterBattle, refuseFighters } from './hall';
import { endow, monsters, resultOf, strengthen, type Troop, team } from './lineup';
import type { Entity } from './rules';
import { reclaim, settle } from './spoils';

/**
 * Monsters whom a player with this power beats without trouble; or a rival with his generals. With an `endurance` of
 * 0.5 monsters last half as long.
 */
export type Foes = (Troop & { endurance?: number }) | Actor;

/** What the result says. All of it has a usual value. */
interface Result extends Omit<NonNullable<PushBody<'sc_raid_chapter_boss_result'>>, 'rewards'> {
  rewards?: RewardEntry[];
  /** Shows it to whoever is still there, where a message of the dungeon's own does so. It decides nothing. */
  tell?(): void;
}

export interface Dungeon {
  /** Which window shows the result, and where the player is led back to. */
  type: FightType;
  /** Its row in `sample/dungeons/`: what it is called, and the power with which it may be skipped. */
  instance: number;
  skipPower?: number;
  /** The ground, a row of the scenes' table. */
  scene?: number;
  seconds?: number;
  /** Wave by wave, with some seconds between them. */
  foes: readonly Foes[];
  /** Attributes that all of them get besides. */
  special?: readonly Attribute[];
  /** The life that earlier battles have left them, in percent. */
  life?: number;
  /** Attributes of both sides, in percent of their usual ones. */
  strength?: { own?: number; foes?: number };
  pause?: number;
  /** Several players fight one after the other. */
  inTurns?: boolean;
  /** The player, where he leads others than the generals of his formation (`leading` in `generals/army.ts`). */
  leader?(player: Player): Actor;
  /** A wave comes, the first one as 1. */
  wave?(player: Player, wave: number): void;
  /** A player's side has dealt damage: for what counts at once, whatever becomes of the battle. */
  dealt?(actorId: number, damage: number): void;
  /** The battle has no result for the player, who has what he had staked again: he has gone before the first blow. */
  cancel?(player: Player): void;
  /**
   * Once for each player: at the end of the battle, or when he leaves or is cut off, which is a defeat. Counts his try,
   * changes what he has reached and tells his client, so that the page to which he returns shows it. Answers what the
   * result says, above all his `rewards`. A price or a try that was taken before is staked (`spoils.ts`).
   */
  end(player: Player, isWin: boolean, battle: Battle): Result;
}

const usualTime = 180;
const foeSite = 2;

const isRival = (foes: Foes): foes is Actor => 'slices' in foes;

function wound({ attrs }: Entity, life: number): void {
  if (attrs) attrs[AttributeType.atHP] = Math.ceil((attrs[AttributeType.atHP]! * life) / 100);
}

function entitiesOf(foes: Foes, at: readonly Place[], players: readonly Player[]): Entity[] {
  if (isRival(foes)) return team(foes, ThingCamp.Red, at, players[0]!.server.milliseconds);
  return monsters(foes, at, players.length * (foes.endurance ?? 1));
}

/** Leads one player, or several together, into a battle of their own. The feature has checked and counted the try. */
export function enterDungeon(players: Player | readonly Player[], dungeon: Dungeon): Battle {
  const all = [players].flat() as Player[];
  for (const player of all) refuseFighters(player);
  const {
    type,
    instance,
    skipPower,
    scene = battlefield,
    seconds = usualTime,
    foes,
    special = [],
    life = 100,
    strength = {},
    pause,
    inTurns,
  } = dungeon;
  const at = places(scene, foeSite);
  let wave = 0;
  const next = () => {
    const coming = foes[wave++];
    if (coming) for (const player of all) dungeon.wave?.(player, wave);
    const entities = coming && entitiesOf(coming, at, all);
    for (const entity of entities ?? []) {
      strengthen(entity, strength.foes);
      endow(entity, special);
      wound(entity, life);
    }
    return entities;
  };
  const battle = new Battle(all[0]!.server, {
    type,
    instance,
    scene,
    seconds,
    next,
    pause,
    inTurns,
    isDuel: foes.some(isRival),
    skipPower,
    dealt: dungeon.dealt,
    onEnd: (_, isWin) => end(battle, dungeon, isWin),
    onLeave: (player) => leave(player, battle, dungeon),
  });
  battle.add(next() ?? []);
  for (const player of all) enterBattle(player, battle, 0, dungeon.leader?.(player), strength.own);
  return battle;
}

function leave(player: Player, battle: Battle, { cancel, end }: Dungeon): void {
  if (!battle.hasFought(player.actor.id)) {
    reclaim(player);
    cancel?.(player);
    return;
  }
  settle(player, end(player, false, battle).rewards ?? []);
  battle.count(player);
}

function end(battle: Battle, { foes, leader, end }: Dungeon, isWin: boolean): void {
  const rival = foes.findLast(isRival);
  for (const player of battle.members) {
    const owner = resultOf(battle, leader?.(player) ?? player.actor);
    const { tell, ...result } = end(player, isWin, battle);
    settle(player, result.rewards ?? []);
    const told = {
      result: isWin ? 1 : 0,
      star: isWin ? 3 : 0,
      damage: battle.damageOf(player.actor.id),
      owner,
      ...(rival && { enemy: resultOf(battle, rival) }),
      ...result,
    };
    if (tell) tell();
    else player.push('sc_raid_chapter_boss_result', told);
    battle.count(player);
  }
}
