/*
 * Draws the experience bar and its label from the player's model. At opening and when the actor is
 * initialised the values are set at once; later changes of experience or level run through _move,
 * which slides the bar in one or two stages. The bar's own maximum is the memory of which level it
 * last showed.
 */
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { Tween } from '../../../engine/time/tween';
import { ProgressBar } from '../../../engine/ui/ProgressBar';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { BaseView } from '../../../ui/framework/BaseView';
import { whole } from '../../../ui/framework/skinParts';

const BarSkin = skin(
  'MainExpBarSkin',
  {},
  image({ source: 'ui_jdtiao', ...whole }),
  image('thumb', { source: 'ui_jdtiao_lv', left: 2, right: 2, top: 2, bottom: 2 }),
);
class Bar extends skinned(ProgressBar, BarSkin) {}

const ExpBarSkin = skin(
  'ExpBarSkin',
  { height: 24, touchEnabled: false, touchChildren: false },
  part(Bar)('expBar', { ...whole, slides: false }),
  label('expBarLabel', { look: 'number', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
);

/** How far the player is on his way to the next level. */
export class ExpBar extends skinned(BaseView, ExpBarSkin) {
  override OnOpen(): void {
    this.observe(MessageDef.INIT_ACTOR, this._set);
    this.observe(MessageDef.EXP_CHANGE, this._move);
    this.observe(MessageDef.LEVEL_CHANGE, this._move);
    this._set();
  }

  override OnClose(): void {
    // A pending tween would otherwise still call begin after the view has closed.
    Tween.removeTweens(this.expBar);
  }

  /** What the player's level asks for; nothing at the highest one. */
  private get _needed(): number | undefined {
    return GG.Config.ExpConfig[GG.actorModel.level]?.exp;
  }

  private _set(): void {
    const needed = this._needed;
    // Without a needed amount the bar and its label stay as they were.
    if (!needed) return;
    this.expBar.maximum = needed;
    this.expBar.value = GG.actorModel.exp;
    this._write();
  }

  /** After a new level the bar fills first and then begins anew. */
  private _move(): void {
    const { expBar, _needed: needed } = this;
    if (!needed) return;
    this._write();
    Tween.removeTweens(expBar);
    // An equal maximum means the same level. Had it been 100 and the new level asks for 150, the
    // bar would run to 100, wait, begin at 0 of 150, and this branch would then slide it to the
    // present experience.
    if (expBar.maximum === needed) {
      Tween.get(expBar).to({ value: GG.actorModel.exp }, 500);
      return;
    }
    const begin = () => {
      expBar.maximum = needed;
      expBar.value = 0;
      this._move();
    };
    // A further change in the meantime removes this whole chain and starts again from where the
    // bar stands, so begin does not run twice.
    Tween.get(expBar).to({ value: expBar.maximum }, 500).wait(200).call(begin);
  }

  private _write(): void {
    this.expBarLabel.text = `${GG.actorModel.exp}/${this._needed}`;
  }
}

export const expBar = part(ExpBar);
