/*
 * Draws a book on offer in the trial list, marks the one in use, and opens the description of its
 * skill on a tap.
 */
import { GG } from '../../../../core/registry/GG';
import { BookRow } from '../../../../role_growth/dunshu/ui/BookRow';
import type { LentBook } from '../../tables';

/** A book that can be tried out. */
export class BookTowerActRender extends BookRow {
  protected override addEvents(): void {
    this.AddClick(this.btnSkill, () => {
      // Read at the time of the tap, so the skill matches the row's present data.
      const { dsSkill }: LentBook = this.data;
      if (dsSkill) GG.ViewManager.open('GeneralSoulSkillTipsPanel', '遁书技能', dsSkill);
    });
  }

  protected override dataChanged(): void {
    const { id, star, dsSkill }: LentBook = this.data;
    this.showBook(id, star, dsSkill);
    this.imgWorn.visible = GG.bookTowerModel.actDSId === id;
  }
}
