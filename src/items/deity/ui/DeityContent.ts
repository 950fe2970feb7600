/*
 * Draws the middle panel of the deity equipment window for one page and one slot, and tells the
 * caller what its button should say and cost. Calling show picks the growth block, the two
 * refining lines or the suit list, hides the others and hands over to the matching private method.
 * Each of these fills its block and returns a NextStep. The tick boxes set `refinings`, which goes
 * into the cost of the refining page.
 */
import { ItemConfig } from '../../../config/ItemConfig';
import type { Cost } from '../../../core/checks/Checker';
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { Touch } from '../../../engine/input/touch';
import { checkBox } from '../../../engine/ui/CheckBox';
import { Component } from '../../../engine/ui/Component';
import { column, row } from '../../../engine/ui/Group';
import { list } from '../../../engine/ui/List';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { showSteps } from '../../../shared/items/attributeSteps';
import { panel } from '../../../ui/widgets/small/panel';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { DeityEquipConst } from '../DeityEquipConst';
import { awakeView, type GrowthView, infuseView, refinedAt, soulView } from '../growthViews';
import { NewDeityEquipType as Page } from '../NewDeityEquipType';
import { newDeityEquipQuenItem } from './NewDeityEquipQuenItem';
import { NewDeityEquipSuitItem } from './NewDeityEquipSuitItem';

/**
 * The blocks `growth`, `quench` and `suits` lie over the same area, so show has to leave just one
 * of them visible.
 */
const DeityContentSkin = skin(
  'DeityContentSkin',
  { width: 696, height: 264 },
  panel({ width: 696, height: 264 }, label('lbTitle', { look: 'heading', x: 28, y: 18 })),
  column(
    'growth',
    { horizontalCenter: 0, y: 62, gap: 12, align: 'center' },
    column('attributes', { gap: 4 }),
    progressBar('bar', { width: 480, height: 28 }),
    label('lbNote', { width: 620, textAlign: 'center' }),
  ),
  column(
    'quench',
    { horizontalCenter: 0, y: 26, gap: 14, align: 'center' },
    newDeityEquipQuenItem('quench1'),
    newDeityEquipQuenItem('quench2'),
    row({ gap: 40 }, checkBox('boxOnce', { label: '淬炼一次' }), checkBox('boxTen', { label: '淬炼十次' })),
  ),
  list('suits', { itemRenderer: NewDeityEquipSuitItem, gap: 6, x: 36, y: 26, width: 630 }),
);

/** What the button beneath does, and for how much; without a cost there is nothing more to do. */
export interface NextStep {
  action: string;
  /**
   * Score of what the slot gives now on this page, without the next step; the suit page leaves it
   * at 0.
   */
  power: number;
  cost: Cost | null | undefined;
}

/**
 * Pages without an entry have no GrowthView: refining and suits are drawn by methods of their own.
 */
const views: Partial<Record<Page, (pos: number) => GrowthView>> = {
  [Page.Awake]: awakeView,
  [Page.NoteSpirit]: infuseView,
  [Page.SoldiersSoul]: soulView,
};

/** What the chosen slot gives, and what the next step of one way of growing adds. */
export class DeityContent extends skinned(Component, DeityContentSkin) {
  /** Refinings that one press asks for. */
  refinings = 1;

  constructor() {
    super();
    this.boxOnce.addEventListener(Touch.TAP, () => this._refineTimes(1));
    this.boxTen.addEventListener(Touch.TAP, () => this._refineTimes(10));
    // Ticks the first box at the start, so the boxes agree with `refinings` before anyone taps.
    this._refineTimes(1);
  }

  /**
   * The returned cost belongs to this moment. After a change of the slot, the bag or the tick
   * boxes, show has to be called again to get the new one.
   */
  show(page: Page, pos: number): NextStep {
    const view = views[page]?.(pos);
    UIHelper.SetVisible(this.growth, view !== undefined);
    this.quench.visible = page === Page.Quenching;
    this.suits.visible = page === Page.Suit;
    // Cleared on the refining and suit pages, or the title of the page before would stay.
    this.lbTitle.text = view?.title ?? '';
    if (view) return this._showGrowth(view);
    return page === Page.Suit ? this._showSuits(pos) : this._showRefined(pos);
  }

  private _showGrowth({ action, now, next, cost, note, progress }: GrowthView): NextStep {
    showSteps(this.attributes, now, next);
    // infuseView leaves the progress out when there is no further cost, so the bar goes away at
    // the top stage.
    UIHelper.SetVisible(this.bar, progress !== undefined);
    if (progress) Object.assign(this.bar, progress);
    UIHelper.SetVisible(this.lbNote, Boolean(note));
    // An absent note is written as an empty text, so that the old one does not linger in the
    // hidden label.
    this.lbNote.textFlow = TextFlowMaker.generateTextFlow(note ?? '');
    return { action, power: ItemConfig.CalcAttrScoreValue(now), cost };
  }

  private _showRefined(pos: number): NextStep {
    const refined = refinedAt(pos);
    [this.quench1, this.quench2].forEach((line, index) => {
      // refinedAt gives at most two attributes, and none for an empty slot, in which case both
      // lines are hidden.
      line.visible = index in refined;
      if (refined[index]) line.show(refined[index]);
    });
    const { pcost } = GG.Config.DeityBaseConfig;
    const isFull = GG.DeityEquipModel.CheckIsRefineMax(pos);
    // The cost is spread into a new object because pcost belongs to the config table: multiplying
    // it in place would raise the price at each call. A pcost count of 3 with ten refinings asks
    // for 30.
    return {
      action: '淬炼',
      power: ItemConfig.CalcAttrScoreValue(GG.DeityEquipModel.GetRefineAddAttr(pos)),
      cost: isFull ? null : { ...pcost, count: pcost.count * this.refinings },
    };
  }

  private _showSuits(pos: number): NextStep {
    // The list is the same for each slot; only the cost below depends on the chosen one.
    this.suits.dataProvider = DeityEquipConst.GetSuitAttrList();
    const { suitLevel = 0 } = GG.DeityEquipModel.GetDeityEquipData(pos) ?? {};
    return { action: '进阶', power: 0, cost: DeityEquipConst.GetSuitCost(suitLevel)?.[0] };
  }

  /**
   * Sets both boxes at once, so they act as a choice of one. The count has to be 1 or 10, since
   * another number would leave neither ticked.
   */
  private _refineTimes(count: number): void {
    this.refinings = count;
    this.boxOnce.selected = count === 1;
    this.boxTen.selected = count === 10;
  }
}

export const deityContent = part(DeityContent);
