import { GG } from '../../core/registry/GG';
import { TextFlowMaker } from '../../core/text/TextFlowMaker';
import type { Image } from '../../engine/ui/Image';
import type { Label } from '../../engine/ui/Label';
import type { List } from '../../engine/ui/List';
import { NewActivityShowConfig } from '../../shared/activities/NewActivityShowConfig';
import { BaseView } from '../../ui/framework/BaseView';
import type { ActivityBaseData } from '../data/ActivityBaseData';

/**
 * Base of the pages that show an activity, each with a skin made by `activitySkin`. It shows the activity's picture and
 * the time that is left; `UpdateContent` shows the rest, when the page has opened and whenever that has changed.
 */
export class ActivityPanel<Data extends ActivityBaseData = ActivityBaseData> extends BaseView {
  /** Set by the tab, since one class can show several activities. */
  _activityId = 0;
  protected readonly timeCaption: string = '活动倒计时：';
  declare readonly imgBg: Image;
  declare readonly lbTime: Label;
  /** Those of `activityRows`, if the skin has them. */
  declare readonly list?: List;

  get activity(): Data {
    return GG.NewActivityModel.GetActivityDataById(this._activityId) as Data;
  }

  override OnOpen(): void {
    this.imgBg.source = NewActivityShowConfig.GetImg(this._activityId);
    this.AddLoopTimer(1000, this.showTime);
  }

  /** Once the whole `OnOpen` has run. */
  override OnResume(): void {
    super.OnResume();
    this.follow(this.UpdateContent);
  }

  /** Hook: shows what belongs to this page. */
  UpdateContent(): void {}

  protected showRows(rows: readonly unknown[]): void {
    if (this.list) this.list.dataProvider = rows;
  }

  /** Hook: the remaining time to show. */
  protected get remainingTime(): string {
    return this.activity.getRemindTimeString();
  }

  protected showTime(): void {
    const time = this.remainingTime;
    this.lbTime.textFlow = time ? TextFlowMaker.generateTextFlow(`${this.timeCaption}|${time}`) : [];
  }
}
