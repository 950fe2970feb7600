/*
 * Shows a skill as its parent class does, then hides imgName and labName again after every change
 * of data.
 */
import { part } from '../../../engine/ui/skin';
import { HeroBwSkillIconItem } from './HeroBwSkillIconItem';

/** The same without its name. */
export class HeroBwSkillIconNotNameItem extends HeroBwSkillIconItem {
  protected override dataChanged(): void {
    super.dataChanged();
    this.imgName.visible = this.labName.visible = false;
  }
}

export const heroBwSkillIconNotNameItem = part(HeroBwSkillIconNotNameItem);
