import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { S2cProtocol } from '../net/ids/s2c';
import { skipPowerOf } from './towers';

/** The tower for changing the profession. */
export class ZhuanZhiTowerModel extends BaseSystem {
  /** The floor that a challenge leads to. */
  curId = 1;
  /** Floors whose reward can be taken. */
  readonly canGetMap = new Map<number, 1>();
  /** Challenges go on by themselves. */
  auto = false;
  /** Whether the last one was won. */
  fightResult = false;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_transfertower_info, ({ id = 0, maxlayer = 0 }) => {
      this.curId = GG.Config.zztLevelConfig?.[id] ? id : maxlayer;
    });
  }

  /** The power from which on the floor's battle may be skipped. */
  getJumpTower(): number {
    return skipPowerOf(GG.Config.zztLevelConfig, this.curId);
  }
}
