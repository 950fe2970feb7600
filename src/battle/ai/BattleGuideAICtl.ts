import { FightGuideLv } from '../constants/kinds';
import type { FightCtrlInfo } from '../engine/FightCtrlInfo';
import { BattleAICtl } from './BattleAICtl';

/** For the first battle of a new player, which runs without the server: this client controls the monsters, too. */
export class BattleGuideAICtl extends BattleAICtl {
  constructor(
    ctl: FightCtrlInfo,
    private readonly _guide: { readonly GuideLv: FightGuideLv },
  ) {
    super(ctl);
  }

  override step(): void {
    const { GuideLv: stage } = this._guide;
    if (stage <= FightGuideLv.Story) return;
    super.step();
    if (stage !== FightGuideLv.Done && this.model.isFighting()) this.autoFightMonster([...this.model.monsters]);
  }
}
