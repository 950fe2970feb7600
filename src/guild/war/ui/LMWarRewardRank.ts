/*
 * Lists the rewards for each band of places in the war ranking. On opening, `_show` turns the rows
 * of the config table into bands that the shared reward item can draw, and picks one of two reward
 * columns by the result of the player's guild.
 */
import { rowsOf } from '../../../config/tables';
import { GG } from '../../../core/registry/GG';
import { list } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { ArenaNewDayRewardItem } from '../../../shared/ranks/ArenaNewDayRewardItem';
import type { RankBand } from '../../../shared/ranks/rankBands';
import { popupSkin } from '../../../ui/framework/PopupView';
import { GuildPopup } from '../../ui/GuildPopup';

const width = 580;

const LMWarRewardRankSkin = popupSkin(
  'LMWarRewardRankSkin',
  { title: '战绩奖励', width: width + 64, gap: 14 },
  label({ text: '联盟战结束后按战绩排名发放，获胜联盟的奖励加倍', look: 'note' }),
  scroller({ width, height: 716 }, list('list', { itemRenderer: ArenaNewDayRewardItem, gap: 4 })),
);

/** What the places of the ranking are worth. It depends on whether the player's guild has won. */
export class LMWarRewardRank extends skinned(GuildPopup, LMWarRewardRankSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.follow(this._show);
  }

  private _show(): void {
    // While there is no guild info, or no result in it, the guild counts as one that has not won.
    const isWin = GG.GuildWarModel.myGuildInfo?.iswin === true;
    const bands = rowsOf(GG.Config.GuildWarfareRecordawardConfig).map(
      ({ rewardwin: [rankBegin, rankEnd], reward1, reward2 }): RankBand => {
        // Nothing is doubled here: the table holds the winners' rewards in `reward1` and the
        // others' in `reward2`.
        return { rankBegin, rankEnd, rankReward: isWin ? reward1 : reward2 };
      },
    );
    this.list.dataProvider = bands;
  }
}
