import { packId, priceOf } from '../../../../sample/tables/payItems';
import type { ChoiceRow } from '../../../../src/activity/types/bundles/ActivityType81Data';
import type { RewardEntry } from '../../../../src/core/helpers/Util';
import { coins, ingots, item } from '../../../goods/trade';
import { type Counts, countsOf, noteSale, takePack } from '../counts';
import { activityKind } from '../kind';

type Row = Partial<ChoiceRow>;

const id = 811;

const packs = (...all: [name: string, slogan: string, ...reward: RewardEntry[]][]): Row[] =>
  all.map(([name, slogan, ...reward], at) => ({
    type: at + 1,
    ...priceOf(packId(id, at + 1)),
    name,
    slogan,
    reward,
  }));

/** The player buys one of them. */
const choice = activityKind<{ counts: Counts }, Row>({
  type: 81,
  idKey: 'Id',
  samples: [
    {
      id,
      show: {
        actGroup: 6,
        name: '豪礼四选一',
        icon: 'ui_hd_hlxy',
        img: 'ui_hd_bg_hlxy',
        ischarge: true,
        openLV: 8,
        sortValue: 5,
      },
      rows: packs(
        ['招募豪礼', '|C:0xe8c060&T:名将|尽入麾下', ingots(300), item(1001001, 10), item(1001010)],
        ['升星豪礼', '|C:0xe8c060&T:武将|更上一层', ingots(300), item(1001003, 20), item(4101, 2)],
        ['养成豪礼', '|C:0xe8c060&T:战力|突飞猛进', ingots(300), item(200002, 120)],
        ['铜钱豪礼', '|C:0xe8c060&T:军资|取之不尽', ingots(300), coins(800000)],
      ),
      days: 60,
    },
  ],

  begin: () => ({ counts: {} }),
  tell: (own) => ({ countlist: countsOf(own) }),

  paid(own, payId) {
    const row = own.rows.find(({ rechargeid }) => rechargeid === payId);
    if (!row || Object.keys(own.state.counts).length) return false;
    noteSale(own, row.type ?? 0);
    return true;
  },

  reward: (own, { index1 = 0 }) => takePack(own, index1),

  veteran({ state }) {
    state.counts = { 2: { count: 1, rewardcnt: 0 } };
  },
});

export const kinds = [choice];
