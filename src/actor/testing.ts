import { setTables } from '../config/testing';
import { GG } from '../core/registry/GG';
import { SoundManager } from '../core/sound/SoundManager';
import { type Kernel, startKernel } from '../core/testing';
import { DeityEquipModel } from '../items/deity/DeityEquipModel';
import { ForgeModel } from '../items/forge/ForgeModel';
import { UserBag } from '../items/UserBag';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import { ChangedRoleModel } from './ChangedRoleModel';
import { GameLogic } from './GameLogic';
import { RoleSkillData } from './RoleSkillData';
import { SubRoles } from './SubRoles';
import { UserEquip } from './UserEquip';
import { UserRole } from './UserRole';

export interface TestActor extends Kernel {
  /** Windows that were opened, with their arguments. */
  opened: unknown[][];
  /** Names of the models' methods that asked the server for something. */
  asked: string[];
  logIn(base?: Sproto['sc_actor_base_request']): void;
}

/** Answers any call and notes which. */
const listener = (calls: string[], members: object = {}) =>
  new Proxy(members, {
    get: (known, name) => Reflect.get(known, name) ?? (() => void calls.push(String(name))),
  }) as never;

/** For unit tests, called before each: the models of the player's character, with these tables. */
export function startActor(tables: Parameters<typeof setTables>[0]): TestActor {
  const kernel = startKernel();
  const opened: unknown[][] = [];
  const asked: string[] = [];
  setTables(tables);
  Object.assign(GG, {
    ViewManager: { open: (...call: unknown[]) => void opened.push(call) },
    SoundManager: new SoundManager(),
    UserTask: { GetMainTask: () => undefined },
    UserFb: { guanqiaID: 3 },
    GeneralModel: { mCurrentExp: 0 },
    TreasureHuntModel: { luckPoint: 0 },
    RechargeModel: { getTotalMoney: () => 0 },
  });
  const models = ['CrossTeamModel', 'BossModel', 'Arena', 'ArenaWorldModel', 'QujingModel', 'PlatformAwardModel'];
  for (const name of [...models, 'InviteFriendModel', 'GangMapModel', 'GuildTeamModel']) {
    Object.assign(GG, { [name]: listener(asked) });
  }
  GG.GangModel = listener(asked, { mayExamine: true });
  GG.GameLogic = GameLogic.ins();
  GG.actorModel = GG.GameLogic.actorModel;
  GG.SubRoles = SubRoles.ins();
  GG.UserBag = UserBag.ins();
  GG.UserEquip = UserEquip.ins();
  GG.UserRole = new UserRole();
  GG.RoleSkillData = new RoleSkillData();
  GG.ForgeModel = ForgeModel.ins();
  GG.DeityEquipModel = new DeityEquipModel();
  GG.ChangeRoleModel = new ChangedRoleModel();
  for (const model of GG.AllModule) model.InitConfig();
  const logIn: TestActor['logIn'] = (base) => kernel.server.push(S2cProtocol.sc_actor_base, { level: 1, ...base });
  return { ...kernel, opened, asked, logIn };
}
