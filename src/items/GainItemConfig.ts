import { GG } from '../core/registry/GG';
import type { GainWay } from './tables';

const waysTo = (id: number): readonly GainWay[] => GG.Config.GainItemConfig?.[id]?.gainWay ?? [];

/** Where an item or a currency can be had. */
export class GainItemConfig {
  /** The name of the first way. */
  static GetGainName(id: number): string {
    return waysTo(id)[0]?.[0] ?? '';
  }

  /** Goes one of the ways, if there is such a one. */
  static Guide(id: number, index = 0): boolean {
    const goTo = waysTo(id)[index]?.[1][0];
    if (goTo === undefined) return false;
    GG.ViewManager.Guide(goTo);
    return true;
  }
}
