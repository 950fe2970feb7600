/*
 * Shows the day's rewards for spent ingots and lets the player claim them. The panel compares
 * today's rows with the spending kept in advancedInfo and passes them on sorted; each row then
 * turns its state into a text, a button label and an answer to a tap. A claim sends only the row's
 * id.
 */
import { GG } from '../../../core/registry/GG';
import { skinned } from '../../../engine/ui/skin';
import { RowState } from '../../../shared/activities/ActivityRow';
import { sortClaims } from '../claims';
import type { RaceSpendingRow } from '../tables';
import { rowsOfToday } from '../today';
import { type Answers, RaceClaimItem } from './RaceClaimItem';
import { isRaceOn, RacePage } from './RacePage';
import { raceRowSkin, raceRows, raceSkin } from './raceSkin';

const ConsumeReturnItemSkin = raceRowSkin('ConsumeReturnItemSkin');

/** A reward for the ingots that were spent today. All of it can be tapped. */
export class ConsumeReturnItem extends skinned(RaceClaimItem<RaceSpendingRow>, ConsumeReturnItemSkin) {
  protected override addEvents(): void {
    super.addEvents();
    // The row is described anew at the tap, so the answer fits the data and state it has then, not
    // those it had when the listener was added.
    this.AddClick(this.imgBg, () => this.describe(this.data).act());
  }

  protected override look({ cost, reward }: RaceSpendingRow, state: RowState) {
    const action = state === RowState.Claimable ? '领取' : '未达成';
    return { text: `累计消费${cost}元宝`, rewards: reward, action };
  }

  /**
   * A function is run for a claimable row; the other states have a text in its place and send
   * nothing.
   */
  protected override answer({ id }: RaceSpendingRow): Answers {
    return {
      [RowState.Claimable]: () => GG.ActivityKaiFuModel.Send_advanced_consume_reward(id),
      [RowState.Claimed]: '已领取过',
      [RowState.Open]: '未达成',
    };
  }
}

const ConsumeReturnSkin = raceSkin('ConsumeReturnSkin', raceRows(ConsumeReturnItem));

/** Rewards for the ingots that are spent within the day. */
export class ConsumeReturnPanel extends skinned(RacePage, ConsumeReturnSkin) {
  static override ICON = 'ui_cjhd_kfcc_xffh';
  static IsShowTar = isRaceOn;

  override UpdateContent(): void {
    const { advancedInfo: own } = GG.ActivityKaiFuModel;
    // The heading is built from the player's own total because these rows carry no dec or dectwo.
    this.showHead({ dec: `已累计消费：${own.dayConsumeYb}元宝` });
    this.showRows(
      sortClaims(
        rowsOfToday(GG.Config.ProgressCrazyDayreturnConfig),
        ({ id }) => id,
        ({ cost }) => own.dayConsumeYb >= cost,
        ({ id }) => own.GetConsumeReward(id),
      ),
    );
  }
}
