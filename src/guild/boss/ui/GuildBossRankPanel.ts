/*
 * Shows the name, head and remaining life of the guild's boss during the battle and lets the
 * player leave. `OnOpen` has `UpdataMyInfo` draw these from the table and `GG.BossModel`;
 * `GuildBossInPanel` builds on it, hides these parts and shows the damage board instead.
 */
import { MonsterDataManager } from '../../../battle/records/MonsterDataManager';
import { monsterHead } from '../../../battle/records/monsterHead';
import { GG } from '../../../core/registry/GG';
import { skin, skinned } from '../../../engine/ui/skin';
import { bossLife, wayOut } from '../../../shared/ranks/bossParts';
import { besideBattle, damageBoard } from '../../../shared/ranks/DamageBoard';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import { LayerManager } from '../../../ui/framework/LayerManager';

/**
 * The board starts hidden, and `GuildBossInPanel` makes it visible.
 */
const GangBossInMapSkin = skin(
  'GangBossInMapSkin',
  {},
  bossLife,
  damageBoard('Rank', { ...besideBattle, visible: false }),
  wayOut,
);

/** On the map of the guild's boss: how he stands, and the way out. */
export class GuildBossRankPanel extends skinned(BaseEuiView, GangBossInMapSkin) {
  static override LAYER_LEVEL = LayerManager.UI_BATTLE;

  override OnOpen(): void {
    this.AddClick(this.Back, () => GG.ActivityCityModel.leave());
    this.follow(this.UpdataMyInfo);
  }

  protected UpdataMyInfo(): void {
    const boss = MonsterDataManager.ins().GetMonInfo(GG.Config.GuildBossBaseConfig.bossid);
    this.adNameLabel.text = boss?.name ?? '';
    this.adIconImage.source = monsterHead(boss);
    this.adHPBar.maximum = GG.BossModel.GuildBossMaxHp;
    // Life below zero counts as an empty bar.
    this.adHPBar.value = Math.max(0, GG.BossModel.GuildBossNowHp);
  }
}
