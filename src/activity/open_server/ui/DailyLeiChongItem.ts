/*
 * Draws one reward for the day's recharging, with the amount paid so far against the amount
 * needed. Depending on the state, a tap claims the reward or leads to the payment page.
 */
import { GG } from '../../../core/registry/GG';
import { skinned } from '../../../engine/ui/skin';
import { RowState } from '../../../shared/activities/ActivityRow';
import type { RaceRechargeRow } from '../tables';
import { type Answers, RaceClaimItem } from './RaceClaimItem';
import { raceRowSkin } from './raceSkin';
import { rechargeAndReturn } from './rechargeAndReturn';

const DailyLeiChongItemSkin = raceRowSkin('DailyLeiChongItemSkin');

/** A reward for what was recharged today. */
export class DailyLeiChongItem extends skinned(RaceClaimItem<RaceRechargeRow>, DailyLeiChongItemSkin) {
  protected override look({ money, reward = [] }: RaceRechargeRow, state: RowState) {
    return {
      text: `累计充值${money}元`,
      rewards: reward,
      progress: `${GG.ActivityKaiFuModel.advancedInfo.dayChargeValue}/${money}元`,
      action: state === RowState.Claimable ? '领取' : '前往充值',
    };
  }

  protected override answer({ id }: RaceRechargeRow): Answers {
    return {
      [RowState.Claimable]: () => GG.ActivityKaiFuModel.Send_advanced_charger_reward(id),
      [RowState.Claimed]: '已领取过',
      [RowState.Open]: rechargeAndReturn,
    };
  }
}
