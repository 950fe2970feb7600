/*
 * Leads each player along a single chain of quests, linked by nextid. Only the id of the last
 * claimed quest is stored; the current quest and its progress are worked out anew from the state
 * of other features whenever they are needed. Claiming moves the stored id forward, and after
 * answered requests the client hears of the quest only if the news filter lets it through.
 */
import { ItemConfig } from '../../sample/tables/items';
import { TaskConfig } from '../../sample/tables/quests';
import { TaskState } from '../../src/hud/quest/constants/TaskState';
import type { QuestRow } from '../../src/hud/quest/tables';
import { GuideIndexDef as Goal } from '../../src/ui/navigation/constants/GuideIndexDef';
import type { Feature } from '../game/feature';
import { newsFilter } from '../game/news';
import { type Player, slice } from '../game/Player';
import { give } from '../goods/trade';
import { vipOf } from './character';
import { ownProfessions } from './classChange/own';
import { office } from './daily/ownOffice';
import { countDeeds } from './deeds';
import { drill, heaven } from './dungeons/ladders/progress';
import { followed } from './friends/own';
import { army, generalsOf } from './generals/army';
import { growths } from './growths/own';
import { guildOf } from './guild/own';
import { forging } from './ownForging';
import { placeGear } from './placeGear/own';
import { campaign } from './stage';
import { gear } from './strength';

const mainQuests = 1;
const bronze = 2;

/**
 * Ids that some row names as its successor. The chain starts at the row that is not among them.
 */
const followers = new Set(Object.values(TaskConfig).map((row) => row?.nextid));
const first = Object.values(TaskConfig).find((row) => row && !followers.has(row.id));

/** The quest whose reward the player took last; 0 before the first. What comes after the last one may be written later. */
const progress = slice('quests', () => ({ claimed: 0 }));

/**
 * Empty slots are skipped, but a worn piece without a row in ItemConfig stays as undefined. It
 * still counts as worn, with quality 0.
 */
const wornOf = (player: Player) => gear(player).worn.flatMap((piece) => (piece ? [ItemConfig[piece.id]] : []));

const wornByGenerals = (player: Player) =>
  placeGear(player).flatMap(({ equipment }) => equipment.flatMap((one) => one ?? []));

/** Progress by type of goal. Types that are missing here are counted as deeds. */
const counts: Partial<Record<number, (player: Player) => number>> = {
  [Goal.GUIDE_10010]: (player) => wornOf(player).length,
  [Goal.GUIDE_290001]: (player) => wornOf(player).filter((item) => (item?.quality ?? 0) >= bronze).length,
  // There is no 0 among the arguments here, unlike for the generals below, so this needs a list
  // that is not empty: Math.max of nothing is -Infinity.
  [Goal.GUIDE_10031]: (player) => Math.max(...forging(player).strengthen),
  [Goal.GUIDE_10041]: (player) => Math.max(...forging(player).refine),
  // The leading 0 is the answer for a player without generals.
  [Goal.GUIDE_40050]: (player) => Math.max(0, ...generalsOf(player).map(({ level }) => level)),
  [Goal.GUIDE_40021]: (player) => Math.max(0, ...generalsOf(player).map(({ steps }) => steps)),
  [Goal.GUIDE_40010]: (player) => army(player).line.filter(Boolean).length,
  [Goal.GUIDE_50010]: (player) => growths(player).ride.stage,
  [Goal.GUIDE_40030]: (player) => wornByGenerals(player).length,
  [Goal.GUIDE_390001]: (player) => Math.max(0, ...wornByGenerals(player).map(({ attrs }) => attrs?.strengthen ?? 0)),
  [Goal.GUIDE_470002]: (player) => growths(player).weapon.stage,
  [Goal.GUIDE_330002]: (player) => growths(player).halo.stage,
  [Goal.GUIDE_350002]: (player) => growths(player).guard.stage,
  [Goal.GUIDE_170001]: (player) => forging(player).gems.flat().filter(Boolean).length,
  // The stage counter is one ahead of the goal's count: at stage 5 the count is 4.
  [Goal.GUIDE_30010]: (player) => campaign(player).stage - 1,
  [Goal.GUIDE_60060]: (player) => drill(player).top,
  [Goal.GUIDE_450001]: (player) => heaven(player).top,
  [Goal.GUIDE_20201]: (player) => office(player).rank,
  [Goal.GUIDE_240001]: (player) => (guildOf(player).id ? 1 : 0),
  [Goal.GUIDE_20100]: (player) => followed(player).ids.length,
  [Goal.GUIDE_520000]: (player) => {
    // A profession still in training counts too: two taken and one in training make 3.
    const { taken, training } = ownProfessions(player);
    return Object.keys(taken).length + (training ? 1 : 0);
  },
  [Goal.GUIDE_680002]: ({ actor }) => vipOf(actor),
  [Goal.GUIDE_690000]: (player) => Math.max(...gear(player).skills),
};

/** How far the player is with a goal. */
export const countOf = (player: Player, goal: Goal) => counts[goal]?.(player) ?? countDeeds(player, goal);

/**
 * A claimed id without a row, as before the first reward, leads to the first quest. At the end of
 * the chain the result is undefined, and callers must cope with having no quest.
 */
function questOf(player: Player): QuestRow | undefined {
  const { claimed } = progress(player);
  const last = TaskConfig[claimed];
  return last ? TaskConfig[last.nextid ?? 0] : first;
}

/**
 * Progress is capped at the target, so GET means that it is reached. With a target of 5, a count
 * of 7 gives value 5 and GET; a count of 3 gives value 3 and FINISH.
 */
function describe(player: Player, { id, condition }: QuestRow) {
  const value = Math.min(condition.value, countOf(player, condition.type));
  return { id, progress: { value }, status: value < condition.value ? TaskState.FINISH : TaskState.GET };
}

const isNews = newsFilter();

function tellAll(player: Player): void {
  const quest = questOf(player);
  const data = quest && describe(player, quest);
  // The result is not used, because the list goes out whether or not it is news; in answered the
  // same filter decides about the push.
  isNews(player, data);
  player.push('sc_task_info', { type: mainQuests, tasks: data ? [data] : [] });
}

/**
 * Only the current quest can be claimed, so a repeated request for the same id is refused once the
 * chain has moved on. The id is stored after the reward is given: if give throws, the quest stays
 * open.
 */
function claim(player: Player, id: number): void {
  const quest = questOf(player);
  if (!quest || quest.id !== id || describe(player, quest).status !== TaskState.GET) player.refuse('任务未完成');
  give(player, quest.showAward);
  progress(player).claimed = id;
}

/** The main quests, one after the other. Whatever the player does may bring him further. */
export const quests: Feature = {
  requests: {
    /** The client counts the last quest as done, so it must be told in any case. */
    cs_task_reward(player, { id = 0 }) {
      try {
        claim(player, id);
      } finally {
        // This runs after a refusal as well, and the error still goes on to the caller.
        tellAll(player);
      }
    },
  },

  answered(player) {
    const quest = questOf(player);
    const data = quest && describe(player, quest);
    if (data && isNews(player, data)) player.push('sc_task_update', { type: mainQuests, data });
  },

  enter: tellAll,

  // Puts the player just behind the first quest without giving its reward.
  veteran(player) {
    progress(player).claimed = first?.id ?? 0;
  },

  commands: {
    /** As if the quest of this number were the last that was claimed. */
    quest(player, id = 0) {
      // The id is not checked. One without a row sends the player back to the first quest.
      progress(player).claimed = id;
      tellAll(player);
    },
  },
};
