/*
 * Turns the player's boss type and id into six rows that all give the same box and differ only in
 * its count.
 */
import { GG } from '../../../core/registry/GG';
import { placesText, RewardPage } from '../../../shared/ranks/RewardPage';

const bands = ['第1名', '第2名', '第3名', placesText(4, 10), '第11+名', '最后一击'];
const isItem = 1;

/** How many boxes the places are worth, and the last hit. */
export class WorldBossRankReward extends RewardPage {
  static override NAME = '排名奖励';

  override OnOpen(): void {
    this.follow(this._show);
  }

  private _show(): void {
    const { type = 1, id = 1 } = GG.BossModel.MyInfo ?? {};
    // Ids count from 1 and the list from 0, so id 3 reads entry 2.
    const boxes = GG.Config.GlobalBossCopyConfig?.[type]?.[id - 1];
    const box = GG.Config.GlobalBossConfig?.box[type - 1] ?? 0;
    this.showRewards(
      bands.map((title, at) => {
        // Row 0 reads rankingreward1 and row 5, the last hit, rankingreward6.
        const count = boxes?.[`rankingreward${(at + 1) as 1 | 2 | 3 | 4 | 5 | 6}`] ?? 0;
        return { title, rewards: [{ type: isItem, id: box, count }] };
      }),
    );
  }
}
