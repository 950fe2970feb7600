import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import './tables';

/** The event of ten draws. */
export class CrazyLuckDrawModel extends BaseSystem {
  protected _curGear = 1;

  /** What can be drawn now; nothing once all gears are through. */
  GetCurGearCfg() {
    return GG.Config.insaneDrawCardConfig?.[this._curGear];
  }
}
