import { GG } from '../../../core/registry/GG';
import { list } from '../../../engine/ui/List';
import { skin, skinned } from '../../../engine/ui/skin';
import { BaseView } from '../../../ui/framework/BaseView';
import { PagedPopup, PlayerDetailsSkin } from '../../../ui/framework/PagedPopup';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { BossReward } from './BossReward';
import { DamageRecordPage } from './DamageRecordPage';
import { rewardGroup } from './rewardGroup';

/** The damage to a cross-server boss; by default the boss whose window was opened last. */
export class CrossBossHurtRecordPanel extends DamageRecordPage {
  override OnOpen(id = CrossPublicRewardBg.Mess): void {
    if (id) GG.CrossPublicBossModel.sendPublicRecord(id);
    this.follow(() => this.showRecord(GG.CrossPublicBossModel.attackinfos, GG.CrossPublicBossModel.rank));
  }
}

const CrossBossRewardSkin = skin(
  'CrossBossRewardSkin',
  { width: 584, touchEnabled: false, touchThrough: true },
  list('list', { itemRenderer: BossReward, gap: 6, y: 8 }),
  rewardGroup('killReward', '击杀奖励', 568),
);

const bands = [1, 2, 3, 4, 5] as const;

/** What the places in the damage to a boss are worth, and the last blow. */
export class CrossBossRewardPanel extends skinned(BaseView, CrossBossRewardSkin) {
  static override NAME = '奖励预览';
  static override TITLE = '奖励预览';

  override OnOpen(id = CrossPublicRewardBg.Mess): void {
    const row = GG.Config.PublicSpanBossRewardsConfig[id];
    this.list.dataProvider = bands.map((rank) => ({ rank, reward: row?.[`rankingreward${rank}`] ?? [] }));
    this.killReward.dataProvider = row?.killreward ?? [];
  }
}

/** All about one cross-server boss: who has hurt him, and what that is worth. */
export class CrossPublicRewardBg extends skinned(PagedPopup, PlayerDetailsSkin) {
  static override TITLE = '奖励预览';
  static GET_TAB_DATAS = () => tabsOf(CrossBossHurtRecordPanel, CrossBossRewardPanel);
  /** The id of the last boss shown. */
  static Mess = 0;

  override OnOpen(id = 0): void {
    CrossPublicRewardBg.Mess = id;
    super.OnOpen();
  }
}
