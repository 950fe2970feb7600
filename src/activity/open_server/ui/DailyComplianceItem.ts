/*
 * Draws one target of the day's race and claims its reward. The claim state drives both the skin
 * state, which dims the button or greys the background, and the answer to a tap.
 */
import { CommonUtils } from '../../../core/helpers/CommonUtils';
import { GG } from '../../../core/registry/GG';
import { skinned } from '../../../engine/ui/skin';
import { RowState } from '../../../shared/activities/ActivityRow';
import { Color } from '../../../ui/widgets/Color';
import { ActivityConst } from '../../ActivityConst';
import { stateOf } from '../claims';
import type { RaceTargetRow } from '../tables';
import { type Answers, RaceClaimItem } from './RaceClaimItem';
import { raceRowSkin } from './raceSkin';

const DailyComplianceItemSkin = raceRowSkin('DailyComplianceItemSkin').withStates({
  normal: {},
  maylv: { btnAct: { alpha: 0.6 } },
  get: { imgBg: { filters: Color.grayFilters } },
});

/** A target of the day. */
export class DailyComplianceItem extends skinned(RaceClaimItem<RaceTargetRow>, DailyComplianceItemSkin) {
  protected override dataChanged(): void {
    super.dataChanged();
    // The skin state depends on the data, so it has to be worked out again whenever a row gets
    // other data; otherwise it could keep the look of the target it showed before.
    this.invalidateState();
  }

  /**
   * Claimable gives 'normal', Claimed gives 'get', and what remains gives 'maylv'. Without data
   * there is no claim state to ask for, so the base class decides.
   */
  protected override getSkinState(): string | undefined {
    if (!this.data) return super.getSkinState();
    const state = stateOf(this.data);
    if (state === RowState.Claimable) return 'normal';
    return state === RowState.Claimed ? 'get' : 'maylv';
  }

  protected override look({ type, value, reward = [] }: RaceTargetRow) {
    const name = ActivityConst.JiJieTypeName2(type) ?? '';
    return { text: `${name} ${CommonUtils.overLength(value)}`, rewards: reward, action: '领取' };
  }

  protected override answer({ type, index }: RaceTargetRow): Answers {
    return {
      // A target is identified by race and index together, the same pair the panel uses to look up
      // whether the reward was taken.
      [RowState.Claimable]: () => GG.ActivityKaiFuModel.Send_Crazy(type, index),
      [RowState.Claimed]: '已领取',
      [RowState.Open]: '条件不足,无法领取',
    };
  }
}
