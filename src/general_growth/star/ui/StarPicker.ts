/*
 * A base window for choosing stars, which a subclass sets up by passing an `Offer` to `offer`. The
 * choice is not held here: `mark` changes it and `chosenFor` reads it, both by way of the need.
 * Saving only announces the choice by the event and closes the window; using up the stars is left
 * to whoever opened it.
 */
import type { PlainEvent } from '../../../core/events/EventArgs';
import { GG } from '../../../core/registry/GG';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { button } from '../../../engine/ui/Button';
import type { ListItemEvent } from '../../../engine/ui/events';
import { gridList } from '../../../engine/ui/List';
import { label } from '../../../engine/ui/parts';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../ui/framework/PopupView';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { chosenFor, mark, type Need } from '../materials';
import { type Choice, JXStrengthAddMaterialItem } from './JXStrengthAddMaterialItem';

const JXStrengthAddMaterialSkin = popupSkin(
  'JXStrengthAddMaterialSkin',
  { width: 680, gap: 18 },
  label('labCount'),
  scroller(
    { width: 608, height: 540 },
    gridList('list', {
      itemRenderer: JXStrengthAddMaterialItem,
      columns: 5,
      gap: 10,
      padding: 4,
      whenEmpty: '背包中没有可用的将星',
    }),
  ),
  button('btnSave', { label: '确定', width: 220 }),
);

interface Offer {
  title: string;
  /** What stands there while nothing is chosen. */
  refusal: string;
  /** Tells the window behind that the choice is made. */
  event: PlainEvent;
  /**
   * A function rather than a value, so that each tap, save and redraw works with the need as it is
   * then.
   */
  need: () => Need;
}

/** Lets the player choose stars of the bag that something will use up. */
export abstract class StarPicker extends skinned(PopupView, JXStrengthAddMaterialSkin) {
  protected offer({ title, refusal, event, need }: Offer): void {
    this.commonDialog.title = title;
    this.AddItemClick(this.list, ({ item }: ListItemEvent<Choice>) => {
      // A falsy answer from `mark` means that the tap changed nothing, and the player is told why.
      if (!mark(need(), item.star)) GG.UserTips.InfoTip('选择已满');
    });
    this.AddClick(this.btnSave, () => {
      // One star is enough to save: 1 of 3 passes. Whether the number suffices is tested by the
      // pages that use the stars up.
      if (!chosenFor(need()).length) {
        GG.UserTips.InfoTip(refusal);
        return;
      }
      GG.MessageCenter.dispatch(event);
      this.CloseSelf();
    });
    this.follow(() => this._show(need()));
  }

  private _show(need: Need): void {
    const chosen = chosenFor(need);
    // `includes` compares by identity, so the chosen stars must be the same objects as those in
    // `need.stars`.
    const choices = need.stars.map((star): Choice => ({ star, isChosen: chosen.includes(star) }));
    this.list.dataProvider = choices;
    UIHelper.SetVisible(this.labCount, need.count > 0);
    const counts = `已选中：|C:0x58bc58&T:${chosen.length}/${need.count}|`;
    this.labCount.textFlow = TextFlowMaker.generateTextFlow(counts);
  }
}
