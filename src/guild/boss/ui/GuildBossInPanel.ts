import { GG } from '../../../core/registry/GG';
import { openIndex } from './GangBossItemPanel';
import { GuildBossRankPanel } from './GuildBossRankPanel';

/** Beside the battle against the boss of a chapter: who of the guild has hurt him most. */
export class GuildBossInPanel extends GuildBossRankPanel {
  /** The chapter of the battle, since the guild may reach the next one meanwhile. */
  private _chapter = 0;

  override OnOpen(): void {
    super.OnOpen();
    this._chapter = openIndex() + 1;
    for (const part of [this.gpAD, this.Back, this.BackG]) part.visible = false;
    this.Back.touchEnabled = this.BackG.touchEnabled = false;
    this.Rank.visible = true;
    this.AddClick(this.Rank.detail, () => GG.ViewManager.open('GuildNewBossRankPanel', this._chapter));
    GG.GangModel.GetGangBossRank(this._chapter);
    this.follow(this._showRanks);
  }

  private _showRanks(): void {
    const { GangBossRankList: all } = GG.GangModel;
    const own = all.findIndex(({ playerid }) => playerid === GG.actorModel.actorID);
    this.Rank.show(all, own + 1, all[own]?.damage);
  }
}
