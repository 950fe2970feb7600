/*
 * Adds the book trial to the common tower page. The base class runs the battles, floors and
 * ranking for bookTower; this one shows the trial button while its activity is open and leads to
 * the panel where a book is chosen.
 */
import { DeblockingType } from '../../../../core/deblocking/DeblockingType';
import { GG } from '../../../../core/registry/GG';
import { TagType } from '../../../../redpoint/constants/TagType';
import { promotionOf } from '../../../../shared/activities/promotionOf';
import { HelpType } from '../../../../ui/framework/HelpType';
import { TowerPanel } from './TowerPanel';
import { bookTower } from './towers';

/** The tower that reaches to the sky, in which books can be tried out. */
export class BookTowerPanel extends TowerPanel {
  static override NAME = '通天塔';
  static override TITLE = '通天塔';
  static override ICON = 'ui_fy1_ttt';
  static override OPENID = DeblockingType.TYPE_2122;
  static override TAG = TagType.BookTower;
  static override HELP = HelpType.BOOKTOWE;

  protected readonly tower = bookTower;

  /** Whoever has just lost is offered a book. */
  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.btnTrial, this._openTrial);
    this.follow(this._showTrial);
    // Runs after the base class has set up the page, and only if fightResult is not truthy.
    if (!GG.bookTowerModel.fightResult) GG.bookTowerModel.checkDunAct();
  }

  private _showTrial(): void {
    const { actDSId, remainTime } = GG.bookTowerModel;
    const activity = promotionOf((data) => data.IsDunshuAct());
    this.btnTrial.visible = activity?.isOpenActivity() ?? false;
    // The dot calls for attention while a book could still be chosen: none in use and uses left.
    this.btnTrial.redPoint.visible = !actDSId && remainTime > 0;
  }

  private _openTrial(): void {
    // Asked again at the tap, because the activity may have closed since the button was last
    // drawn.
    if (GG.bookTowerModel.trial?.isOpenActivity()) GG.ViewManager.open('BookTowerActPanel');
    else GG.UserTips.InfoTip('活动已关闭');
  }
}
