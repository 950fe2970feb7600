import { rowsOf } from '../config/tables';
import { GG } from '../core/registry/GG';

/** Rows of cells that the player has bought, and those that he still can. */
export function countRows(): { bought: number; left: number } {
  const { baseSize, rowSize } = GG.Config.BagBaseConfig;
  const bought = (GG.UserBag.bagNum - baseSize) / rowSize;
  return { bought, left: rowsOf(GG.Config.BagExpandConfig).length - bought };
}

/** In ingots. */
export function priceOfRows(count: number): number {
  const { bought } = countRows();
  let price = 0;
  for (let row = bought + 1; row <= bought + count; row++) price += GG.Config.BagExpandConfig[row]?.cost ?? 0;
  return price;
}
