import { GG } from '../../core/registry/GG';
import type { GeneralShowPanel } from '../general/GeneralShowPanel';

interface Look {
  fashion?: number;
  weapon?: number;
  ride?: number;
  halo?: number;
  guard?: number;
  /** What he does; otherwise his mount stands still. */
  action?: string;
}

/** Shows the player as he stands now, but for what the look names. Halo and guard show only when they are named. */
export function showPlayer(panel: GeneralShowPanel, look: Look = {}): void {
  const { fashion = GG.roleSkinModel.currentSkinId, weapon = GG.RoleGodSoldierModel.GetRoleGSWeapon() } = look;
  const { ride = GG.RideModel.ridingId, halo, guard, action } = look;
  panel.SetUpdateAvatarId2(GG.actorModel.sex, fashion, weapon, 0, ride, -1, halo, guard, action);
}
