import { noteChange } from '../../core/events/reads';
import { GG } from '../../core/registry/GG';
import { materialsNeeded } from './treasureRules';

/** What the player has chosen to raise a treasure with. The page and its popups share it. */
export class QualityUpChoice {
  private _materials: readonly number[] = [];
  private _campId = 0;

  /** Place of the camp that is passed on, from 1; 0 while none is chosen. */
  get chooseCampId(): number {
    return this._campId;
  }
  set chooseCampId(campId: number) {
    this._campId = campId;
    noteChange(GG.HeroTreasureModel);
  }

  /** Handles, in the order in which they were chosen. Others may bring other camps. */
  get chooseList(): readonly number[] {
    return this._materials;
  }
  set chooseList(handles: readonly number[]) {
    this._materials = handles;
    this.chooseCampId = 0;
  }

  get isFull(): boolean {
    return this._materials.length >= materialsNeeded;
  }

  /** Chooses a treasure or gives it back; answers false when there are enough. */
  toggle(handle: number): boolean {
    if (this._materials.includes(handle)) this.chooseList = this._materials.filter((other) => other !== handle);
    else if (this.isFull) return false;
    else this.chooseList = [...this._materials, handle];
    return true;
  }

  clear(): void {
    this.chooseList = [];
  }
}
