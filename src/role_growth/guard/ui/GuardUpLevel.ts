/*
 * Sets up the guards' page in the growth window: its title, icon, unlock condition and red dot.
 * GrowthPage works from the system given here, while showLook draws the player with the chosen
 * guard.
 */
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { TagType } from '../../../redpoint/constants/TagType';
import { GeneralShowPanel } from '../../../shared/general/GeneralShowPanel';
import { showPlayer } from '../../../shared/player/showPlayer';
import { GrowthPage } from '../../growth_window/ui/GrowthPage';
import { guard } from '../guardSystem';

/** The companion at the player's side rises stage by stage. */
export class GuardUpLevel extends GrowthPage {
  static override NAME = '守护';
  static override TITLE = '守护';
  static override ICON = 'zq_sh';
  static override OPENID = DeblockingType.TYPE_1036;
  static override TAG = TagType.RoleGuard;

  protected readonly system = guard;
  /**
   * Runs after the base constructor, so figure must already exist by then.
   */
  private readonly _player = this.figure.addChild(new GeneralShowPanel());

  protected showLook(id: number): void {
    showPlayer(this._player, { guard: id });
  }
}
