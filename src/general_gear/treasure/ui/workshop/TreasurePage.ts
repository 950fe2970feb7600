import { BaseView } from '../../../../ui/framework/BaseView';
import type { HeroTreasureInfo } from '../../HeroTreasureInfo';
import type { TreasureStrip } from './TreasureStrip';

/** A page of the workshop: it works with one of several treasures. */
export abstract class TreasurePage extends BaseView {
  declare readonly strip: TreasureStrip;
  /** The treasure with which the page begins. */
  chooseHandle = 0;

  override OnOpen(): void {
    this.strip.onChoose = () => this.treasureChosen();
    this.showList();
  }

  override OnClose(): void {
    this.chooseHandle = 0;
  }

  choose(handle: number): void {
    this.chooseHandle = handle;
    this.showList();
  }

  protected get chosen(): HeroTreasureInfo | undefined {
    return this.strip.chosen;
  }

  protected showList(): void {
    this.strip.show(this.treasures(), this.chooseHandle);
    this.treasureChosen();
  }

  protected treasureChosen(): void {
    this.showTreasure();
  }

  protected abstract treasures(): HeroTreasureInfo[];
  protected abstract showTreasure(): void;
}
