/*
 * Writes the number of hits in a row and the bonus it brings into two labels, and makes the number
 * swell when it grows. The count is read from the fight model at each write, so no copy is kept
 * here.
 */
import { GG } from '../../../core/registry/GG';
import { Tween } from '../../../engine/time/tween';
import type { FubenTopParts } from './FubenTopSkin';

/** How often the player struck in a row, and what that gives him. */
export class ChopCounter {
  constructor(private readonly _parts: Pick<FubenTopParts, 'bmlabChopNum' | 'bmlabChopHurt'>) {}

  show(): void {
    this.stop();
    this._write('伤害');
  }

  grow(): void {
    const { bmlabChopNum: count } = this._parts;
    this.stop();
    // A hidden group still holds old text, so it is written before it appears. In a visible one
    // the new number waits for the peak of the swelling.
    if (!count.parent!.visible) this._write('伤害 免伤');
    this._showGroup();
    Tween.get(count)
      .to({ scaleX: 1.4, scaleY: 1.4 }, 150)
      .call(() => this._write('伤害 免伤'))
      .to({ scaleX: 1, scaleY: 1 }, 100);
  }

  stop(): void {
    const { bmlabChopNum: count } = this._parts;
    Tween.removeTweens(count);
    count.scaleX = count.scaleY = 1;
  }

  private _write(bonus: string): void {
    const chops = this._showGroup();
    this._parts.bmlabChopNum.text = `X${chops}`;
    // Two percent for each chop: 7 chops give X7 and +14%.
    this._parts.bmlabChopHurt.text = `${bonus}+${2 * chops}%`;
  }

  private _showGroup(): number {
    const chops = GG.getFightModel()?.curChopNum ?? 0;
    this._parts.bmlabChopNum.parent!.visible = chops > 0;
    return chops;
  }
}
