/*
 * Gathers two damage rankings, guilds and single players, as pages of one popup. Each page
 * requests its own list on opening and then follows the model, where the two lists are kept apart.
 */
import { GG } from '../../../core/registry/GG';
import { RankPage } from '../../../shared/ranks/RankPage';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { GuildPages } from './GuildPages';

/**
 * The argument of the request that picks the ranking; the answers are read from different fields.
 */
const [guilds, players] = [1, 2];

/** What the guilds have dealt to their bosses. */
export class GangBossRankPanel extends RankPage {
  static override NAME = '联盟排名';

  override OnOpen(): void {
    GG.GangModel.sendGetBossRank(guilds);
    this.follow(this._show);
  }

  private _show(): void {
    // Until a list has come, an empty one is shown.
    this.showRanks(GG.GangModel.GangBossRank ?? [], '伤害', '联盟');
  }
}

/** What single players have dealt to the boss of their guild. */
export class GangBossRankPanelS extends RankPage {
  static override NAME = '个人排名';

  override OnOpen(): void {
    GG.GangModel.sendGetBossRank(players);
    this.follow(this._show);
  }

  private _show(): void {
    this.showRanks(GG.GangModel.GangBossHurtRank ?? []);
  }
}

export class GangBossRankBg extends GuildPages {
  static override TITLE = '排名';
  static GET_TAB_DATAS = () => tabsOf(GangBossRankPanel, GangBossRankPanelS);
}
