/*
 * Gives teams the rules of guild dungeons and answers how far a player has come in them. A team
 * passes check and accepts before begin opens the battle, and the end of the battle hands out what
 * spoils allows. The same spoils object keeps the day's counts and the passed levels, which the
 * request reads and veteran presets.
 */
import { levels, guildTeams as place } from '../../sample/dungeons/guildTeams';
import { GuildFubenBaseConfig, GuildFubenConfig } from '../../sample/tables/guildTeams';
import { FightType } from '../../src/battle/constants/FightType';
import { GuideIndexDef } from '../../src/ui/navigation/constants/GuideIndexDef';
import { enterDungeon } from '../battle/dungeon';
import type { Feature } from '../game/feature';
import { countTeamWin } from './daily/targets';
import { noteDeed } from './deeds';
import { refuseLocked } from './functions';
import { guildOf } from './guild/own';
import { guildWith } from './guild/state';
import type { TeamKind } from './team';
import { TeamSpoils } from './teamSpoils';

const battleTime = 300;
const spoils = new TeamSpoils('guildTeams', GuildFubenBaseConfig.profitCount, (level) => {
  const { firstdropshow, dropshow, showItem } = GuildFubenConfig[level]!;
  return { first: firstdropshow, usual: dropshow, luck: showItem };
});

/** Members of one guild fight together. */
export const guildTeamKind: TeamKind = {
  check(player, level) {
    refuseLocked(player, place.function);
    const dungeon = GuildFubenConfig[level] ?? player.refuse('没有这一关');
    const guild = guildWith(player) ?? player.refuse('请先加入联盟');
    if (guild.level < dungeon.needlv) player.refuse(`联盟${dungeon.needlv}级才能进入`);
  },

  accepts: (leader, player) => guildOf(leader).id === guildOf(player).id,

  begin(members, level) {
    // Levels count from 1 but this list from 0, so level 1 fights at levels[0]; GuildFubenConfig
    // is keyed by the level itself.
    const { ground, foes, power } = levels[level - 1]!;
    return enterDungeon(members, {
      type: FightType.GuildFb,
      instance: place.instance + level,
      scene: ground,
      seconds: battleTime,
      foes: [{ monsters: foes, power }],
      // The deed is noted after a defeat too. Only a victory reaches spoils.reward, so a lost
      // fight uses up none of the day's rewards.
      end(player, isWin) {
        noteDeed(player, GuideIndexDef.GUIDE_540000);
        if (isWin) countTeamWin(player);
        return { rewards: isWin ? spoils.reward(player, level) : [] };
      },
    });
  },
};

export const guildTeams: Feature = {
  requests: {
    cs_guild_dungeon_info(player) {
      const { rewarded, helped } = spoils.today(player);
      return { profitCount: rewarded, assistCount: helped, firstReach: spoils.passed(player).levels };
    },
  },

  veteran(player) {
    spoils.passed(player).levels = [1, 2];
    spoils.today(player).rewarded = 1;
  },
};
