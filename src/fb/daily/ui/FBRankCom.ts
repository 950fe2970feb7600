import { GG } from '../../../core/registry/GG';
import { Touch } from '../../../engine/input/touch';
import { part } from '../../../engine/ui/skin';
import { RankingModel } from '../../../pvp/ranking/RankingModel';
import { RankStrip } from '../../ui/RankStrip';

const { RANK_TYPE_TT, RANK_TYPE_FB } = RankingModel;

/** The ranking that stands beside a dungeon; `UserFb.rankType` says which. */
export class FBRankCom extends RankStrip {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.seeRank.addEventListener(Touch.TAP, this._openRanking, this);
  }

  /** `kind` is 1 where stages are broken through, 0 where passes are passed. */
  onUpdate(kind: number): void {
    const title = kind === 1 ? '闯关排行' : '过关排行';
    this.showRanking(title, GG.UserFb.rankType, ({ chapterlevel = 0 }) => ` ${chapterlevel}关`);
  }

  private _openRanking(): void {
    const isOfFloors = [RANK_TYPE_TT, RANK_TYPE_FB].includes(GG.UserFb.rankType);
    GG.ViewManager.open(isOfFloors ? 'GGZJRankPanel' : 'mapRankPanle');
  }
}

export const fbRankCom = part(FBRankCom);
