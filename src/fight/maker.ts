import type { FightMaker } from '../scene/fight';
import { FightCtrlInfo } from './engine/FightCtrlInfo';
import { SCEntityDamage } from './engine/SCEntityDamage';
import { MonsterDataManager } from './model/MonsterDataManager';
import { ThingInfo } from './things/ThingInfo';

/** What the maps get to see of the battle. */
export const maker: FightMaker = {
  createContext: (view, model, ports) => new FightCtrlInfo(view, model, ports),
  ThingInfo,
  SCEntityDamage,
  get monsters() {
    return MonsterDataManager.ins();
  },
};
