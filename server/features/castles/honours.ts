/*
 * Closes the daily siege and hands out what follows from it. finish ranks players and guilds,
 * awards prizes by place, stores the winner and gives his title through crown. That stored winner
 * is what honour and tellHonours read afterwards. Worship counts by the day, while the winning
 * guild's reward counts by the day of the victory.
 */
import { GuildCastleBaseConfig, GuildCastleRewardConfig } from '../../../sample/tables/castles';
import { overlord } from '../../../sample/titles';
import type { RewardEntry } from '../../../src/core/helpers/Util';
import type { GameServer } from '../../game/GameServer';
import { type Player, slice } from '../../game/Player';
import { dailySlice, nothingOwed } from '../../game/terms';
import { daySeconds } from '../../game/times';
import type { Actor } from '../../game/World';
import { tellTitles } from '../appearance';
import { earn } from '../guild/funds';
import { untakenByMember } from '../guild/members';
import { guildOf } from '../guild/own';
import { actorsOf, findGuild, memberIn } from '../guild/state';
import { tellStrength } from '../strength';
import { wardrobe } from '../wardrobe';
import { award } from './prizes';
import { guildsByScore, hoursOf, playersByDamage, siegeOf, winnerOf } from './siege';

const { dayreward } = GuildCastleBaseConfig;
const [ofPlayers, ofGuilds] = [1, 2];
const [worship, claim] = [1, 2];

const worships = dailySlice('castleHonours', () => ({ hasWorshipped: false }), nothingOwed);
/** The day of the last victory for which somebody has his reward. Older worlds know only who has taken it today. */
const rewarded = slice('castleVictory', ({ slices }) => {
  // winnerOf gives a winner without a day the day 0, so an old hasClaimed mark becomes 0 and
  // counts as taken for just that victory.
  const { own } = (slices['castleHonours'] ?? {}) as { own?: { hasClaimed?: boolean } };
  return { day: own?.hasClaimed ? 0 : -1 };
});
const sendReward = untakenByMember('霸主奖励', { cs_guild_castle_worship: [{ optype: claim }] });

export function tellHonours(player: Player): void {
  // Without a winner all of these are undefined, so the message carries just the two flags.
  const { guildid, guildname, day, ...worshipinfo } = winnerOf(player.server) ?? {};
  player.push('sc_guild_castle_worship_info', {
    hasworship: worships(player).hasWorshipped,
    hasreward: rewarded(player).day === day,
    ...(guildid && { guildid, guildname, worshipinfo }),
  });
}

const winnersReward = (): readonly RewardEntry[] => GuildCastleRewardConfig[ofGuilds]![0]!.reward;

export function honour(player: Player, optype: number | undefined): void {
  const { guildid, day } = winnerOf(player.server) ?? player.refuse('暂无霸主');
  // Worship is open to members of any guild; a second one on the same day falls through to the
  // refusal.
  if (optype === worship && !worships(player).hasWorshipped) {
    earn(player, dayreward);
    worships(player).hasWorshipped = true;
  } else if (optype === claim && rewarded(player).day !== day && guildOf(player).id === guildid) {
    earn(player, winnersReward());
    // Keeps the day of the victory and not today, so one victory pays a player once, however long
    // the winner stays.
    rewarded(player).day = day;
  } else player.refuse('奖励已领取');
  tellHonours(player);
}

function crown(server: GameServer, actor: Actor): void {
  const { titles } = wardrobe({ actor });
  const [, end] = hoursOf(server);
  // Settled at 22:00, the title lasts until 22:00 tomorrow; settled late, the next morning, it
  // ends at 22:00 that day.
  const titleEndTime = server.time < end ? end : end + daySeconds;
  const others = titles.filter(({ titleid }) => titleid !== overlord);
  // Changes the stored array in place and leaves a single overlord entry with the new end.
  titles.splice(0, Infinity, ...others, { titleid: overlord, titleEndTime });
  const player = server.playerOf(actor);
  if (!player) return;
  tellTitles(player);
  tellStrength(player);
}

/** The best of the guild with most points is the overlord until the next evening. */
export function finish(server: GameServer): void {
  const siege = siegeOf(server);
  // Both rankings must be read before isOver is set: once an old siege is over, the next siegeOf
  // call empties it for the new day.
  const guilds = guildsByScore(server);
  const players = playersByDamage(server);
  siege.isOver = true;
  siege.aims = {};
  const prizeOf = (kind: number, place: number) => {
    const rows = GuildCastleRewardConfig[kind]!;
    // Places beyond the table get its last row: with three rows, the sixth place gets the third.
    return (rows[place] ?? rows.at(-1)!).reward;
  };
  for (const [place, [id]] of players.entries()) award(server, id, prizeOf(ofPlayers, place));
  for (const [place, [id]] of guilds.entries()) {
    // Members without damage in this siege get no guild prize.
    const members = findGuild(server, id)!.members.filter((member) => siege.players[member.id]);
    for (const member of members) award(server, member.id, prizeOf(ofGuilds, place));
  }
  const guild = findGuild(server, guilds[0]?.[0]);
  if (!guild) return;
  // Players are sorted by damage, so this is the strongest fighter who is in the guild now, or its
  // first member if none of them fought.
  const best = players.find(([id]) => memberIn(guild, id))?.[0] ?? guild.members[0]?.id;
  const actor = server.world.findActor(best);
  if (!actor) return;
  // Members of the last winner could take their reward until now.
  const last = findGuild(server, siege.winner?.guildid);
  for (const winner of last ? actorsOf(server, last) : []) sendReward({ server, actor: winner });
  // The day that was fought for, which may lie before today. The winner must be stored before
  // tellHonours, which reads it and may start the new siege.
  const { day } = siege;
  siege.winner = { guildid: guild.id, guildname: guild.name, sex: actor.sex, playername: actor.name, day };
  crown(server, actor);
  for (const player of server.playing) tellHonours(player);
}
