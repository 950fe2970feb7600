import { rowsOf } from '../../../config/tables';
import { GG } from '../../../core/registry/GG';

/** How full the bar beneath the boxes is, which divide it into equal parts. */
export function signProgress(signed: number, maximum: number, boxes: number): number {
  const marks = rowsOf(GG.Config.SignComboConfig).map(({ times }) => times);
  const next = marks.find((times) => times > signed);
  if (next === undefined) return maximum;
  const passed = marks.filter((times) => times <= signed);
  const last = passed.at(-1) ?? 0;
  const part = maximum / boxes;
  return passed.length * part + Math.floor(((signed - last) / (next - last)) * part);
}
