import { LocalStorageUtil } from '../core/host/LocalStorageUtil';

/** Settings that the maps and the battle screen share. */
export class GameConst {
  /** How much higher the joystick lies on the battle map, in pixels. */
  static readonly HuaLunDiffY = 90;
  static readonly MaxLevel = 1000;
  private static _autoJoint: boolean | undefined;

  /** Whether skills that two use together go off by themselves. The player's choice is kept on his machine. */
  static get AutoJoint(): boolean {
    GameConst._autoJoint ??= LocalStorageUtil.getItem(LocalStorageUtil.AutoJoint) !== '0';
    return GameConst._autoJoint;
  }
  static set AutoJoint(isOn: boolean) {
    GameConst._autoJoint = isOn;
    LocalStorageUtil.setItem(LocalStorageUtil.AutoJoint, isOn ? 1 : 0);
  }
}
