import { ItemRenderer } from './ItemRenderer';
import { image, label } from './parts';
import { skin, skinned } from './skin';
import { pictures } from './theme';

/** A plain line of text on a quiet ground. */
export const TextRowSkin = skin(
  'TextRowSkin',
  { minHeight: 60, minWidth: 120 },
  image('background', { source: pictures.row, left: 0, right: 0, top: 0, bottom: 0 }),
  label('labelDisplay', { left: 20, right: 20, verticalCenter: 0 }),
).withStates({
  down: { background: { alpha: 0.8 } },
  selected: { background: { source: pictures.rowChosen } },
  disabled: { background: { alpha: 0.5 } },
});

/** The words for an entry that no renderer of its own shows: the entry itself, or its label or name. */
export function textOf(data: unknown): string {
  const named = data as { label?: unknown; name?: unknown } | null | undefined;
  const text = typeof data === 'object' ? (named?.label ?? named?.name) : data;
  return text === undefined || text === null ? '' : String(text);
}

/** The row of lists that name no other. */
export class TextRow extends skinned(ItemRenderer, TextRowSkin) {
  protected override dataChanged(): void {
    this.labelDisplay.text = textOf(this.data);
  }
}
