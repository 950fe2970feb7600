import { ArrayCollection } from '../../../engine/ui/ArrayCollection';

/** Everything that a cell shows and that may change while its entry stays the same. */
export type Marks<Cell> = (cell: Cell) => readonly unknown[];

/** What a list shows. Of a new list only the cells that differ are drawn again. */
export class ChangedCells<Cell> extends ArrayCollection<Cell> {
  private _marks: (readonly unknown[])[] = [];

  constructor(private readonly _marksOf: Marks<Cell>) {
    super();
  }

  show(cells: readonly Cell[]): void {
    const before = this._marks;
    this._marks = cells.map(this._marksOf);
    if (!this.length) {
      this.source = [...cells];
      return;
    }
    while (this.length > cells.length) this.removeItemAt(this.length - 1);
    cells.forEach((cell, index) => {
      if (index >= this.length) this.addItem(cell);
      else if (this._marks[index]!.some((mark, at) => mark !== before[index]![at])) this.replaceItemAt(cell, index);
    });
  }
}
