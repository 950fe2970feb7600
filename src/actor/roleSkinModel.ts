import { rowsOf } from '../config/tables';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';

/** Skins of the player's figure. */
export class roleSkinModel extends BaseSystem {
  /** The fashion that the player wears; 0 for none. */
  currentSkinId = 0;

  /** The avatar of a player. Only a `ride` shows the fashion. */
  getRoleSkinName(sex = GG.actorModel.sex, fashion = 0, ride = 0): number | undefined {
    const { FashionSkinConfig, playerBiographyConfig } = GG.Config;
    if (fashion && ride) return rowsOf(FashionSkinConfig[fashion]).find((row) => row.sex === sex)?.pid;
    const row = playerBiographyConfig[sex];
    return ride ? row?.actionid : row?.stanceactionid;
  }
}
