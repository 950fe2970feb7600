/*
 * Offers a row of fights against single leaders, to be won in order, with a limited number of
 * tries a day. The rows are made from the stages of the dungeon, one for one, so a number from the
 * client selects both the reward and the fight. A request only starts the fight; the try, the
 * progress and the reward are settled when it ends.
 */
import { foes } from '../../../../sample/campaign';
import { assisted, trial as place } from '../../../../sample/dungeons/events';
import { idOfGeneral } from '../../../../sample/generals/list';
import type { TrialRow } from '../../../../src/activity/types/contests/ActivityType11Data';
import { FightType } from '../../../../src/battle/constants/FightType';
import { ViewIndexDef } from '../../../../src/ui/navigation/constants/ViewIndexDef';
import { enterDungeon } from '../../../battle/dungeon';
import { coins, ingots, item } from '../../../goods/trade';
import { activityKind } from '../kind';
import { type Tries, triesUsed, useTry } from '../tries';

interface State extends Tries {
  /** The highest stage that was won. */
  best: number;
}

/**
 * The rule text below names the same number and has to change with it.
 */
const dailyTries = 5;

const rule = [
  '1、关卡须依次挑战，每日可挑战5次，次数于次日零点刷新。',
  '2、获胜即可获得该关奖励，已通关的关卡可再次挑战。',
  '3、敌军逐关增强，培养武将后再来一试。',
].join('\n');

/**
 * Rewards grow with the stage, and every third adds ingots. Stage 6, at place 5, brings 2 of the
 * first item, 20 of the second, 60000 coins and 180 ingots.
 */
const trial = activityKind<State, Partial<TrialRow>>({
  type: 11,
  samples: [
    {
      id: 1101,
      show: {
        actGroup: 4,
        mainIcon: 'ui_A_xstz',
        openLV: 12,
        name: '关卡试炼',
        icon: 'ui_hd_gqsl',
        img: 'ui_hd_bg_gqsl',
        sortValue: 1,
        relationJump: ViewIndexDef.TYPE_4035,
      },
      rows: place.stages.map(({ leader }, at) => ({
        ...(at === 0 && { rule, heroId: idOfGeneral(assisted.trial.name), assistantId: assisted.trial.id }),
        icon: foes.find(({ id }) => id === leader)?.figure,
        reward: [item(1001001, 1 + Math.floor(at / 3)), item(200002, 5 + 3 * at), coins(10_000 * (at + 1))].concat(
          at % 3 === 2 ? ingots(30 * (at + 1)) : [],
        ),
      })),
      days: 60,
    },
  ],

  begin: () => ({ day: 0, used: 0, best: 0 }),

  tell: (own) => ({ count: own.state.best, status: dailyTries - triesUsed(own) }),

  common(own, { index1 = 0 }) {
    const { player, rows, state } = own;
    const row = rows[index1 - 1] ?? player.refuse('关卡不存在');
    const { ground, leader, power } = place.stages[index1 - 1]!;
    // With 3 as the best, stage 4 is open and 5 is not; won stages can be fought again.
    if (index1 > state.best + 1) player.refuse('前置关卡未通关');
    if (triesUsed(own) >= dailyTries) player.refuse('次数不足');
    enterDungeon(player, {
      type: FightType.Experience,
      instance: place.instance,
      scene: ground,
      foes: [{ monsters: [leader], power }],
      end(_, isWin) {
        // Lost fights use up a try as well.
        useTry(own);
        // Winning an earlier stage again must not lower the best.
        if (isWin) state.best = Math.max(state.best, index1);
        // Comes after both changes, so that the client is told the new numbers.
        own.tellNow();
        return { rewards: isWin ? [...(row.reward ?? [])] : [] };
      },
    });
  },

  veteran(own) {
    Object.assign(own.state, { best: 3, day: own.day, used: 1 });
  },
});

export const kinds = [trial];
