/*
 * Prepares the tiers of a daily recharge activity for the popups that offer them. `findTiers` gets
 * the activity by id, and `tierOffers` joins its config rows with what was recharged and claimed.
 */
import { GG } from '../../../../core/registry/GG';
import type { Offer } from '../../../ui/OfferWin';
import { ActivityType2Data } from '../ActivityType2Data';

/**
 * With 10 of 30 yuan recharged, 200 ingots are missing; beyond 30 it stays at 0.
 */
const ingotsPerYuan = 10;

export interface TierOffer extends Offer {
  /** In yuan. */
  recharge: number;
  /** In ingots. */
  missing: number;
}

export function findTiers(id: number): ActivityType2Data | undefined {
  const data = GG.NewActivityModel.GetActivityDataById(id);
  // An activity of another kind gives undefined, just as an unknown one does.
  return data instanceof ActivityType2Data ? data : undefined;
}

/** Today's sums, as popups offer them. */
export const tierOffers = (data: ActivityType2Data): TierOffer[] =>
  data.GetCfgs().map(({ index, recharge, reward }) => ({
    index,
    recharge,
    reward,
    name: `${recharge}元`,
    missing: ingotsPerYuan * Math.max(0, recharge - data.recharge),
    canGet: data.canGet(index),
    hasGet: data.hasGet(index),
  }));
