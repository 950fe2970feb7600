import { GG } from '../../../core/registry/GG';
import { skinned } from '../../../engine/ui/skin';
import { RankPage } from '../../../shared/ranks/RankPage';
import { PagedPopup, PlayerDetailsSkin } from '../../../ui/framework/PagedPopup';
import { tabsOf } from '../../../ui/framework/TabViewData';

export class PublicRankPanel extends RankPage {
  override OnOpen(): void {
    this.follow(() => this.showRanks(GG.BossModel.PublicRankList));
  }
}

/** Who has hurt the public boss that the player fights. */
export class PublicBossRankBg extends skinned(PagedPopup, PlayerDetailsSkin) {
  static override TITLE = '排名';
  static GET_TAB_DATAS = () => tabsOf(PublicRankPanel);
}

export class CrossPublicRankPanel extends RankPage {
  override OnOpen(): void {
    this.follow(() => this.showRanks(GG.CrossPublicBossModel.attackinfos));
  }
}

/** The same for a cross-server boss. */
export class CrossPublicBossRankBg extends skinned(PagedPopup, PlayerDetailsSkin) {
  static override TITLE = '排名';
  static GET_TAB_DATAS = () => tabsOf(CrossPublicRankPanel);
}
