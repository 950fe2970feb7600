import { CommonUtils } from '../../../../core/helpers/CommonUtils';
import { GG } from '../../../../core/registry/GG';
import type { Sproto } from '../../../../net/schema';
import { RankRow } from '../../../../shared/ranks/RankRow';
import { RankWindow } from '../../../ui/RankWindow';

/** A player in the ranking of the pass. */
export class SiShuiItem extends RankRow {
  protected override dataChanged(): void {
    const { name, layer = 0, power = 0 }: Sproto['rankdata'] = this.data;
    this.showRank(this.itemIndex + 1, name, `${layer}关`, CommonUtils.overLengthTwo(power));
  }
}

/** Who has come how far through the pass. */
export class SiShuiRankPanel extends RankWindow {
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.itemRenderer = SiShuiItem;
    this.lbScoreName.text = '关数';
  }

  override OnOpen(): void {
    super.OnOpen();
    GG.SiShuiGuanModel.SendRank();
    this.follow(this.UpdateContent);
  }

  UpdateContent(): void {
    const { mRank, chapter } = GG.SiShuiGuanModel;
    this.showPlayers(mRank);
    // The ranking has no ids, so the player is found by his name.
    const place = mRank.findLastIndex(({ name }) => name === GG.actorModel.name) + 1;
    this.showOwn(place, `${chapter}关`);
  }
}
