/*
 * Shows the time played, written anew every second. Whether the note is seen is ruled apart from
 * the text: real names must be asked for and the age must be below 18.
 */
import { LocationProperty } from '../../../core/host/LocationProperty';
import { GG } from '../../../core/registry/GG';
import { DateUtils } from '../../../core/time/DateUtils';
import { GameServer } from '../../../core/time/GameServer';
import { label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { BaseView } from '../../../ui/framework/BaseView';
import { UIHelper } from '../../../ui/widgets/UIHelper';

/**
 * The comparison is strict, so at 18 the note is gone.
 */
const adult = 18;
const white = 0xffffff;
const red = 0xff0000;

const PlayTimeSkin = skin('PlayTimeSkin', { touchEnabled: false }, label('fcmLbl', { look: 'number', lineSpacing: 4 }));

/** Tells the young, and those whose age nobody knows, how long they have played. */
export class PlayTimeNote extends skinned(BaseView, PlayTimeSkin) {
  override OnOpen(): void {
    this.follow(() => UIHelper.SetVisible(this, LocationProperty.IsShowRealName() && GG.actorModel.age < adult));
    this.AddLoopTimer(1000, this._show);
  }

  private _show(): void {
    const { loginTime, onlineTime } = GG.actorModel;
    // The time since this login is added to what was counted before it. With a login at 1000, the
    // server at 1600 and 300 seconds from earlier, the total is 900. Server time is used so that a
    // wrong clock on the device does not change it.
    const total = DateUtils.GetFormatSecond(GameServer.serverTime - loginTime + onlineTime);
    this.fcmLbl.textFlow = [
      { text: '防沉迷开启\n', style: { color: white, size: 22 } },
      { text: '累计在线：', style: { color: white, size: 20 } },
      { text: total, style: { color: red, size: 20 } },
    ];
  }
}

export const playTimeNote = part(PlayTimeNote);
