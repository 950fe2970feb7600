/*
 * Fits the shared ranking window to the campaign: `rankType` names the ranking, `GuanQiaRankItem`
 * draws the rows, and the player's own score is read from `GG.UserFb`, not from the ranked list.
 */
import { GG } from '../../../../core/registry/GG';
import { RankingModel } from '../../../../pvp/ranking/RankingModel';
import { RankingWindow } from '../../../ui/RankingWindow';
import { GuanQiaRankItem } from './GuanQiaRankItem';

/** Who has come how far in the campaign. */
export class mapRankPanle extends RankingWindow {
  protected readonly rankType = RankingModel.RANK_TYPE_FB;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.itemRenderer = GuanQiaRankItem;
    this.lbScoreName.text = '关卡';
  }

  protected override ownScore(): string {
    return `第${GG.UserFb.guanqiaID}关`;
  }
}
