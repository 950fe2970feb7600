import { DataGroup } from './DataGroup';
import { Label } from './Label';

let waitForRows = (then: () => void) => then();

/** Tells lists how to wait until no rows can be on their way any more. */
export function setRowsWait(wait: typeof waitForRows): void {
  waitForRows = wait;
}

/** Says so when it has no rows. */
export class NotedGroup extends DataGroup {
  private _note: Label | undefined;
  private _isEmpty = false;

  /** What to say. Without a collection nothing is said. */
  get whenEmpty(): string {
    return this._note?.text ?? '';
  }
  set whenEmpty(text: string) {
    this._note ??= Object.assign(new Label(), { look: 'note', wordWrap: false });
    this._note.text = text;
  }

  protected override commitProperties(): void {
    super.commitProperties();
    this._setEmpty(this.dataProvider?.length === 0);
  }

  protected override onAddedToStage(): void {
    super.onAddedToStage();
    this.invalidateProperties();
  }

  /** What was empty may not be so any more when the list comes back. */
  protected override onRemovedFromStage(): void {
    super.onRemovedFromStage();
    this._setEmpty(false);
  }

  protected override measure(): void {
    super.measure();
    if (this._note?.parent) this.setMeasuredSize(this._note.preferredWidth, this._note.preferredHeight);
  }

  protected override updateLayout(width: number, height: number): void {
    super.updateLayout(width, height);
    if (!this._note) return;
    const { preferredWidth, preferredHeight } = this._note;
    this._note.place((width - preferredWidth) / 2, (height - preferredHeight) / 2);
  }

  private _setEmpty(isEmpty: boolean): void {
    if (!this._note || isEmpty === this._isEmpty) return;
    this._isEmpty = isEmpty;
    if (isEmpty) waitForRows(() => this._isEmpty && !this.numElements && this._showNote(true));
    else this._showNote(false);
  }

  private _showNote(isShown: boolean): void {
    if (isShown) this.addChild(this._note!);
    else this._note!.removeFromParent();
    this.invalidateSize();
    this.invalidateLayout();
  }
}
