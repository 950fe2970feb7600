import { MessageDef } from '../events/MessageDef';
import { GG } from '../registry/GG';

/** What the whole client asks about the screen. */
export class GlobalCache {
  private static _fullWindows = 0;

  /** The touch that steers in a battle; -1 when it ended, absent before the first. */
  static HuaLun_Touch_Point_ID: number | undefined;

  /** The player steers with the joystick now. */
  static isSteering = false;

  /** Number of full windows on screen; while there are any, the map rests. */
  static get GAME_FULL_UI_NUM(): number {
    return GlobalCache._fullWindows;
  }
  static set GAME_FULL_UI_NUM(value: number) {
    GlobalCache._fullWindows = value;
    GG.MessageCenter.dispatch(MessageDef.FULL_UI_NUM_CHANGE);
  }

  static get HAS_FULL_UI(): boolean {
    return GlobalCache._fullWindows > 0;
  }
}
