/*
 * Binds the shared skill window to the god soldier's growth record.
 */
import { GrowthSkillPanel } from '../../growth_window/ui/GrowthSkillPanel';
import { godSoldier } from '../godSoldierSystem';

export class SpiritUpSkillPanel extends GrowthSkillPanel {
  protected readonly system = godSoldier;
}
