/*
 * Shows how far a book is infused and sends the request to infuse it further. refusalOf keeps the
 * page from books that the player lacks or has not refined to the end. The book's infusion row
 * then decides what showOwnBook displays: a row with a cost means progress towards the next level,
 * a row without one means the last level, and no row means that the book cannot be infused.
 * GetCost and SendAdvance supply the base page with the price and the request for the same book.
 */
import type { RewardEntry } from '../../../core/helpers/Util';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { label } from '../../../engine/ui/parts';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { stepBox } from '../../../shared/growth/StepBox';
import { inMiddle } from '../../../ui/framework/growing';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { Color } from '../../../ui/widgets/Color';
import { panel } from '../../../ui/widgets/small/panel';
import type { NewDunShuInfo } from '../NewDunShuInfo';
import type { BookRow } from '../tables';
import { bookFigure } from './BookFigure';
import { bookAttributes, isRefused, OwnBookPage, place } from './BookPage';

const NewDunShuZhuLingSkin = pageSkin(
  'NewDunShuZhuLingSkin',
  ...inMiddle(
    200,
    630,
    bookFigure('figure', place.figure),
    label('lbTier', { look: 'heading', x: 40, y: 420, wordWrap: false }),
    label('lbRate', { right: 40, y: 422, wordWrap: false }),
    bookAttributes,
    panel(place.content, label('lbProgress', { horizontalCenter: 0, verticalCenter: 0, wordWrap: false })),
    stepBox('step', { ...place.step, text: '注灵' }),
  ),
);

const green = (text: string | number) => StringUtils.addColor(text, Color.Green);

/**
 * Returns the reason as text for the player, or undefined if nothing stands in the way. Owning the
 * book is checked first, as only an owned book has a refinement to ask about. Both the static
 * check and the method of the page use it, so they cannot disagree.
 */
function refusalOf(id: number): string | undefined {
  const book = GG.NewDunShuModel.GetNewDSInfo(id);
  if (!book) return '遁书未激活';
  return book.isRefined ? undefined : '精炼满级开启!';
}

/** How much of the bar is full, in percent; nothing of a bar without length. */
export const percentOf = (value: number, maximum: number): number =>
  maximum > 0 ? Math.floor((100 * value) / maximum) : 0;

/** Infuses a book that is refined to the end: all of its attributes rise by a rate. */
export class NewDunShuZhuLingPanel extends skinned(OwnBookPage, NewDunShuZhuLingSkin) {
  static override NAME = '注灵';
  static override TAG = TagType.NewDunShuZhuLing;

  static override CHECK_IS_CLOSE(): boolean {
    return isRefused(refusalOf);
  }

  override OnOpen(): void {
    // Set before the base class opens, so that the button is there if btns is read during opening.
    this.btns = [this.step.btnUp];
    super.OnOpen();
  }

  override refusalOf({ id }: BookRow): string | undefined {
    return refusalOf(id);
  }

  override GetCost(): readonly RewardEntry[] {
    // Without a book or a row the cost is an empty list, not undefined, so callers can go through
    // it directly.
    return this.book?.GetZhuLingCfg()?.cost ?? [];
  }

  override SendAdvance(): void {
    GG.NewDunShuModel.SendZhuLing(this.book?.id ?? 0);
  }

  protected override showOwnBook(row: BookRow, book: NewDunShuInfo): void {
    const level = book.GetZhuLingCfg();
    // The defaults cover a missing row as well as missing numbers in a row; cost stays undefined
    // on purpose, since its absence is tested below.
    const { cost, exp = 0, proexp = 0 } = level ?? {};
    // zhuLingExp counts units and exp is what one is worth. With 3 units of 10 and a proexp of 40
    // the progress is 30/40, and the circle stands at 75.
    const value = book.zhuLingExp * exp;
    this.figure.show(row, book, book.GetPower());
    // The last level has no cost and shows a full circle. Without a row, value and proexp are both
    // 0 and percentOf gives 0 instead of dividing by zero.
    this.figure.circle.SetValue(level && !cost ? 100 : percentOf(value, proexp));
    this.lbTier.text = `注灵${book.zhuLingLv}重`;
    this.lbRate.textFlow = TextFlowMaker.generateTextFlow(`注灵属性+${green(`${book.GetZhuLingRate()}%`)}`);
    this.SetGroupAttrs(this.attributes, { curAttrs: book.GetStreAndRefineAttrs() });
    // Hidden on the last level and without a row, where the text would have no goal to count
    // towards.
    this.lbProgress.visible = cost !== undefined;
    this.lbProgress.textFlow = TextFlowMaker.generateTextFlow(`注灵进度${green(`${value}/${proexp}`)}`);
    // A book that the table does not know is not complete, it just cannot be infused.
    this.step.visible = level !== undefined;
    // Just the first entry of the cost is shown; without a cost, show gets undefined.
    this.step.show(cost?.slice(0, 1));
    this.step.btnUp.redPoint.visible = book.IsZhuLing();
  }
}
