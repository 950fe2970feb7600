/*
 * Shows the mount page of the growth window. The shared page does the work with `ride`, and this
 * class adds the figure of the mount and the targets for the guide.
 */
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { GG } from '../../../core/registry/GG';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { TagType } from '../../../redpoint/constants/TagType';
import { RideShowPanel } from '../../../shared/growth/RideShowPanel';
import { GrowthPage } from '../../growth_window/ui/GrowthPage';
import { ride } from '../rideSystem';

/** The player's mount rises stage by stage. */
export class RideUpLevel extends GrowthPage {
  static override NAME = '坐骑';
  static override TITLE = '坐骑';
  static override ICON = 'zq_zq';
  static override OPENID = DeblockingType.TYPE_9;
  static override TAG = TagType.Ride;

  protected readonly system = ride;
  /**
   * Field initializers run after the base constructor, so `figure` must exist by then.
   */
  private readonly _mount = this.figure.addChild(new RideShowPanel());

  override GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.equip0, 2: this.btnAuto };
  }

  /**
   * The number given is not yet an avatar; the model translates it first.
   */
  protected showLook(mount: number): void {
    this._mount.SetUpdateAvatarId(GG.RideModel.GetRideSkinId(mount));
  }
}
