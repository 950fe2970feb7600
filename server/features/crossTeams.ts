/*
 * Supplies the rules of the cross-server team dungeon: who may enter a level, what battle is
 * started and what each player gets at its end. `spoils` keeps the passed levels and the rewards
 * of the day, and `tellCounts` reports them to the client after a win, on request and on a new
 * day.
 */
import { levels, crossTeams as place } from '../../sample/dungeons/crossTeams';
import { CrossTeamConfig, CrossTeamFbConfig } from '../../sample/tables/crossTeams';
import { FightType } from '../../src/battle/constants/FightType';
import { isDoubleHour } from '../../src/pvp/team/doubleHours';
import { GuideIndexDef } from '../../src/ui/navigation/constants/GuideIndexDef';
import { enterDungeon } from '../battle/dungeon';
import type { Feature } from '../game/feature';
import type { GameServer } from '../game/GameServer';
import type { Player } from '../game/Player';
import { levelOf } from './character';
import { countTeamWin } from './daily/targets';
import { noteDeed } from './deeds';
import { refuseLocked } from './functions';
import type { TeamKind } from './team';
import { TeamSpoils } from './teamSpoils';

const battleTime = 300;

const spoils = new TeamSpoils('crossTeams', CrossTeamConfig.rewardCount, (level) => {
  const { firstRewards, normalRewards, luckRewards } = CrossTeamFbConfig[level]!;
  return { first: firstRewards, usual: normalRewards, luck: luckRewards };
});

/** On a server's first day, and at some hours of each. */
const isDouble = (server: GameServer): boolean =>
  server.openDay === 1 || isDoubleHour(CrossTeamConfig, server.milliseconds);

/**
 * Serves as request handler too: it returns nothing and answers with a push. Each passed level is
 * reported with a count of 1, however often it was won.
 */
function tellCounts(player: Player): void {
  const clear = spoils.passed(player).levels.map((level) => ({ level, count: 1 }));
  player.push('sc_cross_team_reward_count', { count: spoils.left(player), clear });
}

/** Players of all servers fight the warlords together. */
export const crossTeamKind: TeamKind = {
  // A level's number is also the character level that it asks for: level 30 refuses a player of
  // level 29.
  check(player, level) {
    refuseLocked(player, place.function);
    if (!CrossTeamFbConfig[level]) player.refuse('没有这一关');
    if (levelOf(player.actor) < level) player.refuse(`玩家${level}级才能进入`);
  },

  begin(members, level) {
    // Relies on a level that exists in `levels`; an unknown one would throw at the destructuring.
    const { instance, ground, foes, power } = levels.find((one) => one.level === level)!;
    return enterDungeon(members, {
      type: FightType.CrossTeamFb,
      instance,
      scene: ground,
      seconds: battleTime,
      foes: [{ monsters: foes, power }],
      end(player, isWin) {
        // Noted before the result is looked at, so a lost battle counts as this deed as well.
        noteDeed(player, GuideIndexDef.GUIDE_130001);
        if (!isWin) return {};
        countTeamWin(player);
        // Decided when the battle ends, not when it begins: a fight started before a double hour
        // and won within it pays double. A reward of 3 becomes 6, in a copy, so the entries that
        // `spoils` hands back keep their own count.
        const times = isDouble(player.server) ? 2 : 1;
        const rewards = spoils.reward(player, level).map((one) => ({ ...one, count: times * one.count }));
        // Has to follow `spoils.reward`, so that the client hears the counts as they are after
        // this win.
        tellCounts(player);
        return { rewards };
      },
    });
  },
};

export const crossTeams: Feature = {
  requests: { cs_cross_team_reward_count: tellCounts },

  newDay: tellCounts,

  veteran(player) {
    spoils.passed(player).levels = [25, 30, 35, 40, 45, 50, 55];
    spoils.today(player).rewarded = 1;
  },
};
