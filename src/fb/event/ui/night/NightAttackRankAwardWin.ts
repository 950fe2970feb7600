import { GG } from '../../../../core/registry/GG';
import { ArenaNewDayRewardPanel } from '../../../../shared/ranks/ArenaNewDayRewardPanel';
import { RankRewardWindow } from '../../../../shared/ranks/RankRewardWindow';
import { CreateTabViewData } from '../../../../ui/framework/TabViewData';
import { RankType, RankUtil } from '../../RankUtil';

const placeIn = (type: RankType) => () => RankUtil.getRankVOByType(type).rank;

/** What the places of the night attack are worth, to guilds and to players. */
export class NightAttackRankAwardWin extends RankRewardWindow {
  static GET_TAB_DATAS = () => [
    CreateTabViewData(ArenaNewDayRewardPanel, {
      windowTitle: '联盟排名',
      config: GG.Config.attackwuchaoLeagueRankConfig,
      rankName: '联盟排名：',
      myRankFunc: placeIn(RankType.NightAllyRank),
    }),
    CreateTabViewData(ArenaNewDayRewardPanel, {
      windowTitle: '个人排名',
      config: GG.Config.attackwuchaoPersonalRankConfig,
      myRankFunc: placeIn(RankType.NightPersonRank),
    }),
  ];
}
