import { BaseSystem } from '../core/registry/BaseSystem';
import { S2cProtocol } from '../net/ids/s2c';
import './schema';

/** Public and field bosses. */
export class BossModel extends BaseSystem {
  /** What the player has dealt to the world boss. */
  MyDamage = 0;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_world_boss_damage, ({ damage = 0 }) => {
      this.MyDamage = damage;
    });
  }
}
