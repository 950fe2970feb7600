/*
 * Ties the shared skill panel to the halo system.
 */
import { GrowthSkillPanel } from '../../growth_window/ui/GrowthSkillPanel';
import { halo } from '../haloSystem';

export class ghSkillPanel extends GrowthSkillPanel {
  protected readonly system = halo;
}
