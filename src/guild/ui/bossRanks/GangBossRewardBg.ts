/*
 * Shows the rewards for places in the boss rankings, on one page for guilds and one for players.
 * Both pages read a table that is already loaded, so they send no request and follow nothing.
 */
import { rowsOf, type Table } from '../../../config/tables';
import { GG } from '../../../core/registry/GG';
import { placesText, RewardPage } from '../../../shared/ranks/RewardPage';
import { tabsOf } from '../../../ui/framework/TabViewData';
import type { RankRewards } from '../../battleTables';
import { GuildPages } from './GuildPages';

/**
 * Each row becomes a title and its rewards. A rank of [4, 10] passes 4 and 10 to placesText, both
 * ends as they stand in the table.
 */
const bandsOf = (table: Table<RankRewards>) =>
  rowsOf(table).map(({ rank: [from, to], reward }) => ({ title: placesText(from, to), rewards: reward }));

/** What the places of the guilds are worth. */
export class GangBossRewardPanel extends RewardPage {
  static override NAME = '联盟奖励';

  override OnOpen(): void {
    this.showRewards(bandsOf(GG.Config.GuildBossRewardConfig));
  }
}

/** What the places of the players are worth. */
export class GangBossRewardPanelS extends RewardPage {
  static override NAME = '排名奖励';

  override OnOpen(): void {
    this.showRewards(bandsOf(GG.Config.GuildBossRankRewardConfig));
  }
}

export class GangBossRewardBg extends GuildPages {
  static override TITLE = '奖励';
  static GET_TAB_DATAS = () => tabsOf(GangBossRewardPanel, GangBossRewardPanelS);
}
