import { Deblocking } from '../core/deblocking/Deblocking';
import { DeblockType } from '../core/deblocking/DeblockType';
import { BaseSystem } from '../core/registry/BaseSystem';
import { S2cProtocol } from '../net/ids/s2c';
import './schema';

/** The tower of books. */
export class BookTowerModel extends BaseSystem {
  /** The highest floor ever cleared. */
  historyMaxId = 0;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_dunshutower_info, ({ maxlayer = 0 }) => {
      if (maxlayer === this.historyMaxId) return;
      this.historyMaxId = maxlayer;
      Deblocking.Update(DeblockType.BookTower);
    });
  }
}
