import type { FightPorts, FightView } from '../fight/contracts';
import type { FightCtrlInfo } from '../fight/engine/FightCtrlInfo';
import type { SCEntityDamage } from '../fight/engine/SCEntityDamage';
import type { MonsterDataManager } from '../fight/model/MonsterDataManager';
import type { ThingInfo } from '../fight/things/ThingInfo';
import type { MapModelBase } from './models/MapModelBase';

/** Lets fighters of a map fight by themselves. */
export interface FightAI {
  start(): void;
  stop(): void;
  autoFight(isOn: boolean): void;
}

/** What maps and their models use of the battle, which lies above them. */
export interface FightMaker {
  /** Once for each map view. */
  createContext(view: FightView, model: MapModelBase, ports: FightPorts): FightCtrlInfo;
  /** Makes the records of things. */
  readonly ThingInfo: typeof ThingInfo;
  readonly SCEntityDamage: typeof SCEntityDamage;
  readonly monsters: MonsterDataManager;
  /** For the idle field and the battle map; nothing as long as there is none. */
  createAI?(ctl: FightCtrlInfo): FightAI;
}

let current: FightMaker | undefined;

/** The start of the client and tests hand it in. */
export function setFightContextMaker(maker: FightMaker | undefined): void {
  current = maker;
}

export function fightMaker(): FightMaker {
  if (!current) throw new Error('nobody has called setFightContextMaker');
  return current;
}
