import type { Cost } from '../../core/checks/Checker';
import { addItems } from '../../ui/widgets/item/itemSums';

/** One entry for each currency and item of all lists, by rising id. */
export function mergeCosts(...lists: readonly (readonly Cost[] | undefined)[]): Cost[] {
  return addItems(
    [],
    lists.flatMap((list) => list ?? []),
  ).sort((one, other) => one.id - other.id);
}
