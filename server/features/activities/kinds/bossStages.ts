import { foeAvatar } from '../../../../sample/campaign';
import { bossStages as place } from '../../../../sample/dungeons/events';
import type { StageRow } from '../../../../src/activity/types/stages/ActivityType22Data';
import { FightType } from '../../../../src/battle/constants/FightType';
import { enterDungeon } from '../../../battle/dungeon';
import { coins, ingots, item } from '../../../goods/trade';
import { activityKind } from '../kind';

interface State {
  /** Stages that were won, and those whose reward was taken. */
  passed: number;
  taken: number[];
}

const [waits, isTaken] = [3, 4];
const wayBack = 4039;
const prizes = [1001002, 200002, 1001058, 1001010, 1001011];

const bossStages = activityKind<State, Partial<StageRow>>({
  type: 22,
  idKey: 'Id',
  samples: [
    {
      id: 2201,
      show: {
        actGroup: 4,
        mainIcon: 'ui_A_xstz',
        openLV: 12,
        name: '过关斩将',
        icon: 'ui_hd_ggzj',
        img: 'ui_hd_bg_ggzj',
        sortValue: 4,
        relationJump: wayBack,
      },
      rows: place.stages.map(({ leader, power }, at) => ({
        gid: at + 1,
        showitem: { id: prizes[at]! },
        ...(at === 0 && { showitem2: { id: prizes.at(-1)! } }),
        showreward: [item(prizes[at]!, at + 1), coins(30_000 * (at + 1)), ingots(40 * (at + 1))],
        zhanlidec: `推荐战力：${power}`,
        bossid: foeAvatar({ id: leader }),
      })),
      days: 60,
    },
  ],

  begin: () => ({ passed: 0, taken: [] }),

  /** It is over for a player once he has taken the last reward. */
  tell: ({ rows, state }) => ({
    data: rows.map(({ gid = 0 }) => (state.taken.includes(gid) ? isTaken : gid <= state.passed ? waits : 0)),
    count: state.taken.length,
  }),

  common(own) {
    const { player, state } = own;
    const { ground, leader, power } = place.stages[state.passed] ?? player.refuse('已全部通关');
    enterDungeon(player, {
      type: FightType.Activity,
      instance: place.instance,
      scene: ground,
      foes: [{ monsters: [leader], power }],
      end(_, isWin) {
        if (isWin) state.passed++;
        own.tellNow();
        return {};
      },
    });
  },

  reward(own, { index1 = 0 }) {
    const { player, rows, state } = own;
    const { showreward } = rows[index1 - 1] ?? player.refuse('奖励不存在');
    if (state.taken.includes(index1)) player.refuse('奖励已领取');
    if (index1 > state.passed) player.refuse('关卡未通关');
    own.give(showreward ?? []);
    state.taken.push(index1);
  },

  veteran: ({ state }) => void Object.assign(state, { passed: 2, taken: [1] }),
});

export const kinds = [bossStages];
