/*
 * Turns the lists of bosses into the tables for public, cross-server, VIP and field bosses. The
 * first two kinds share `row` and `shop`, and differ in the spoils they show and in the rewards by
 * rank. Field bosses have no rewards of their own: they show those of the public bosses.
 */
import { crossBosses, publicBosses, type SharedBoss, vipBosses } from '../dungeons/bosses';
import type { Sample } from '../types';

const shop = { maxCount: 6, cost: { count: 50 }, income: 1 };

/**
 * Renames the fields of a boss to those of the tables; both kinds of shared bosses go through it.
 */
const row = ({ id, level, monster, price }: SharedBoss) => ({ id, level, bossid: monster, needmoney: price });

/**
 * Three single rewards are put into a list here, whereas the spoils of a cross-server boss are a
 * list already.
 */
export const PublicBossConfig: Sample<'PublicBossConfig'> = Object.fromEntries(
  publicBosses.map((boss) => [boss.id, { ...row(boss), showitem: [boss.spoils, boss.consolation, boss.lastBlow] }]),
);
export const PublicBossBaseConfig: Sample<'PublicBossBaseConfig'> = shop;

export const PublicSpanBossBossConfig: Sample<'PublicSpanBossBossConfig'> = Object.fromEntries(
  crossBosses.map((boss) => [boss.id, { ...row(boss), showitem: boss.spoils }]),
);
/**
 * The spread comes first, so that 3 and 80 replace the shared values; only `income` is kept.
 */
export const PublicSpanBossBaseConfig: Sample<'PublicSpanBossBaseConfig'> = {
  ...shop,
  maxCount: 3,
  cost: { count: 80 },
};

/** So many times the spoils, for places 1, 2, 3, 4 to 10 and all later ones. */
const shares = [4, 3, 2, 1.5, 1];

export const PublicSpanBossRewardsConfig: Sample<'PublicSpanBossRewardsConfig'> = Object.fromEntries(
  crossBosses.map(({ id, spoils, lastBlow }) => {
    // Half pieces are rounded up: a spoil of 3 becomes 12, 9, 6, 5 and 3. Each entry is copied, so
    // the boss's own spoils stay as they are.
    const rewards = shares.map((share) => spoils.map((one) => ({ ...one, count: Math.ceil(one.count * share) })));
    // With fewer shares, the bands left over would be empty lists.
    const [first = [], second = [], third = [], fourth = [], fifth = []] = rewards;
    const bands = {
      rankingreward1: first,
      rankingreward2: second,
      rankingreward3: third,
      rankingreward4: fourth,
      rankingreward5: fifth,
    };
    // The last blow is paid by itself and does not grow with the rank.
    return [id, { ...bands, killreward: lastBlow }];
  }),
);

/**
 * Levels 0 to 12: VIP 5 has 7 challenges and 3 purchases, VIP 12 has 14 and 7.
 */
export const VipChallengeTimesConfig: Sample<'VipChallengeTimesConfig'> = Object.fromEntries(
  Array.from({ length: 13 }, (_, vip) => [vip, { challenge: 2 + vip, purchasingtimes: 1 + Math.floor(vip / 2) }]),
);

export const VipBoss1Config: Sample<'VipBoss1Config'> = Object.fromEntries(
  vipBosses.map(({ id, name, figure, general, level, vip, spoils, price }) => [
    id,
    {
      id,
      name,
      head: figure,
      bossid: general,
      levelLimit: level,
      viplvlimit: vip,
      showItem: spoils,
      costgold: price,
    },
  ]),
);

/** Bosses in the fields, who come each half hour. */
const fields = [1001, 1002, 1003, 1004];
/**
 * Keyed by place from 1, with levels 20, 32, 44 and 56.
 */
export const FieldBossConfig: Sample<'FieldBossConfig'> = Object.fromEntries(
  fields.map((fbid, index) => [index + 1, { fbid, level: 20 + 12 * index }]),
);
export const FieldBossCommonConfig: Sample<'FieldBossCommonConfig'> = { Openime: '08:00:00', escapetime: 25 };
/**
 * Keyed by `fbid`, not by place as above. There must be at least as many public bosses as fields,
 * or loading throws.
 */
export const FieldbossRewardsConfig: Sample<'FieldbossRewardsConfig'> = Object.fromEntries(
  fields.map((fbid, index) => [fbid, { showitem: [publicBosses[index]!.consolation] }]),
);
