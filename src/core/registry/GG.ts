import type { ConfigStore } from '../../config/ConfigDef';
import type { ItemConfig } from '../../config/records';
import { reportError } from '../../engine/base/report';
import type { FightModel } from '../../fight/model/FightModel';
import { noteChange, noteRead } from '../events/reads';
import { MONEYCONST_TO_ITEMCOFIG } from '../money/MoneyConst';
import type { BaseSystem } from './BaseSystem';
import type { Connection } from './connection';

/** What lies above this folder and is handed in at start-up. */
export interface GameParts {
  /** Fills the members below. */
  createModules(): void;
  createFightModel(): FightModel;
  readonly config: ConfigStore;
}

/**
 * The classes of the registry's members, by the members' names. Each folder lists its own in its file `models.ts`,
 * from which `src/app/modules.ts` constructs them, too:
 *
 *     export { MailModel } from './mail/MailModel';
 *
 *     declare module '../core/registry/GG' {
 *       interface ModelClasses extends Readonly<typeof import('./models')> {}
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: the folders fill it
export interface ModelClasses {}

export type Models = { -readonly [Name in keyof ModelClasses]: InstanceType<ModelClasses[Name]> };

class Registry {
  static GameSocket: Connection;
  /** Absent until the first map is set up. */
  static FightModel: FightModel | undefined;
  /** Every model, in the order of construction. */
  static readonly AllModule: BaseSystem[] = [];

  private static _parts: GameParts;

  static initModule(parts: GameParts): void {
    GG._parts = parts;
    parts.createModules();
    followModels();
  }

  /** The tables. */
  static get Config(): ConfigStore {
    return GG._parts.config;
  }

  /** The item's row; for a currency that of the item which stands for it. */
  static GetItem(id: number): ItemConfig | undefined {
    return GG.Config.ItemConfig.Get(MONEYCONST_TO_ITEMCOFIG.get(id) ?? id);
  }

  static initFightModel(): void {
    GG.FightModel = GG._parts.createFightModel();
  }

  static getFightModel(): FightModel | undefined {
    return GG.FightModel;
  }

  /** The tables can be read. */
  static InitConfig(): void {
    GG._tellAll('InitConfig');
  }

  /** The open day of the server changed. */
  static OnDayTimer(): void {
    GG._tellAll('OnDayTimer');
  }

  /** The connection closed. */
  static OnSocketClose(): void {
    GG._tellAll('OnSocketClose');
  }

  /** A role enters the game. */
  static beginAnew(): void {
    GG._tellAll('beginAnew');
  }

  /** Reaches models that are constructed meanwhile too. One that fails does not keep the others from it. */
  private static _tellAll(signal: 'InitConfig' | 'OnDayTimer' | 'OnSocketClose' | 'beginAnew'): void {
    for (let i = 0; i < GG.AllModule.length; i++) {
      try {
        GG.AllModule[i][signal]();
        noteChange(GG.AllModule[i]);
      } catch (error) {
        reportError(error, signal);
      }
    }
  }
}

/** The one place from which the client's managers and models are reached. It knows them by type only. */
export const GG: typeof Registry & Models = Registry as typeof Registry & Models;

/** From now on, whoever asks a model is noted, so that he hears of its changes. */
export function followModel(name: string, model: unknown): void {
  let held = model;
  const get = () => {
    if (held && typeof held === 'object') noteRead(held);
    return held;
  };
  const set = (next: unknown) => {
    held = next;
  };
  Object.defineProperty(GG, name, { get, set, enumerable: true, configurable: true });
}

/** All but the tables: everything reads them, and they never change. */
function followModels(): void {
  for (const name of Object.keys(GG).filter((key) => key !== '_parts')) {
    const { value } = Object.getOwnPropertyDescriptor(GG, name)!;
    if (value && typeof value === 'object') followModel(name, value);
  }
}
