import { GuildLevelConfig } from '../../../sample/tables/guild';
import type { RewardEntry } from '../../../src/core/helpers/Util';
import { MoneyConst } from '../../../src/core/money/MoneyConst';
import type { GameServer } from '../../game/GameServer';
import type { Player } from '../../game/Player';
import { exchange } from '../../goods/trade';
import { describe } from './describe';
import { tellPlace } from './members';
import { type Guild, guildWith, type Member, memberIn, tellMembers } from './state';

const nextPrice = ({ level }: Guild): number => GuildLevelConfig[level]?.upExp ?? 0;

/** Funds raise the guild's level as soon as they suffice. */
export function addFunds(server: GameServer, guild: Guild, amount: number): void {
  const { level } = guild;
  guild.fund += amount;
  for (let price = nextPrice(guild); price && guild.fund >= price; price = nextPrice(guild)) {
    guild.fund -= price;
    guild.level++;
  }
  if (guild.level === level) tellMembers(server, guild, 'sc_guild_fund', { fund: guild.fund });
  else tellMembers(server, guild, 'sc_guild_info', describe(server, guild));
}

/** What a member did counts for today and for ever. */
export function credit({ openDay }: GameServer, member: Member, amount: number): void {
  if (member.day !== openDay) Object.assign(member, { day: openDay, today: 0 });
  member.today += amount;
  member.contribute += amount;
}

/** Costs for goods, where contribution among the goods also counts for the member's standing in the guild. */
export function earn(player: Player, goods: readonly RewardEntry[], costs: readonly RewardEntry[] = []): void {
  exchange(player, costs, goods);
  // It counts once it is taken from his mail.
  if (player.gathered) return;
  const isContribution = ({ type, id }: RewardEntry) => type === 0 && id === MoneyConst.GuildContrib;
  const amount = goods.reduce((sum, one) => sum + (isContribution(one) ? one.count : 0), 0);
  const guild = guildWith(player);
  const member = guild && memberIn(guild, player.actor.id);
  if (!member || !amount) return;
  credit(player.server, member, amount);
  tellPlace(player);
}
