import { materialsNeeded } from './treasureRules';

/** What the player has chosen to raise a treasure with. The page and its popups share it. */
export class QualityUpChoice {
  /** Place of the camp that is passed on, from 1; 0 while none is chosen. */
  chooseCampId = 0;
  private _materials: readonly number[] = [];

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
