import { chiefs } from '../../../sample/dungeons/guildChiefs';
import {
  GuildChiefBaseConfig,
  GuildChiefChapterConfig,
  GuildChiefRankRewardConfig,
} from '../../../sample/tables/guildBosses';
import { AttributeType } from '../../../src/battle/constants/things';
import type { Battle } from '../../battle/Battle';
import { monsters } from '../../battle/lineup';
import { attribute } from '../../battle/rules';
import type { GameServer } from '../../game/GameServer';
import { slice } from '../../game/Player';
import type { Actor } from '../../game/World';
import { levelOf } from '../character';
import { deliver } from '../mail/deliver';
import { type Guild, guildSlice, tellMembers } from './state';

const shownPlaces = 50;
const top = 3;
const full = 10_000;

/** How far the guild has come: its chapter, and what its members have cost the boss of each. */
export const chiefsOf = guildSlice('chiefs', () => ({
  chapter: 1,
  /** Damage by chapter and role. */
  dealt: {} as Record<number, Record<number, number>>,
  buff: 0,
  buffUntil: 0,
  calledAt: 0,
}));

/** The fight of a player after which his sweeps are settled. */
export const lastFight = slice('guildChiefDamage', () => ({ chapter: 0, damage: 0 }));

export const bossOf = (chapter: number): number => GuildChiefChapterConfig[chapter]?.bossid ?? 0;

export function lifeOf(chapter: number): number {
  const [entity] = monsters({ monsters: [bossOf(chapter)], power: chiefs.powerOf(chapter) }, [], chiefs.endurance);
  return attribute(entity!, AttributeType.atMaxHP);
}

const damagesIn = (guild: Guild, chapter: number) => Object.entries(chiefsOf(guild).dealt[chapter] ?? {});

/** What each member has dealt to all of them. */
export function damagesOf(guild: Guild): Map<number, number> {
  const sums = new Map<number, number>();
  for (const dealt of Object.values(chiefsOf(guild).dealt)) {
    for (const [id, damage] of Object.entries(dealt)) sums.set(Number(id), (sums.get(Number(id)) ?? 0) + damage);
  }
  return sums;
}

/** What the boss of a chapter has left, in hundredths of a percent; he lives as long as it is not over. */
export function lifeLeft(guild: Guild, chapter: number): number {
  const { chapter: present } = chiefsOf(guild);
  if (chapter !== present) return chapter < present ? 0 : full;
  const lost = damagesIn(guild, chapter).reduce((sum, [, damage]) => sum + damage, 0);
  return Math.max(1, Math.ceil(full * (1 - lost / lifeOf(chapter))));
}

/** Who fights right now, and for which guild. */
export const fighting = new WeakMap<Actor, { guild: Guild; chapter: number; battle: Battle }>();

/** From now on he has a place in the ranking, even if the guild throws him out while he fights. */
export function beginFight(guild: Guild, actor: Actor, chapter: number, battle: Battle): void {
  fighting.set(actor, { guild, chapter, battle });
  const dealt = (chiefsOf(guild).dealt[chapter] ??= {});
  dealt[actor.id] ??= 0;
}

function dealingOf(actor: Actor, guild: Guild, chapter: number): number {
  const fight = fighting.get(actor);
  return fight?.guild === guild && fight.chapter === chapter ? Math.round(fight.battle.damageOf(actor.id)) : 0;
}

/** Whoever still fights counts with what he has dealt so far. */
export function rankingOf(server: GameServer, guild: Guild, chapter: number) {
  return damagesIn(guild, chapter)
    .flatMap(([id, damage]) => {
      const actor = server.world.findActor(Number(id));
      return actor ? { actor, damage: damage + dealingOf(actor, guild, chapter) } : [];
    })
    .filter(({ damage }) => damage > 0)
    .sort((one, other) => other.damage - one.damage)
    .slice(0, shownPlaces)
    .map(({ actor, damage }) => {
      const { id: playerid, name, sex } = actor;
      return { playerid, name, sex, level: levelOf(actor), damage };
    });
}

export const describeBoss = (server: GameServer, guild: Guild, bossid: number) => ({
  bossid,
  hpperc: lifeLeft(guild, bossid),
  ranktop: rankingOf(server, guild, bossid).slice(0, top),
});

export function describeChapters({ time }: GameServer, guild: Guild) {
  const { chapter, buff, buffUntil, calledAt } = chiefsOf(guild);
  return { buffcnt: buffUntil > time ? buff : 0, bufftime: buffUntil, curboss: chapter, msgtime: calledAt };
}

/** What the places are worth comes by itself. */
function rewardPlaces(server: GameServer, guild: Guild, chapter: number): void {
  const bands = GuildChiefRankRewardConfig[chapter] ?? [];
  for (const [at, { playerid }] of rankingOf(server, guild, chapter).entries()) {
    const band = bands.find(({ rank: [from, to] }) => from <= at + 1 && at + 1 <= to);
    const actor = server.world.findActor(playerid);
    const text = `联盟首领已被击败，您的伤害排名为第${at + 1}名，奖励请查收。`;
    if (band && actor) deliver(server, actor, { title: '联盟首领排名奖励', text, rewards: band.reward });
  }
}

/** A member has struck the boss, whose end opens the next chapter. */
export function strike(server: GameServer, guild: Guild, actor: Actor, chapter: number, damage: number): void {
  const state = chiefsOf(guild);
  if (damage <= 0) return;
  state.dealt[chapter] ??= {};
  const dealt = state.dealt[chapter]!;
  if (chapter !== state.chapter) {
    // The boss fell while he fought: his place in the list stays.
    dealt[actor.id] = (dealt[actor.id] ?? 0) + damage;
    return;
  }
  const left = lifeOf(chapter) - Object.values(dealt).reduce((sum, one) => sum + one, 0);
  dealt[actor.id] = (dealt[actor.id] ?? 0) + Math.min(damage, left);
  const isDead = damage >= left;
  if (isDead) {
    rewardPlaces(server, guild, chapter);
    state.chapter++;
    const rewards = GuildChiefBaseConfig.killrewards;
    deliver(server, actor, { title: '联盟首领击杀奖励', text: '您给了联盟首领最后一击，奖励请查收。', rewards });
  }
  tellMembers(server, guild, 'sc_guild_new_boss_one_boss', describeBoss(server, guild, chapter));
  if (isDead) tellMembers(server, guild, 'sc_guild_new_boss_base_info', describeChapters(server, guild));
}
