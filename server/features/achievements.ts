import { totalled } from '../../sample/achievements';
import { AchievementRewardlConfig, AchievementTaskConfig } from '../../sample/tables/achievements';
import { achPandectType, arenaRankType, isReached } from '../../src/events/achievements/achievementRules';
import type { AchievementRow } from '../../src/events/achievements/tables';
import { GuideIndexDef as Goal } from '../../src/ui/navigation/constants/GuideIndexDef';
import type { Feature } from '../game/feature';
import { newsFilter } from '../game/news';
import { type Player, slice } from '../game/Player';
import { give } from '../goods/trade';
import { standing } from './arena/standing';
import { levelOf } from './character';
import { generalsOf } from './generals/army';
import { countOf } from './quests';

/** Taken rewards: of achievements by type, and of the levels that they give together. */
const own = slice('achievements', () => ({ taken: {} as Record<number, number[]>, levels: [] as number[] }));

/** The most that was reached, by type: whoever has lost it again may still take the reward. */
const best = slice('achieved', (): Record<number, number> => ({}));

const takenOf = (player: Player, type: number): readonly number[] => own(player).taken[type] ?? [];
const goal = (id: Goal) => (player: Player) => countOf(player, id);

/** How far the player is with each type now. */
const progress: Readonly<Record<number, (player: Player) => number>> = {
  1: ({ actor }) => levelOf(actor),
  2: goal(Goal.GUIDE_10031),
  3: goal(Goal.GUIDE_50010),
  4: goal(Goal.GUIDE_690000),
  5: goal(Goal.GUIDE_20201),
  11: (player) => generalsOf(player).length,
  12: goal(Goal.GUIDE_40050),
  13: goal(Goal.GUIDE_40021),
  20: goal(Goal.GUIDE_30010),
  22: goal(Goal.GUIDE_60060),
  28: goal(Goal.GUIDE_20100),
  29: goal(Goal.GUIDE_240001),
};

const types = Object.keys(AchievementTaskConfig).map(Number);
const rowsOf = (type: number): readonly AchievementRow[] => AchievementTaskConfig[type] ?? [];

/** The achievements whose rewards the player took. */
const takenRows = (player: Player): AchievementRow[] =>
  types.flatMap((type) => rowsOf(type).filter(({ id }) => takenOf(player, type).includes(id)));

function progressOf(player: Player, { type, id }: AchievementRow): number {
  // A smaller place is better.
  if (type === arenaRankType) return standing(player).best || standing(player).place;
  if (type !== achPandectType) {
    return (best(player)[type] = Math.max(best(player)[type] ?? 0, progress[type]?.(player) ?? 0));
  }
  const wanted = totalled[id - 1];
  return takenRows(player).filter((row) => row.type !== type && (!wanted || row.class === wanted)).length;
}

function describe(player: Player, achType: number) {
  const datas = rowsOf(achType).map((row) => ({
    achId: row.id,
    process: progressOf(player, row),
    rewardSta: Number(takenOf(player, achType).includes(row.id)),
  }));
  return { achType, process: datas[0]?.process ?? 0, datas };
}

function standingOf(player: Player) {
  const achPoint = takenRows(player).reduce((sum, { attributes = 0 }) => sum + attributes, 0);
  const levels = Object.values(AchievementRewardlConfig).filter((row) => (row?.attributes ?? 0) <= achPoint);
  return { achPoint, achLevel: levels.length };
}

/** Topics are the types of achievements. */
const isNews = newsFilter();

function tellAll(player: Player): void {
  const totalData = types.map((type) => describe(player, type));
  for (const one of totalData) isNews(player, one, one.achType);
  player.push('sc_achievement_init', { totalData, ...standingOf(player), lvReward: own(player).levels });
}

function tellNews(player: Player): void {
  for (const type of types) {
    const state = describe(player, type);
    if (!isNews(player, state, type)) continue;
    if (type === achPandectType) player.push('sc_achievement_typeDetail_data', { oneTypeData: state });
    else player.push('sc_achievement_typeUnite_data', { oneTypeData: { achType: type, process: state.process } });
  }
}

/** Goals for good, counted from what the player has and does. */
export const achievements: Feature = {
  requests: {
    cs_achievement_reward(player, { achType = 0, achId = 0 }) {
      const row = rowsOf(achType)[achId - 1];
      if (!row || !isReached(row, progressOf(player, row))) return player.refuse('成就未达成');
      if (takenOf(player, achType).includes(achId)) player.refuse('奖励已领取');
      give(player, row.reward ?? []);
      own(player).taken[achType] = [...takenOf(player, achType), achId];
      return { achType, achId, rewardSta: 1, ...standingOf(player) };
    },

    cs_achievement_level_reward(player, { level = 0 }) {
      const { levels } = own(player);
      if (level < 1 || level > standingOf(player).achLevel) player.refuse('成就等级不足');
      if (levels.includes(level)) player.refuse('奖励已领取');
      give(player, AchievementRewardlConfig[level]?.reward ?? []);
      levels.push(level);
      return { lvReward: levels };
    },

    cs_achievement_onetype_data: (player, { achType = 0 }) =>
      player.push('sc_achievement_typeDetail_data', { oneTypeData: describe(player, achType) }),
  },

  answered: tellNews,
  enter: tellAll,

  veteran(player) {
    Object.assign(own(player), { taken: { 1: [1, 2], 2: [1], 11: [1, 2], 20: [1, 2, 3] }, levels: [1] });
    tellAll(player);
  },
};
