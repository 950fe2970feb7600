/*
 * Shows the fights of the war in a scrolling list above a button. On opening, the view asks the
 * model for the log that its `type` names, and `_showLog` then hands the model's `recordInfoList`
 * to the list. The two exported logs differ in nothing but their tab name and `type`.
 */
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { list } from '../../../engine/ui/List';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { BaseView } from '../../../ui/framework/BaseView';
import { WarLog } from '../GuildWarModel';
import { LMWarRecordItem, width } from './LMWarRecordItem';

const LMWarRecordSkin = skin(
  'LMWarRecordSkin',
  { width, touchEnabled: false, touchThrough: true },
  scroller(
    { left: 0, right: 0, top: 8, bottom: 84 },
    list('infoList', { itemRenderer: LMWarRecordItem, gap: 6, whenEmpty: '暂无战报' }),
  ),
  button('btnSure', { label: '确定', horizontalCenter: 0, bottom: 8, minWidth: 200 }),
);

/** A log of the war. Both share what the server last sent. */
class LMWarRecordInfoBase extends skinned(BaseView, LMWarRecordSkin) {
  /**
   * Read in `OnOpen` and not during construction, when the value of a subclass would not be set
   * yet.
   */
  protected readonly type: WarLog = WarLog.all;

  override OnOpen(): void {
    // This view is a tab within that window, so the button closes the window by its name.
    this.AddClick(this.btnSure, () => GG.ViewManager.close('LMWarRecordMain'));
    GG.GuildWarModel.GetRecordList(this.type);
    this.follow(this._showLog);
  }

  private _showLog(): void {
    this.infoList.dataProvider = GG.GuildWarModel.recordInfoList;
  }
}

/** All fights. */
export class LMWarRecord extends LMWarRecordInfoBase {
  static override NAME = '战场日志';
}

/** Those of the player. */
export class MyWarRecord extends LMWarRecordInfoBase {
  static override NAME = '我的日志';
  protected override readonly type = WarLog.own;
}
