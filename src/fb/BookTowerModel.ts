import { Deblocking } from '../core/deblocking/Deblocking';
import { DeblockType } from '../core/deblocking/DeblockType';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { S2cProtocol } from '../net/ids/s2c';
import { skipPowerOf } from './towers';

/** The tower of books. */
export class BookTowerModel extends BaseSystem {
  /** The highest floor ever cleared. */
  historyMaxId = 0;
  /** The floor that a challenge leads to. */
  curId = 1;
  /** Floors whose reward can be taken. */
  readonly canGetMap = new Map<number, 1>();
  /** Challenges go on by themselves. */
  auto = false;
  /** The book that is tried out, 0 for none, and how often that is still possible. */
  actDSId = 0;
  remainTime = 0;
  /** Whether the last one was won. */
  fightResult = false;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_dunshutower_info, ({ id = 0, maxlayer = 0 }) => {
      this.curId = GG.Config.tttLevelConfig?.[id] ? id : maxlayer;
      if (maxlayer === this.historyMaxId) return;
      this.historyMaxId = maxlayer;
      Deblocking.Update(DeblockType.BookTower);
    });
  }

  /** The power from which on the floor's battle may be skipped. */
  getJumpTower(): number {
    return skipPowerOf(GG.Config.tttLevelConfig, this.curId);
  }
}
