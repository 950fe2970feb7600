/*
 * Ties the shared skill window to mounts through `ride`.
 */
import { GrowthSkillPanel } from '../../growth_window/ui/GrowthSkillPanel';
import { ride } from '../rideSystem';

export class RideSkillPanel extends GrowthSkillPanel {
  protected readonly system = ride;
}
