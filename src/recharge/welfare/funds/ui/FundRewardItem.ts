/*
 * Sends the claims of growth fund rows, with the kind that the subclass sets.
 */
import { GG } from '../../../../core/registry/GG';
import type { FundKind } from '../fundRewards';
import { LevelRewardItem } from './LevelRewardItem';

/** A reward of the growth fund. */
export abstract class FundRewardItem extends LevelRewardItem {
  protected abstract readonly kind: FundKind;

  protected claim(index: number): void {
    GG.FuliModel.sendGetFund(this.kind, index);
  }

  /**
   * Stays silent until the server has sent the fund, as the purchase is unknown before.
   */
  protected explain(): void {
    if (GG.FuliModel.growfund) GG.UserTips.InfoTip('未购买基金');
  }
}
