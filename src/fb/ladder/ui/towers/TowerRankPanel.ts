/*
 * Full ranking windows for both towers: opening one requests the ranking, and _showRanks fills the
 * list and the player's own line from the tower's model. The subclasses just choose the tower.
 */
import { RankWindow } from '../../../ui/RankWindow';
import { BooktowerRankRender } from './BooktowerRankRender';
import { bookTower, jobTower, type Tower } from './towers';

/** Who is how high in a tower. */
abstract class TowerRankPanel extends RankWindow {
  protected abstract readonly tower: Tower;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.itemRenderer = BooktowerRankRender;
    this.lbScoreName.text = '关数';
  }

  override OnOpen(): void {
    super.OnOpen();
    // Nothing waits for the reply here; _showRanks shows what the model holds when it runs.
    this.tower.model().reqRank();
    this.follow(this._showRanks);
  }

  private _showRanks(): void {
    const { rankArray, myRank, historyMaxId } = this.tower.model();
    this.showPlayers(rankArray);
    this.showOwn(myRank, `${historyMaxId}关`);
  }
}

export class BookTowerRankPanel extends TowerRankPanel {
  protected readonly tower = bookTower;
}

export class ZhuanZhiTowerRankPanel extends TowerRankPanel {
  protected readonly tower = jobTower;
}
