import { levels, guildTeams as place } from '../../sample/dungeons/guildTeams';
import { GuildFubenBaseConfig, GuildFubenConfig } from '../../sample/tables/guildTeams';
import type { RewardEntry } from '../../src/core/helpers/Util';
import { FightType } from '../../src/fight/model/constants/FightType';
import { GuideIndexDef } from '../../src/ui/navigation/constants/GuideIndexDef';
import { enterDungeon } from '../battle/dungeon';
import type { Feature } from '../game/feature';
import { dailySlice, type Player, slice } from '../game/Player';
import { noteDeed } from './deeds';
import { countTeamWin } from './everyday/targets';
import { refuseLocked } from './functions';
import { guildOf } from './guild/own';
import { guildWith } from './guild/state';
import type { TeamKind } from './team';

const battleTime = 300;
/** What `showItem` lists comes now and then: one thing for every other victory. */
const luckEvery = 2;

const passed = slice('guildTeams', () => ({ levels: [] as number[], wins: 0 }));
/** Victories that were rewarded, and those that helped others. */
const today = dailySlice('guildTeamsToday', () => ({ rewarded: 0, helped: 0 }));

/** What a victory is worth to one of the team. Whoever has had his share helps the others. */
function reward(player: Player, level: number): RewardEntry[] {
  const own = passed(player);
  const day = today(player);
  if (day.rewarded >= GuildFubenBaseConfig.profitCount) {
    day.helped++;
    return [];
  }
  day.rewarded++;
  const { firstdropshow, dropshow, showItem } = GuildFubenConfig[level]!;
  const luck = ++own.wins % luckEvery ? [] : [showItem[own.wins % showItem.length]!];
  if (own.levels.includes(level)) return [...dropshow, ...luck];
  own.levels.push(level);
  return [...firstdropshow, ...luck];
}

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
    const { ground, foes, power } = levels[level - 1]!;
    for (const member of members) noteDeed(member, GuideIndexDef.GUIDE_540000);
    return enterDungeon(members, {
      type: FightType.GuildFb,
      instance: place.instance + level,
      scene: ground,
      seconds: battleTime,
      foes: [{ monsters: foes, power }],
      end(player, isWin) {
        if (isWin) countTeamWin(player);
        return { rewards: isWin ? reward(player, level) : [] };
      },
    });
  },
};

export const guildTeams: Feature = {
  requests: {
    cs_guild_dungeon_info(player) {
      const { rewarded, helped } = today(player);
      return { profitCount: rewarded, assistCount: helped, firstReach: passed(player).levels };
    },
  },

  veteran(player) {
    passed(player).levels = [1, 2];
    today(player).rewarded = 1;
  },
};
