import { DateUtils } from '../../../../core/time/DateUtils';
import { GameServer } from '../../../../core/time/GameServer';
import type { Label } from '../../../../engine/ui/Label';
import { type List, list } from '../../../../engine/ui/List';
import { label } from '../../../../engine/ui/parts';
import { scroller } from '../../../../engine/ui/Scroller';
import { PackPopup } from './PackPopup';

export const packWidth = 592;

/** The parts of the pack. */
export const partList = (itemRenderer: new () => object, height: number) =>
  scroller({ width: packWidth, height }, list('list', { itemRenderer: itemRenderer as never, gap: 8 }));
export const timeLeft = label('txtTime', { look: 'note', wordWrap: false });

/** Base of the two windows with packs for generals: their parts in a list, and the time that is left. */
export abstract class GeneralPackPopup<Pack extends object> extends PackPopup<Pack> {
  declare readonly list: List;
  declare readonly txtTime: Label;

  protected abstract partsOf(pack: Pack): readonly object[];
  /** Server seconds; nothing before the server has told of the pack. */
  protected abstract endOf(pack: Pack): number | undefined;

  override OnOpen(id?: number): void {
    super.OnOpen(id);
    this.AddTimer(1000, 0, this._countDown);
  }

  protected showPack(pack: Pack): void {
    this.list.dataProvider = this.partsOf(pack);
    this._countDown();
  }

  /** A pack whose time is over closes the window. */
  private _countDown(): void {
    const end = this.pack && this.endOf(this.pack);
    if (end === undefined) return;
    const left = Math.max(0, end - GameServer.serverTime);
    this.txtTime.text = `${DateUtils.format_9(left * 1000)}后结束`;
    if (!left) this.CloseSelf();
  }
}
