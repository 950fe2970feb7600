import { ThingCamp } from '../../battle/constants/things';
import { type FightListener, FightNotify } from '../../battle/models/FightNotify';
import type { FightEntity } from '../../battle/records/fighterData';
import { own, standInForPlayer } from '../../battle/testing';
import { plainStore } from '../../config/testing';
import { type GameParts, GG } from '../../core/registry/GG';
import { type Kernel, startKernel } from '../../core/testing';
import { serverClock } from '../../core/time/serverClock';
import { S2cProtocol } from '../../net/ids/s2c';
import { RaidModel } from '../result/RaidModel';
import { FightModel } from './FightModel';

export interface TestFight extends Kernel {
  fight: FightModel;
  /** Notifications, as `name` or `name:argument`. */
  told: string[];
  /** Windows that were opened, with their arguments. */
  opened: [name: string, ...args: unknown[]][];
  enter(info?: object): void;
  arrive(...entities: FightEntity[]): void;
}

/** A fight model in memory, which the test tells what the server says. Windows are only noted. */
export function startFight(
  tables: Record<string, Record<string, unknown>>,
  make: () => FightModel = () => new FightModel(),
): TestFight {
  const kernel = startKernel();
  serverClock.set(1_700_000_000);
  GG.initModule({ createModules() {}, config: plainStore(tables) } as unknown as GameParts);
  standInForPlayer();
  const opened: TestFight['opened'] = [];
  const told: string[] = [];
  const ViewManager = {
    open: (...window: [string, ...unknown[]]) => opened.push(window),
    isShow: () => false,
    close() {},
    routes: {
      EnterFight: (type: number) => told.push(`enter ${type}`),
      ExitFight: (type: number) => told.push(`exit ${type}`),
    },
  };
  const HangMapModel = { getSkipPower: () => 0 };
  const UserFb = { guanqiaID: 1, killMonsterCount: 3, sendExitFb: () => GG.getFightModel()?.finishFight() };
  const actorModel = { actorID: own, sex: 0, level: 10, power: 100 };
  Object.assign(GG, { actorModel, ViewManager, HangMapModel, UserFb });
  const fight = make();
  GG.FightModel = fight;
  GG.RaidModel = new RaidModel();
  const listener = new Proxy({} as Partial<FightListener>, {
    get: (_, name: string) => (first: unknown) => {
      told.push(typeof first === 'object' || first === undefined ? name : `${name}:${first}`);
    },
  });
  FightNotify.n.register(listener);
  return {
    ...kernel,
    fight,
    told,
    opened,
    enter: (info = {}) =>
      kernel.server.push(S2cProtocol.enter_map, {
        status: 1,
        fubenID: 1,
        mapID: 2001,
        fbType: 1,
        camp: ThingCamp.Blue,
        leadplayerid: own,
        ...info,
      }),
    arrive: (...entitydatas) => kernel.server.push(S2cProtocol.sc_scene_entitys, { entitydatas }),
  };
}
