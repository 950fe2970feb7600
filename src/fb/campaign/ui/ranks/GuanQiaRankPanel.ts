import { GG } from '../../../../core/registry/GG';
import { mapRankPanle } from './mapRankPanle';

/** The same ranking under its older name. */
export class GuanQiaRankPanel extends mapRankPanle {
  override OnOpen(): void {
    super.OnOpen();
    this.commonDialog.title = '关卡排行榜';
  }

  protected override ownScore(): string {
    return `${GG.UserFb.guanqiaID}关`;
  }
}
