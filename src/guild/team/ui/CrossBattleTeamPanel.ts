import { GG } from '../../../core/registry/GG';
import type { TeamBaseModel } from '../../../pvp/team/TeamBaseModel';
import { GangMineMyTeamPanel } from './GangMineMyTeamPanel';

/** The player's team for battles across servers. It has no conditions and recruits nobody. */
export class CrossBattleTeamPanel extends GangMineMyTeamPanel {
  protected override get model(): TeamBaseModel {
    return GG.CrossBattleTeamModel;
  }

  protected override setPower(): void {}
  protected override recruit(): void {}
}
