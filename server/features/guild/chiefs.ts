/*
 * Lets guild members fight or sweep the boss of their guild's present chapter, buy tries,
 * strengthen the guild and call the others. Both `fight` and `sweep` pass `check` and end in
 * `strike`, which books the damage and may open the next chapter; a fight gets there through
 * `settle` when its battle ends. Tries belong to a player and a day, while chapter, damage,
 * strength and horn are the guild's shared state. The tick keeps fighters' rankings fresh and ends
 * calls that have run out.
 */
import { chiefs as place } from '../../../sample/dungeons/guildChiefs';
import { activity } from '../../../sample/guild';
import { MonstersConfig } from '../../../sample/tables/fighters';
import { GuildChiefBaseConfig, GuildChiefChapterConfig } from '../../../sample/tables/guildBosses';
import { ActNoticeType } from '../../../src/activity/constants/ActNoticeType';
import { FightType } from '../../../src/battle/constants/FightType';
import type { RewardEntry } from '../../../src/core/helpers/Util';
import type { Battle } from '../../battle/Battle';
import { enterDungeon } from '../../battle/dungeon';
import { refuseFighters } from '../../battle/hall';
import type { Feature } from '../../game/feature';
import type { GameServer } from '../../game/GameServer';
import { type Player, perServer } from '../../game/Player';
import { dailySlice, keepBought } from '../../game/terms';
import { pay } from '../../goods/trade';
import { currency } from '../character';
import { inBlue, inGold } from '../records';
import { noteActivity } from './activity';
import {
  beginFight,
  bossOf,
  chiefsOf,
  damagesOf,
  describeBoss,
  describeChapters,
  fighting,
  lastFight,
  lifeLeft,
  rankingOf,
  strike,
} from './chiefState';
import { earn } from './funds';
import { say } from './history';
import { onGuildChange } from './members';
import { allGuilds, type Guild, guildFor, guildWith, officeOf, plain, playersOf, tellMembers } from './state';

const rules = GuildChiefBaseConfig;
const shownPlaces = 50;
const sumOf = (damages: ReadonlyMap<number, number>) => [...damages.values()].reduce((sum, one) => sum + one, 0);
const ingots = (count: number) => [{ type: 0, id: currency.yuanbao, count }];
/** A line of the guild itself. */
const notice = 0;

const tries = dailySlice('guildChiefs', () => ({ used: 0, bought: 0 }), keepBought(rules.challengecnt));

const left = (player: Player): number => {
  const { used, bought } = tries(player);
  // With 3 free tries, 1 bought and 2 used, 2 are left. The result doesn't go below 0.
  return Math.max(0, rules.challengecnt + bought - used);
};

function tellCounts(player: Player): void {
  const { chapter: damageboss, damage: damageval } = lastFight(player);
  const { bought: buycnt } = tries(player);
  player.push('sc_guild_new_boss_update_count', { buycnt, leftcnt: left(player), damageboss, damageval });
  tellCall(player);
}

/** So many seconds the horn calls to the boss. */
const callTime = 1800;
const calling = perServer(() => new Set<Guild>());
const running = 1;

/** While the horn calls, an icon leads members to the boss, unless they have no fight left. */
function tellCall(player: Player): void {
  const { server } = player;
  const guild = guildWith(player);
  if (!guild) {
    player.push('sc_guild_boss_status_info', { status: 0 });
    return;
  }
  const { calledAt: starttime, chapter } = chiefsOf(guild);
  const endtime = starttime + callTime;
  // The chapter has no row once the last boss has fallen, and then there is nothing left to call
  // to.
  const isCalled = endtime > server.time && GuildChiefChapterConfig[chapter] !== undefined && left(player) > 0;
  if (isCalled) {
    // Remembered so that `endCalls` can tell the members when the time is over. Each member who is
    // told adds the guild again, which a set ignores.
    calling(server).add(guild);
    player.push('sc_announce_update', { noticeid: ActNoticeType.guildBoss, starttime, endtime, type: running });
  }
  // Sent in both cases: 0 takes the call back, for instance after the last try is used.
  player.push('sc_guild_boss_status_info', { status: Number(isCalled) });
}

function endCalls(server: GameServer): void {
  for (const guild of calling(server)) {
    // A new call moves `calledAt` forward, so the guild stays in the set until the latest call has
    // ended.
    if (chiefsOf(guild).calledAt + callTime > server.time) continue;
    calling(server).delete(guild);
    // The time is over by now, so `tellCall` sends status 0 and doesn't put the guild back.
    for (const player of playersOf(server, guild)) tellCall(player);
  }
}

function tellAll(player: Player): void {
  const guild = guildWith(player);
  if (!guild) {
    tellCall(player);
    return;
  }
  player.push('sc_guild_new_boss_base_info', describeChapters(player.server, guild));
  tellCounts(player);
}

// Whoever leaves his guild gets status 0 this way, and whoever joins one gets its chapter and his
// own counts.
onGuildChange(tellAll);

/** Only the boss of the present chapter can be fought. */
function check(player: Player, chapter: number): Guild {
  refuseFighters(player);
  const guild = guildFor(player);
  const { chapter: present } = chiefsOf(guild);
  if (!GuildChiefChapterConfig[chapter]) player.refuse('没有这个首领');
  if (chapter < present) player.refuse('该首领已被击败');
  if (chapter > present) player.refuse('通关上一章开启');
  // Comes before any payment or change, so a refusal here costs nothing. The try itself is counted
  // by the callers.
  if (!left(player)) player.refuse('挑战次数不足');
  return guild;
}

function tellRanking(player: Player, chapter: number): void {
  const guild = guildWith(player);
  if (!guild) return;
  player.push('sc_guild_new_boss_rank_info', { bossid: chapter, ranklist: rankingOf(player.server, guild, chapter) });
}

/** Answers what the player gets for his damage. */
function settle(player: Player, guild: Guild, chapter: number, battle: Battle): RewardEntry[] {
  const damage = Math.round(battle.damageOf(player.actor.id));
  // Must come before `strike`. The ranking adds the running battle's damage to the booked one, so
  // a fighter still listed here would count twice: 5,000 would show as 10,000 and could win a
  // better place.
  fighting.delete(player.actor);
  // Keeps the full damage, even if `strike` books less because the boss had less life left. Later
  // sweeps repeat this number.
  Object.assign(lastFight(player), { chapter, damage });
  strike(player.server, guild, player.actor, chapter, damage);
  tellCounts(player);
  // A fight without damage earns nothing. The copy keeps the table's own list out of the caller's
  // hands.
  return damage ? [...GuildChiefChapterConfig[chapter]!.reward] : [];
}

function fight(player: Player, chapter: number): void {
  const guild = check(player, chapter);
  const own = tries(player);
  const { buff, buffUntil } = chiefsOf(guild);
  // Steps count from 1 and the table from 0, so step 2 reads `buffup[1]`; a value of 20 there
  // makes the strength 120. A strength that has run out adds 0.
  const gain = buffUntil > player.server.time ? (rules.buffup[buff - 1] ?? 0) : 0;
  // `lifeLeft` counts in hundredths of a percent, so 2,500 becomes 25 here. It is at least 1 for
  // the present chapter, so the boss has some life at the start. What others deal during the
  // battle doesn't reach it; `strike` settles that at the end.
  const battle = enterDungeon(player, {
    type: FightType.GuildBoss,
    instance: place.instance,
    scene: place.ground,
    seconds: place.seconds,
    foes: [{ monsters: [bossOf(chapter)], power: place.powerOf(chapter), endurance: place.endurance }],
    life: lifeLeft(guild, chapter) / 100,
    strength: { own: 100 + gain },
    // A cancelled fight uses no try and books no damage. The 0 that `beginFight` entered stays,
    // but rankings leave it out.
    cancel: () => void fighting.delete(player.actor),
    end(_, _isWin, battle) {
      // Counted before `settle`, which sends the player the tries that he has left.
      own.used++;
      noteActivity(player, activity.chief);
      return { rewards: settle(player, guild, chapter, battle) };
    },
  });
  // Needs the battle, so it follows its creation. From here on the ranking can include the damage
  // of the running fight.
  beginFight(guild, player.actor, chapter, battle);
}

function sweep(player: Player, chapter: number): void {
  const guild = check(player, chapter);
  const { chapter: known, damage } = lastFight(player);
  // The last fight must have been against this very boss, so each new chapter has to be fought
  // once, with some damage, before it can be swept.
  if (known !== chapter || !damage) player.refuse('请先挑战一次该首领');
  const { reward } = GuildChiefChapterConfig[chapter]!;
  earn(player, reward);
  tries(player).used++;
  // Books the damage of the last fight again, up to the life that is left: of 5,000 against a boss
  // with 2,000, 2,000 count. A sweep can thus kill the boss and open the next chapter.
  strike(player.server, guild, player.actor, chapter, damage);
  tellCounts(player);
  player.push('sc_raid_sweep_reward', { result: 1, rewards: [...reward] });
  noteActivity(player, activity.chief);
}

function buy(player: Player): void {
  guildFor(player);
  const own = tries(player);
  if (own.bought >= rules.buytimes) player.refuse('购买次数已达上限');
  pay(player, ingots(rules.yuanbaocost1));
  // Follows the payment, so a refused one doesn't use up a purchase.
  own.bought++;
  tellCounts(player);
}

/** Makes the whole guild stronger, and begins its time anew. */
function strengthen(player: Player): void {
  const guild = guildFor(player);
  const state = chiefsOf(guild);
  const { server } = player;
  // After its time the strength starts again from the first step, whatever step it had reached.
  const steps = state.buffUntil > server.time ? state.buff : 0;
  if (steps >= rules.buffup.length) player.refuse('已达上限');
  pay(player, ingots(rules.yuanbaocost2));
  // The full time runs from now; what was left of the old one is not added.
  Object.assign(state, { buff: steps + 1, buffUntil: server.time + rules.bufftime });
  tellMembers(server, guild, 'sc_guild_new_boss_base_info', describeChapters(server, guild));
}

function call(player: Player, chapter: number): void {
  const guild = guildFor(player);
  const { server, actor } = player;
  if (officeOf(player) === plain) player.refuse('只有盟主、副盟主才可发出集结号角');
  const boss = MonstersConfig[bossOf(chapter)]?.name ?? player.refuse('没有这个首领');
  if (chapter < chiefsOf(guild).chapter) player.refuse('该首领已被击败');
  pay(player, ingots(rules.aggregation));
  // Set before the members are told, as `tellCall` works out the end from it. Another call
  // restarts the 1800 seconds.
  chiefsOf(guild).calledAt = server.time;
  const content = `${inBlue(actor.name)}吹响了集结号角，号召全联盟一起击杀${inGold(boss)}！`;
  say(server, guild, { type: notice, content });
  for (const member of playersOf(server, guild)) tellCall(member);
}

/** Over all chapters: 1 for guilds, 2 for players. */
function tellDamages(player: Player, ranktype: number): void {
  const { server, serverId } = player;
  // Guilds are ranked among those with the player's own `serverId`.
  const guilds = allGuilds(server).filter((guild) => guild.serverId === serverId);
  const ofGuild = (guild: Guild) => ({ name: guild.name, damage: sumOf(damagesOf(guild)) });
  const ofMembers = (guild: Guild) =>
    [...damagesOf(guild)].map(([id, damage]) => ({ name: server.world.findActor(id)?.name ?? '', damage }));
  // Each value other than 1 lists players. Someone who has dealt damage for two guilds gets a line
  // for each, as the sums are made guild by guild.
  const all = ranktype === 1 ? guilds.map(ofGuild) : guilds.flatMap(ofMembers);
  // Zero entries come from fights that were begun without any damage booked.
  const list = all.filter(({ damage }) => damage).sort((one, other) => other.damage - one.damage);
  player.push('sc_guild_boss_rank_list', { ranktype, list: list.slice(0, shownPlaces) });
}

/** Chapter by chapter, members fight the bosses of their guild. */
export const guildChiefs: Feature = {
  requests: {
    cs_guild_new_boss_get_info(player, { bossid = 0 }) {
      const guild = guildWith(player);
      if (!guild || !GuildChiefChapterConfig[bossid]) return;
      player.push('sc_guild_new_boss_one_boss', describeBoss(player.server, guild, bossid));
      tellCounts(player);
    },
    cs_guild_new_boss_get_rank: (player, { bossid = 0 }) => tellRanking(player, bossid),
    /** This server has no boss on the guild's boss map, so its ranking shows the damage to the chapters' bosses. */
    cs_guild_boss_get_rank: (player, { ranktype = 0 }) => tellDamages(player, ranktype),
    cs_guild_boss_revive: (player) => player.refuse('活动未开启'),
    cs_guild_new_boss_fight: (player, { bossid = 0 }) => fight(player, bossid),
    cs_guild_new_boss_sweep: (player, { bossid = 0 }) => sweep(player, bossid),
    cs_guild_new_boss_add_buff: strengthen,
    cs_guild_new_boss_buy_count: buy,
    cs_guild_new_boss_send_msg: (player, { bossid = 0 }) => call(player, bossid),
  },

  enter: tellAll,
  newDay: tellAll,

  // The fights are kept in a WeakMap, which can't be walked through, so each playing player is
  // looked up in it. Those who fight see their running damage in the ranking.
  tick(server) {
    for (const player of server.playing) {
      const fight = fighting.get(player.actor);
      if (fight) tellRanking(player, fight.chapter);
    }
    endCalls(server);
  },
};
