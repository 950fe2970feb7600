/*
 * Keeps a set of icon buttons in two groups: icons, which is seen, and rest, which holds those
 * folded away or hidden. _place decides from visibility, limit and fold state which group a button
 * belongs to. It runs on opening, on a tap on the fold and when the icon rules change. The common
 * dot is also checked every second, since red points change without such a message.
 */
import { MessageDef } from '../../../core/events/MessageDef';
import { column, grid, group } from '../../../engine/ui/Group';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { GridLayout } from '../../../engine/ui/tiles';
import { BaseView } from '../../../ui/framework/BaseView';
import { away } from '../../../ui/framework/skinParts';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import { foldedDot, foldMark } from '../../city/ui/sideButtons';
import type { MainFuncButton } from '../../icons/MainFuncButton';

const SideIconsSkin = skin(
  'SideIconsSkin',
  {},
  column(
    { gap: 4, align: 'center' },
    grid('icons', {}),
    group(
      'fold',
      { width: 64, height: 64, touchEnabled: true, touchThrough: false, touchChildren: false },
      foldMark('mark'),
      foldedDot('dot'),
    ),
  ),
  // On the stage, where their dots go on following their rules.
  group('rest', away),
);

/** Icons at an edge of the field, one below the other. Where there are many the rest is folded, off the fight. */
export class SideIcons extends skinned(BaseView, SideIconsSkin) {
  /** So many are always seen. */
  most = 3;
  private _buttons: readonly MainFuncButton[] = [];
  private _isFolded = true;

  /**
   * Only stores the buttons. They are placed when the view opens or at the next _place.
   */
  take(buttons: readonly MainFuncButton[]): void {
    this._buttons = buttons;
  }

  override OnOpen(): void {
    this.AddClick(this.fold, this._switch);
    this.observe(MessageDef.RULE_ICON_CHANGED, this._place);
    this.AddLoopTimer(1000, this._showDot);
    this._place();
  }

  private _switch(): void {
    this._isFolded = !this._isFolded;
    this._place();
  }

  private _place(): void {
    const wanted = this._buttons.filter(({ visible }) => visible);
    // Hidden buttons are dropped first, so they use up none of the places and the next wanted one
    // moves up.
    const shown = this._isFolded ? wanted.slice(0, this.most) : wanted;
    UIHelper.SetVisible(this.fold, wanted.length > this.most);
    this.mark.rotation = this._isFolded ? 45 : 0;
    const { icons, rest } = this;
    // Buttons are moved only if the set or its order differs from what stands there, so a message
    // that changes nothing leaves the groups alone.
    if (shown.length !== icons.numChildren || shown.some((button, at) => button !== icons.children[at])) {
      // Every button is added again, in the order of the list. As addChild puts a child last, the
      // icons keep that order.
      for (const button of this._buttons) (shown.includes(button) ? icons : rest).addChild(button);
      icons.layout = new GridLayout({
        columns: Math.max(1, Math.ceil(shown.length / this.most)),
        horizontalGap: 4,
        verticalGap: 4,
      });
    }
    this._showDot();
  }

  /** What is folded has one dot. */
  private _showDot(): void {
    // An open icon shows its own red point, so only those in rest count. A button may have no red
    // point at all.
    const isRed = ({ visible, parent, redPoint }: MainFuncButton) =>
      visible && parent === this.rest && redPoint?.visible === true;
    this.dot.visible = this._buttons.some(isRed);
  }
}

export const sideIcons = part(SideIcons);
