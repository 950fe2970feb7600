/*
 * Fits the shared growth page to halos. The static fields and settings describe the page, `system`
 * supplies its data and actions, and the one piece of behaviour added here is drawing the player
 * with a given halo.
 */
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { TagType } from '../../../redpoint/constants/TagType';
import { GeneralShowPanel } from '../../../shared/general/GeneralShowPanel';
import { showPlayer } from '../../../shared/player/showPlayer';
import { GrowthPage } from '../../growth_window/ui/GrowthPage';
import { halo } from '../haloSystem';

/** The light around the player rises stage by stage. */
export class ghMainPlane extends GrowthPage {
  static override NAME = '光环';
  static override TITLE = '光环';
  static override ICON = 'zq_gh';
  static override OPENID = DeblockingType.TYPE_1035;
  static override TAG = TagType.RoleGuanghuan;

  protected readonly system = halo;
  protected override readonly stopText = '停 止';
  protected override readonly topText = '已满阶';
  protected override readonly asksFirst = true;
  protected override readonly marksAhead = true;
  protected override readonly runsOn = { skills: true };
  /**
   * Initialised after the base constructor has run, so `figure` must exist by then, and that
   * constructor must not call `showLook`.
   */
  private readonly _player = this.figure.addChild(new GeneralShowPanel());

  protected showLook(id: number): void {
    showPlayer(this._player, { halo: id });
  }
}
