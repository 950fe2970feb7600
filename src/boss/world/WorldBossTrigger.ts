import type { BossScene } from '../../battle/models/tables';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { GuildBossTrigger } from '../../guild/GuildBossTrigger';

/** The map of the world boss, who stands there only during his phase. */
export class WorldBossTrigger extends GuildBossTrigger {
  protected override getConfig(): BossScene | undefined {
    return GG.Config.WorldBossSceneConfig;
  }

  protected override isAutoFind(): boolean {
    return GG.BossModel.WorldBossState();
  }

  override addEvents(): void {
    super.addEvents();
    GG.MessageCenter.addListener(MessageDef.WORLD_BOSSPVP_UPDATE, this._checkBoss, this);
  }

  /** The state may have changed while the player was in a battle. */
  override resume(): void {
    this._checkBoss();
  }

  protected override createBoss(): void {
    if (GG.BoPvPModel.ShowWorldBoss()) super.createBoss();
  }

  /** Removes the boss until the map is entered again. */
  private _checkBoss(): void {
    if (GG.BoPvPModel.ShowWorldBoss() || !this.bossID) return;
    const boss = this.bossID;
    this.bossID = 0;
    GG.ActivityCityModel.delEntity(boss);
  }
}
