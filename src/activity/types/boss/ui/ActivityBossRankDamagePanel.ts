/*
 * Lists the damage ranks of a boss activity under a line with the player's own place and damage.
 * OnOpen() picks the row class, asks for the ranks and hands _show() to follow(); _show() then
 * fills the labels and the list from the model. A subclass can show other rows in the same frame
 * by replacing rowClass and rowsOf(), which have to fit each other.
 */
import { GG } from '../../../../core/registry/GG';
import type { ItemRendererClass } from '../../../../engine/ui/ItemRenderer';
import { list } from '../../../../engine/ui/List';
import { label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { skin, skinned } from '../../../../engine/ui/skin';
import { BaseView } from '../../../../ui/framework/BaseView';
import { panel } from '../../../../ui/widgets/small/panel';
import type { ActivityType82Data } from '../ActivityType82Data';
import { ActivityBossRankDamageItem } from './ActivityBossRankDamageItem';

const line = { look: 'heading', verticalCenter: 0, wordWrap: false } as const;

const ActivityBossRankDamageSkin = skin(
  'ActivityBossRankDamageSkin',
  { width: 580, touchEnabled: false, touchThrough: true },
  panel(
    { left: 0, right: 0, top: 8, height: 64 },
    label('lbRank', { ...line, left: 20 }),
    label('lbDamage', { ...line, right: 20 }),
  ),
  scroller({ left: 0, right: 0, top: 80, bottom: 4 }, list('list', { gap: 4, whenEmpty: '暂无排名' })),
);

/** Who has done the most damage to the boss. */
export class ActivityBossRankDamagePanel extends skinned(BaseView, ActivityBossRankDamageSkin) {
  static override NAME = '排行';

  /** From the tab. */
  _activityId = 0;
  protected readonly rowClass: ItemRendererClass = ActivityBossRankDamageItem;

  override OnOpen(): void {
    // Set here and not in a constructor, because a subclass's own rowClass is assigned only after
    // the base constructor has run.
    this.list.itemRenderer = this.rowClass;
    GG.NewActivityModel.SendRank(this._activityId);
    this.follow(this._show);
  }

  /** What the list shows. */
  protected rowsOf(activity: ActivityType82Data): readonly unknown[] {
    return activity.GetRankDatas();
  }

  private _show(): void {
    // The activity is looked up by id on each call, so no old object is kept. If the model has
    // none, the labels and rows stay as they are.
    const activity = GG.NewActivityModel.GetActivityDataById(this._activityId) as ActivityType82Data | undefined;
    if (!activity) return;
    const [place, damage] = activity.GetMyRankAndValue();
    // A place of 0 counts as unranked: 3 is shown as 3, 0 as 未上榜.
    this.lbRank.text = `我的排名：${place || '未上榜'}`;
    this.lbDamage.text = `我的伤害：${damage}`;
    this.list.dataProvider = this.rowsOf(activity);
  }
}
