import { activity } from '../../../sample/guild';
import { GuildPeachConfig, GuildPeachRewardConfig } from '../../../sample/tables/guild';
import type { Sproto } from '../../../src/net/schema';
import type { Feature } from '../../game/feature';
import type { GameServer } from '../../game/GameServer';
import type { Player } from '../../game/Player';
import { dailySlice } from '../../game/terms';
import { eachOf } from '../mail/rest';
import { noteActivity } from './activity';
import { addFunds, earn } from './funds';
import { untakenByMember } from './members';
import { dailyGuildSlice, type Guild, guildFor, guildWith, tellMembers } from './state';

/** How far the feast of today has come, and by whom. */
export const feastOf = dailyGuildSlice('feast', () => ({ exp: 0, records: [] as Sproto['guild_peach_record'][] }));
const own = dailySlice(
  'guildFeast',
  () => ({ hasOffered: false, taken: [] as number[] }),
  untakenByMember('蟠桃宴宝箱', { cs_guild_peach_reward: eachOf(GuildPeachRewardConfig, (id) => ({ id })) }),
);

const boxes = Object.keys(GuildPeachRewardConfig).map(Number);

function tellOwn(player: Player): void {
  const { hasOffered, taken } = own(player);
  const rewardMark = boxes.reduce((mask, id) => mask | (taken.includes(id) ? 0 : 1 << (id - 1)), 0);
  player.push('sc_guild_peach_info', { rewardMark, eatStatus: hasOffered });
}

/** Somebody makes an offering: everybody sees how far it brings the feast. */
export function offerFor(server: GameServer, guild: Guild, playerName: string, peachId: number): void {
  const feast = feastOf(server, guild);
  const { peachvalue = 0, exp = 0 } = GuildPeachConfig[peachId] ?? {};
  const eatRecord = { time: server.time, playerName, peachId };
  feast.records.push(eatRecord);
  feast.exp += peachvalue;
  tellMembers(server, guild, 'sc_guild_peach_record_add', { eatRecord, peachExp: feast.exp });
  addFunds(server, guild, exp);
}

/** Makes a bot's offering of the day, if it has not made one yet. */
export function offerDaily(server: GameServer, guild: Guild, name: string, peachId: number): void {
  const hasOffered = feastOf(server, guild).records.some(({ playerName }) => playerName === name);
  if (!hasOffered) offerFor(server, guild, name, peachId);
}

function offer(player: Player, id: number): void {
  const guild = guildFor(player);
  const row = GuildPeachConfig[id] ?? player.refuse('没有这种祭品');
  if (own(player).hasOffered) player.refuse('每日仅可捐献一次');
  earn(player, [row.reward], [row.cost]);
  own(player).hasOffered = true;
  tellOwn(player);
  offerFor(player.server, guild, player.actor.name, id);
  noteActivity(player, activity.offering);
}

function takeBox(player: Player, id: number): void {
  const guild = guildFor(player);
  const box = GuildPeachRewardConfig[id] ?? player.refuse('没有这个宝箱');
  const { taken } = own(player);
  if (taken.includes(id)) player.refuse('奖励已领取');
  if (feastOf(player.server, guild).exp < box.exp) player.refuse('未达到所需进度值');
  earn(player, box.reward);
  taken.push(id);
  tellOwn(player);
}

function tellAll(player: Player): void {
  const guild = guildWith(player);
  if (!guild) return;
  const { exp, records } = feastOf(player.server, guild);
  tellOwn(player);
  player.push('sc_guild_peach_record', { eatRecord: records, peachExp: exp });
}

/** The peach feast: offerings of all members fill boxes for everybody. */
export const feast: Feature = {
  requests: {
    cs_guild_peach_info: tellAll,
    cs_guild_peach_eat: (player, { id = 0 }) => offer(player, id),
    cs_guild_peach_reward: (player, { id = 0 }) => takeBox(player, id),
  },
  newDay: tellAll,
};
