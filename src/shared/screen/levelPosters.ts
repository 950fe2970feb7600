import type { Table } from '../../config/tables';
import { whenFree } from '../../core/display/whenFree';
import { LocationProperty } from '../../core/host/LocationProperty';
import { GG } from '../../core/registry/GG';
import { filterPlat } from '../trade/payList';

declare module '../../config/tables' {
  interface ConfigTables {
    /** What the player is shown at a level: where it leads, for which platforms, and whether it costs money. */
    GuideInterfaceConfig: Table<{ level: number; jump: number; qudao?: readonly number[]; charge?: number }>;
  }
}

/** Keys of the posters that wait for the main screen. */
export const waitingPosters: string[] = [];

/** Notes what the levels between these two have to show. */
export function queueLevelPosters(before: number, level: number): void {
  for (const [key, row] of Object.entries(GG.Config.GuideInterfaceConfig ?? {})) {
    if (!row || before >= row.level || level < row.level || !filterPlat(row.qudao)) continue;
    if (row.charge !== 1 || !LocationProperty.UnRecharge()) waitingPosters.push(key);
  }
}

/**
 * Leads to the poster that has waited longest; the others wait for the main screen's next turn. A new pack for
 * generals is shown, too.
 */
export function showWaitingPoster(): void {
  const row = GG.Config.GuideInterfaceConfig?.[waitingPosters.shift() ?? ''];
  if (row) whenFree(() => GG.ViewManager.Guide(row.jump));
  showNewPetBag();
}

function showNewPetBag(): void {
  const quality = GG.PetBagModel.showPetBagPanel;
  if (!quality) return;
  GG.PetBagModel.showPetBagPanel = undefined;
  whenFree(() => GG.PetBagModel.isAct() && GG.PetBagModel.showPetBag(quality));
}
