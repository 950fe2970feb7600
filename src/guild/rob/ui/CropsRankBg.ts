/*
 * Shows the grain rankings in two tabs, one for players and one for teams. Both pages send the
 * same request with a different kind and then follow GangModel, each reading its own list, rank
 * and score.
 */
import { GG } from '../../../core/registry/GG';
import { GangBossRankItemPanel } from '../../../shared/ranks/GangBossRankItemPanel';
import { RankPage } from '../../../shared/ranks/RankPage';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { GuildPages } from '../../ui/bossRanks/GuildPages';

/**
 * The kinds of ranking as the request expects them: 1 for players, 2 for teams.
 */
const [players, teams] = [1, 2];

/** Who has how much grain. */
export class CropsRankItemPanel extends GangBossRankItemPanel {
  protected override valueText(): string {
    // An entry without a score shows 0.
    return String((this.data as { score?: number }).score ?? 0);
  }
}

abstract class GrainRankPage extends RankPage {
  protected override childrenCreated(): void {
    super.childrenCreated();
    // Set after the base class has run, because the list has to exist by then.
    this.list.itemRenderer = CropsRankItemPanel;
  }
}

/** The grain of single players. */
export class CropsRankPanel extends GrainRankPage {
  static override NAME = '个人排名';

  override OnOpen(): void {
    GG.GangModel.SendCropsGetMyRank(players);
    this.follow(this._show);
  }

  private _show(): void {
    const { cropsPlayerRankList, cropsRank, cropsScore } = GG.GangModel;
    this.showRanks(cropsPlayerRankList, '粮草');
    this.showOwn(`我的排名：${cropsRank}`, `粮草：${cropsScore}`);
  }
}

/** The granaries of the teams. */
export class CropsRankPanelS extends GrainRankPage {
  static override NAME = '粮仓排名';

  override OnOpen(): void {
    GG.GangModel.SendCropsGetMyRank(teams);
    this.follow(this._show);
  }

  private _show(): void {
    const { cropsRankList, cropsTeamRank, cropsTeamScore } = GG.GangModel;
    // The third argument is passed for teams only; the players' page leaves it out.
    this.showRanks(cropsRankList, '粮草', '归属');
    this.showOwn(`我方排名：${cropsTeamRank}`, `粮草：${cropsTeamScore}`);
  }
}

export class CropsRankBg extends GuildPages {
  static override TITLE = '排名';
  static GET_TAB_DATAS = () => tabsOf(CropsRankPanel, CropsRankPanelS);
}
