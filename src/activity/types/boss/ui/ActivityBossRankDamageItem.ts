import { CommonUtils } from '../../../../core/helpers/CommonUtils';
import { ArenaRanktemPanle } from '../../../../shared/ranks/ArenaRanktemPanle';

/** Somebody who has fought the boss, with his damage. */
export class ActivityBossRankDamageItem extends ArenaRanktemPanle {
  protected override setPower(): void {
    this.lbPower.text = `伤害： ${CommonUtils.overLength(this.data.count ?? 0)}`;
  }
}
