import { activity } from '../../../sample/guild';
import { GuildConfig, GuildDonateConfig } from '../../../sample/tables/guild';
import type { Feature } from '../../game/feature';
import type { Player } from '../../game/Player';
import { dailySlice, nothingOwed } from '../../game/terms';
import { noteActivity } from './activity';
import { addFunds, earn } from './funds';
import { guildFor } from './state';

const donations = dailySlice('guildDonations', () => ({ count: 0 }), nothingOwed);

function donate(player: Player, id: number): void {
  const guild = guildFor(player);
  const row = GuildDonateConfig[id] ?? player.refuse('没有这种物资');
  const { maxcount = 0 } = GuildConfig;
  const own = donations(player);
  if (own.count >= maxcount) player.refuse(`捐献次数已达上限,每天可捐献${maxcount}次`);
  earn(player, row.reward, row.cost.slice(0, 1));
  own.count++;
  player.push('sc_guild_donate_ret', { result: true, totalNum: own.count });
  addFunds(player.server, guild, row.fund);
  noteActivity(player, activity.donation);
}

const tell = (player: Player) => player.push('sc_guild_donate_info', { totalNum: donations(player).count });

/** What members give to the guild. */
export const donating: Feature = {
  requests: { cs_guild_donate: (player, { id = 0 }) => donate(player, id) },
  enter: tell,
  newDay: tell,
};
