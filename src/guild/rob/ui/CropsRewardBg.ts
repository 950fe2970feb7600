/*
 * Previews the rewards for places in the robbing of grain, on one page for teams and one for
 * players. Both pages take their bands from the same table and differ only in the group they read.
 */
import { rowsOf } from '../../../config/tables';
import { GG } from '../../../core/registry/GG';
import { placesText, RewardPage } from '../../../shared/ranks/RewardPage';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { GuildPages } from '../../ui/bossRanks/GuildPages';

const [ofTeams, ofPlayers] = [1, 2];

/**
 * A band that starts at 1 is titled as the first place whatever its end; one from 4 to 10 gets its
 * title from placesText(4, 10).
 */
const bandsOf = (group: number) =>
  rowsOf(GG.Config.TeamRobRewardConfig[group]).map(({ interval: [from, to], reward }) => ({
    title: from === 1 ? '第1名' : placesText(from, to),
    rewards: reward,
  }));

/** What the places of the teams are worth to their members. */
export class CropsRewardPanel extends RewardPage {
  static override NAME = '夺粮奖励';

  override OnOpen(): void {
    this.showRewards(bandsOf(ofTeams));
  }
}

/** What the places of the players are worth. */
export class CropsRewardPanelS extends RewardPage {
  static override NAME = '个人奖励';

  override OnOpen(): void {
    this.showRewards(bandsOf(ofPlayers));
  }
}

export class CropsRewardBg extends GuildPages {
  static override TITLE = '奖励预览';
  static GET_TAB_DATAS = () => tabsOf(CropsRewardPanel, CropsRewardPanelS);
}
