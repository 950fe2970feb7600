import type { Cost } from '../../../core/checks/Checker';
import { GG } from '../../../core/registry/GG';
import { skin, skinned } from '../../../engine/ui/skin';
import { BaseView } from '../../../ui/framework/BaseView';
import { PagedPopup, PlayerDetailsSkin } from '../../../ui/framework/PagedPopup';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { DamageRecordPage } from './DamageRecordPage';
import { rewardGroup } from './rewardGroup';

/** The damage to a public boss; by default the boss whose window was opened last. */
export class BossHurtRecordPanel extends DamageRecordPage {
  override OnOpen(id = PublicRewardBg.Mess): void {
    if (id) GG.BossModel.sendPublicRecord(id);
    this.follow(() => this.showRecord(GG.BossModel.PublicRankList, GG.BossModel.PublicRank));
  }
}

const BossRewardSkin = skin(
  'BossRewardSkin',
  { width: 584, touchEnabled: false, touchThrough: true },
  rewardGroup('main', '首领掉落', 8),
  rewardGroup('consolation', '参与奖励', 226),
  rewardGroup('lastBlow', '最后一击', 444),
);

/** Bosses with higher numbers stand in the fields. */
const firstFieldBoss = 1000;

function previewOf(id: number): readonly (readonly Cost[])[] {
  const table = id < firstFieldBoss ? GG.Config.PublicBossConfig : GG.Config.FieldbossRewardsConfig;
  return table[id]?.showitem ?? [];
}

/** What a boss leaves. */
export class BossRewardPanel extends skinned(BaseView, BossRewardSkin) {
  static override NAME = '奖励预览';
  static override TITLE = '奖励预览';

  override OnOpen(id = PublicRewardBg.Mess): void {
    const groups = previewOf(id);
    for (const [index, list] of [this.main, this.consolation, this.lastBlow].entries()) {
      list.dataProvider = groups[index] ?? [];
    }
  }
}

/** All about one public boss: who has hurt him, and what he leaves. */
export class PublicRewardBg extends skinned(PagedPopup, PlayerDetailsSkin) {
  static override TITLE = '奖励预览';
  static GET_TAB_DATAS = () => tabsOf(BossHurtRecordPanel, BossRewardPanel);
  /** The id of the last boss shown. */
  static Mess = 0;

  override OnOpen(id = 0): void {
    PublicRewardBg.Mess = id;
    super.OnOpen();
  }
}
