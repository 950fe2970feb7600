import { turntableGifts } from '../../../../sample/lottery';
import { packId, priceOf } from '../../../../sample/tables/payItems';
import type { DailyPack } from '../../../../src/activity/types/dailyPacks/ActivityType62Data';
import type { RewardEntry } from '../../../../src/core/helpers/Util';
import { coins, ingots, item, sumUp } from '../../../goods/trade';
import { deliver } from '../../mail/deliver';
import { activityKind } from '../kind';
import type { OwnActivity } from '../own';

type Row = Partial<DailyPack>;
type Own = OwnActivity<State, readonly Row[]>;

interface State {
  /** The activity's day that all of this belongs to. */
  day: number;
  /** By pack: how often it was paid, and how often it was taken. */
  packs: Record<number, { paid: number; taken: number }>;
  hasGift: boolean;
}

const [waits, isTaken] = [0, 1];
const bundle = 1;

const rowsOf = ({ rows }: Own, day: number): readonly Row[] =>
  (rows[(day - 1) % rows.length] ?? []).filter(({ id }) => !id);
const countOf = ({ packs }: State, { type = 0 }: Row) => packs[type] ?? { paid: 0, taken: 0 };

/** What was paid for and not taken on its day comes by mail. */
function send({ player, run }: Own, rewards: readonly RewardEntry[]): void {
  const letter = {
    title: run.sample.show.name ?? '礼包补发',
    text: '您购买的礼包尚未领取，现补发给您，请查收。',
    rewards,
  };
  if (rewards.length) deliver(player.server, player.actor, letter);
}

function handOver(own: Own): void {
  const { state } = own;
  const rewards = rowsOf(own, state.day).flatMap((row) => {
    const { paid, taken } = countOf(state, row);
    return sumUp(row.reward ?? [], paid - taken);
  });
  send(own, rewards);
}

/** The player's day, which begins anew when the last one is over. */
function today(own: Own): State {
  const { day, state } = own;
  if (state.day === day) return state;
  if (state.day) handOver(own);
  return Object.assign(state, { day, packs: {}, hasGift: false });
}

/** What was bought first on a page excludes its bundle, or all others. */
function isExcluded(own: Own, row: Row): boolean {
  const first = rowsOf(own, own.day).find((other) => other.group === row.group && countOf(today(own), other).paid > 0);
  return first !== undefined && first.package !== row.package;
}

const giftOf = (own: Own): readonly RewardEntry[] => rowsOf(own, own.day)[0]?.reward2 ?? [];

/** One page of an activity's day: single packs, and all of them together for less. */
function pageOf(activity: number, group: number, first: number, count: number, ...packs: [string, ...RewardEntry[]][]) {
  const singles = packs.map(([packname, ...reward], at): Row => {
    const type = first + at;
    return { type, group, package: 0, count, packname, reward, ...priceOf(packId(activity, type)) };
  });
  const type = first + packs.length;
  const together = sumUp(packs.flatMap(([, ...reward]) => reward));
  const all: Row = {
    type,
    group,
    package: bundle,
    count: 1,
    packname: '一键购买',
    lable: 'ui_hd_yjgm',
    reward: together,
  };
  return [...singles, { ...all, ...priceOf(packId(activity, type)) }];
}

/** The same gifts as beside the turntables, which sell and count them. */
const gifts = turntableGifts.map(({ id, payId, count, name, reward }): Row => {
  return { id, group: 1, package: 0, count, packname: name, reward, ...priceOf(payId) };
});

/** What the packs hold changes from day to day. */
const stones = [200002, 200001, 1001003];
const perDay = (make: (stone: (count: number) => RewardEntry) => Row[]) =>
  stones.map((id) => make((count) => item(id, count)));

const event = { actGroup: 6, mainIcon: 'ui_A_thlb', ischarge: true, openLV: 8 } as const;
const days = 60;

const dailyPacks = activityKind<State, readonly Row[]>({
  type: 62,
  idKey: 'Id',
  samples: [
    {
      id: 621,
      show: { ...event, name: '幸运充值', icon: 'ui_hd_xycz', img: 'ui_hd_bg_xycz', sortValue: 2 },
      rows: perDay((stone) => {
        const [first, ...others] = pageOf(
          621,
          1,
          1,
          2,
          ['一元礼包', item(1001001), coins(20000)],
          ['六元礼包', stone(20), ingots(60)],
          ['十二元礼包', item(1001001, 3), ingots(120)],
        );
        const second = pageOf(
          621,
          2,
          5,
          1,
          ['进阶礼包', stone(60), ingots(180)],
          ['征战礼包', item(1001010), ingots(300), coins(100000)],
          ['称雄礼包', item(1001011), ingots(680), stone(150)],
        );
        return [{ ...first, reward2: [coins(10000), ingots(10)] }, ...others, ...second, ...gifts];
      }),
      days,
    },
    {
      id: 622,
      show: { ...event, style: 2, name: '每日特惠', icon: 'ui_hd_mrth', img: 'ui_hd_bg_mrth', sortValue: 3 },
      rows: perDay((stone) => [
        { type: 6, group: 1, package: 0, count: 1, packname: '每日免费', reward2: [coins(20000), stone(2)] },
        ...pageOf(
          622,
          1,
          1,
          3,
          ['木匣', stone(10), coins(20000)],
          ['铜匣', item(1001001), ingots(60)],
          ['银匣', stone(40), ingots(120)],
          ['金匣', item(1001010), ingots(300), coins(100000)],
        ),
      ]),
      days,
    },
    {
      id: 623,
      show: { ...event, style: 3, name: '特惠精选', icon: 'ui_hd_thjx', img: 'ui_hd_bg_thjx', sortValue: 4 },
      rows: perDay((stone) =>
        pageOf(
          623,
          1,
          1,
          2,
          ['招贤礼包', item(1001001, 2), ingots(60)],
          ['精炼礼包', stone(60), ingots(180)],
          ['群英礼包', item(1001010), ingots(300)],
          ['名将礼包', item(1001011), ingots(680)],
        ),
      ),
      days,
    },
  ],

  begin: () => ({ day: 0, packs: {}, hasGift: false }),

  tell(own) {
    const state = today(own);
    const countlist = rowsOf(own, own.day).map((row) => {
      const { paid, taken } = countOf(state, row);
      return { index: row.type ?? 0, count: paid, rewardcnt: taken };
    });
    return { today: own.day, countlist, status: giftOf(own).length && !state.hasGift ? waits : isTaken };
  },

  paid(own, payId, ordered) {
    const day = own.player.server.at(ordered).daysSince(own.run.startTime);
    const row = rowsOf(own, day).find(({ rechargeid }) => rechargeid === payId);
    if (row && day < own.day) {
      send(own, row.reward ?? []);
      return true;
    }
    const state = today(own);
    if (!row || isExcluded(own, row)) return false;
    const { paid, taken } = countOf(state, row);
    if (paid >= (row.count ?? 0)) return false;
    state.packs[row.type ?? 0] = { paid: paid + 1, taken };
    return true;
  },

  /** 0 is the day's gift, any other number a pack. */
  reward(own, { index1 = 0 }) {
    const { player } = own;
    const state = today(own);
    if (index1 === 0) {
      if (state.hasGift || !giftOf(own).length) player.refuse('奖励已领取');
      own.give(giftOf(own));
      state.hasGift = true;
      return;
    }
    const row = rowsOf(own, own.day).find(({ type }) => type === index1) ?? player.refuse('没有这个礼包');
    const { paid, taken } = countOf(state, row);
    if (taken >= paid) player.refuse('请先购买礼包');
    own.give(row.reward ?? []);
    state.packs[index1] = { paid, taken: taken + 1 };
  },

  /** Has taken one pack as often as he can, and paid for another. */
  veteran(own) {
    const [first, second] = rowsOf(own, own.day).filter(({ reward }) => reward);
    const count = first?.count ?? 0;
    today(own).packs = {
      [first?.type ?? 0]: { paid: count, taken: count },
      [second?.type ?? 0]: { paid: 1, taken: 0 },
    };
  },
});

export const kinds = [dailyPacks];
