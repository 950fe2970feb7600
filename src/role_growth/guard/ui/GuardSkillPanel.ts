/*
 * Binds the shared skill window to the guards' growth system.
 */
import { GrowthSkillPanel } from '../../growth_window/ui/GrowthSkillPanel';
import { guard } from '../guardSystem';

export class GuardSkillPanel extends GrowthSkillPanel {
  protected readonly system = guard;
}
