/*
 * Shows a book's skill at its present star beside the same at the next star, with a bar for the
 * progress between them, and sends the request to refine. showOwnBook fills the page from the book
 * and its refinement row, while GetCost and SendAdvance give the base page the price and the
 * request. Once the book is refined to the end, the parts that concern the next star disappear and
 * the present skill remains.
 */
import type { RewardEntry } from '../../../core/helpers/Util';
import { GG } from '../../../core/registry/GG';
import { column, row } from '../../../engine/ui/Group';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { image } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { stepBox } from '../../../shared/growth/StepBox';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { NewDunShuInfo } from '../NewDunShuInfo';
import type { BookRow } from '../tables';
import { bookFigure } from './BookFigure';
import { bookAttributes, OwnBookPage, place } from './BookPage';
import { bookSkill } from './BookSkill';

const NewDunShuRefineSkin = pageSkin(
  'NewDunShuRefineSkin',
  ...inMiddle(
    200,
    630,
    bookFigure('figure', place.figure),
    panel(
      place.content,
      column(
        { gap: 6, align: 'center', horizontalCenter: 0, verticalCenter: 0 },
        row(
          { gap: 20, align: 'center' },
          bookSkill('current', {}),
          image('imgArrow', { source: 'ui_tyzy_jiantou', width: 52, height: 40 }),
          bookSkill('next', {}),
        ),
        progressBar('bar', { width: 420, height: 24 }),
      ),
    ),
    bookAttributes,
    stepBox('step', { ...place.step, text: '精炼' }),
  ),
);

/** Refines a book: every level is a star, with which its skill grows. */
export class NewDunShunRefinePanel extends skinned(OwnBookPage, NewDunShuRefineSkin) {
  static override NAME = '精炼';
  static override TAG = TagType.NewDunShuRefine;

  override OnOpen(): void {
    // Must precede the base class's opening, which may already read btns.
    this.btns = [this.step.btnUp];
    super.OnOpen();
  }

  override GetCost(): readonly RewardEntry[] {
    // Falls back to an empty list if there is no book, no row or no cost in it.
    return this.book?.GetRefineCfg()?.cost ?? [];
  }

  override SendAdvance(): void {
    GG.NewDunShuModel.SendRefine(this.book?.id ?? 0);
  }

  protected override showOwnBook(row: BookRow, book: NewDunShuInfo): void {
    const { id, refineLv: star, isRefined } = book;
    // Without a row the bar gets 0 of 0 and the step no price.
    const { cost, exp = 0, proexp = 0 } = book.GetRefineCfg() ?? {};
    this.figure.show(row, book, book.GetPower());
    this.SetGroupAttrs(this.attributes, { curAttrs: book.GetStreAndRefineAttrs() });
    this.current.show(id, book.GetSkillId(), star);
    // A finished book has no next star, so the renderer keeps its former content; that does no
    // harm because the line below hides it.
    if (!isRefined) this.next.show(id, book.GetSkillId(true), star + 1);
    // Arrow, next skill and bar are set both ways, since the player can go from a finished book to
    // an unfinished one on the same page.
    for (const part of [this.imgArrow, this.next, this.bar]) UIHelper.SetVisible(part, !isRefined);
    this.bar.maximum = proexp;
    // refineExp counts units that are worth exp apiece: 2 units of 50 make 100, half of a bar
    // whose proexp is 200.
    this.bar.value = book.refineExp * exp;
    this.step.show(cost?.slice(0, 1));
    this.step.btnUp.redPoint.visible = book.IsRefine();
  }
}
