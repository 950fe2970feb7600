import { MessageDef } from '../../../../core/events/MessageDef';
import { GG } from '../../../../core/registry/GG';
import { ArrayCollection } from '../../../../engine/ui/ArrayCollection';
import { RankingModel } from '../../../../pvp/RankingModel';
import { RankWindow } from '../../../ui/RankWindow';
import { GuanQiaRankItem } from './GuanQiaRankItem';

/** Who has come how far in the campaign. */
export class mapRankPanle extends RankWindow {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.itemRenderer = GuanQiaRankItem;
    this.lbScoreName.text = '关卡';
  }

  override OnOpen(): void {
    super.OnOpen();
    this.observe(MessageDef.UPDATE_PAIHANGBANG_DATA, this.showRanks);
    GG.RankingModel.sendRank(RankingModel.RANK_TYPE_FB);
    this.showRanks();
  }

  protected showRanks(): void {
    const { datas = [], selfRank = 0 } = GG.RankingModel.ranks.get(RankingModel.RANK_TYPE_FB) ?? {};
    this.list.dataProvider = new ArrayCollection(datas);
    const isRanked = datas.some(({ id }) => id === GG.actorModel.actorID);
    this.showOwn(isRanked ? selfRank : 0, `第${GG.UserFb.guanqiaID}关`);
  }
}
