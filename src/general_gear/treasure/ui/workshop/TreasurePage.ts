import { BaseView } from '../../../../ui/framework/BaseView';
import type { HeroTreasureInfo } from '../../HeroTreasureInfo';
import type { TreasureStrip } from './TreasureStrip';

/** A page of the workshop: it works with one of several treasures. */
export abstract class TreasurePage extends BaseView {
  declare readonly strip: TreasureStrip;
  /** The handle of the treasure that is chosen: at first, or when it is gone, the first one. */
  chooseHandle = 0;

  override OnOpen(): void {
    this.strip.onChoose = ({ handle }) => this.take(handle);
    this.choose(this.chooseHandle);
  }

  override OnClose(): void {
    this.chooseHandle = 0;
  }

  /** Also brings it into sight. */
  choose(handle: number): void {
    this.take(handle);
    this.strip.reveal();
  }

  protected get chosen(): HeroTreasureInfo | undefined {
    return this.strip.chosen;
  }

  protected take(handle: number): void {
    this.chooseHandle = handle;
    this.follow(this._show);
  }

  protected abstract treasures(): HeroTreasureInfo[];
  protected abstract showTreasure(): void;

  private _show(): void {
    this.strip.show(this.treasures(), this.chooseHandle);
    this.showTreasure();
    // It stays when others come before it.
    this.chooseHandle = this.chosen?.handle ?? this.chooseHandle;
  }
}
