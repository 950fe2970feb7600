import type { Container } from '../engine/display/Container';
import type { PointLike } from '../engine/display/geometry';
import type { FightKeyboard } from '../scene/map/FightKeyboard';
import type { FightActionManager } from './actions/FightActionManager';
import type { FightPorts, FightView } from './contracts';
import type { FightCtrlInfo } from './engine/FightCtrlInfo';
import type { SCEntityDamage } from './hits/SCEntityDamage';
import type { MapModelBase } from './models/MapModelBase';
import type { DialogDataManager } from './records/DialogDataManager';
import type { MonsterDataManager } from './records/MonsterDataManager';
import type { ThingInfo } from './records/ThingInfo';
import type { ThingViewBase } from './things/ThingViewBase';

/** Lets fighters of a map fight by themselves. */
export interface FightAI {
  start(): void;
  stop(): void;
  autoFight(isOn: boolean): void;
}

/** The numbers that rise from whoever is hurt. He may be drawn beside the place where he is. */
export interface HurtNumbers {
  HurtEffect(damage: SCEntityDamage, layer: Container, target: ThingViewBase, beside?: PointLike): void;
  /** The target takes hits without reacting for a while. */
  ProtectEffect(layer: Container, target: ThingViewBase, beside?: PointLike): void;
}

/** What maps and their models use of the battle, which lies above them. */
export interface FightMaker {
  /** Once for each map view. */
  createContext(view: FightView, model: MapModelBase, ports: FightPorts): FightCtrlInfo;
  /** Makes the records of things. */
  readonly ThingInfo: typeof ThingInfo;
  readonly SCEntityDamage: typeof SCEntityDamage;
  readonly monsters: MonsterDataManager;
  /** What people say. */
  readonly dialogs: DialogDataManager;
  /** What avatars can do. */
  readonly actions: FightActionManager;
  /** For the idle field and the battle map. */
  createAI(ctl: FightCtrlInfo): FightAI;
  /** Once for each map view. */
  createNumbers(): HurtNumbers;
  /** Nothing for ordinary players. */
  createKeyboard(): FightKeyboard | undefined;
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
