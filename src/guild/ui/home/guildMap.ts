import { GG } from '../../../core/registry/GG';
import { ActivityMapCode } from '../../../scene/constants/ActivityMapCode';

/** Leads to the guild's map. Nobody may be in a battle. */
export function enterGuildMap(): void {
  GG.ActivityCityModel.enterGang(ActivityMapCode.Gang);
  GG.ViewManager.close('GangMainWin');
}
