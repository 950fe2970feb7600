/*
 * Lets a member raise his guild skills one level at a time, limited by the level of his present
 * guild, while the levels themselves are kept with the player.
 */
import { GuildCommonSkillConfig, GuildLevelConfig } from '../../../sample/tables/guild';
import type { Feature } from '../../game/feature';
import type { Player } from '../../game/Player';
import { pay } from '../../goods/trade';
import { tellStrength } from '../strength';
import { tellPlace } from './members';
import { guildSkills } from './ownSkills';
import { guildFor, guildWith } from './state';

/** The lowest is next, and the first of equal ones. */
function learn(player: Player): void {
  const guild = guildFor(player);
  const levels = guildSkills(player);
  // With 12, 12, 11, 11, 11 this is position 2, which rises to 12.
  const posId = levels.indexOf(Math.min(...levels));
  const level = levels[posId]! + 1;
  // A guild level without a row allows 0, so nothing can be learned.
  if (level > (GuildLevelConfig[guild.level]?.skilllv ?? 0)) player.refuse('提升联盟等级可继续提升');
  const row = GuildCommonSkillConfig[level]?.[posId] ?? player.refuse('已满级');
  // Only the first cost of the row is paid, and before the level changes, so whoever cannot pay
  // keeps his old level.
  pay(player, row.cost.slice(0, 1));
  levels[posId] = level;
  player.push('sc_guild_skill_learn_ret', { skillInfo: { posId, level } });
  tellPlace(player);
  tellStrength(player);
}

/** What members learn for what they have done. */
export const learning: Feature = {
  requests: {
    cs_guild_skill_info(player) {
      if (!guildWith(player)) return;
      player.push('sc_guild_skill_info', { skillInfos: guildSkills(player).map((level, posId) => ({ posId, level })) });
    },
    cs_guild_skill_learn: learn,
  },
};
