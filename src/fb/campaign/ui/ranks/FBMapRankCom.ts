import { GG } from '../../../../core/registry/GG';
import { Touch } from '../../../../engine/input/touch';
import { part } from '../../../../engine/ui/skin';
import { RankingModel } from '../../../../pvp/ranking/RankingModel';
import { RankStrip } from '../../../ui/RankStrip';

/** The three players who are furthest in the campaign. */
export class FBMapRankCom extends RankStrip {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.seeRank.addEventListener(Touch.TAP, () => GG.ViewManager.open('mapRankPanle'), this);
  }

  /** `mode` 2 is that of the world's map. */
  onUpdate(mode: number): void {
    const before = mode === 2 ? '第' : ' ';
    this.showRanking('关卡排名', RankingModel.RANK_TYPE_FB, ({ chapterlevel = 0 }) => `${before}${chapterlevel}关`);
  }
}

export const fbMapRankCom = part(FBMapRankCom);
