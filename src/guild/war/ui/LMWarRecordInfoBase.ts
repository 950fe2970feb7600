import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { ArrayCollection } from '../../../engine/ui/ArrayCollection';
import { button } from '../../../engine/ui/Button';
import { list } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skin, skinned } from '../../../engine/ui/skin';
import { BaseView } from '../../../ui/framework/BaseView';
import { WarLog } from '../GuildWarModel';
import { LMWarRecordItem, width } from './LMWarRecordItem';

const LMWarRecordSkin = skin(
  'LMWarRecordSkin',
  { width, touchEnabled: false, touchThrough: true },
  label('lbNone', { text: '暂无战报', look: 'note', horizontalCenter: 0, y: 260, visible: false }),
  scroller({ left: 0, right: 0, top: 8, bottom: 84 }, list('infoList', { itemRenderer: LMWarRecordItem, gap: 6 })),
  button('btnSure', { label: '确定', horizontalCenter: 0, bottom: 8, minWidth: 200 }),
);

/** A log of the war. Both share what the server last sent. */
class LMWarRecordInfoBase extends skinned(BaseView, LMWarRecordSkin) {
  protected readonly type: WarLog = WarLog.all;

  override OnOpen(): void {
    this.observe(MessageDef.GUILDWAR_RECORDLIST, this._showLog);
    this.AddClick(this.btnSure, () => GG.ViewManager.close('LMWarRecordMain'));
    GG.GuildWarModel.GetRecordList(this.type);
  }

  private _showLog(): void {
    const { recordInfoList: log } = GG.GuildWarModel;
    this.infoList.dataProvider = new ArrayCollection([...log]);
    this.lbNone.visible = !log.length;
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
