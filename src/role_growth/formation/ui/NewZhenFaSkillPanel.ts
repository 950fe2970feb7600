/*
 * Gives the shared skill window the formation as its system.
 */
import { GrowthSkillPanel } from '../../growth_window/ui/GrowthSkillPanel';
import { formation } from '../formationSystem';

export class NewZhenFaSkillPanel extends GrowthSkillPanel {
  protected readonly system = formation;
}
