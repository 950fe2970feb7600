/*
 * Wires the game together at start. createModules sets the hooks first, then hands gameParts to
 * the registry, and connects routes and battles last, once the registry has been initialised. The
 * models come from the models.ts file of each neighbouring folder, and fillRegistry stores them on
 * GG under their export names.
 */
import { FightGuideLv } from '../battle/constants/kinds';
import { GlobalConfig } from '../config/GlobalConfig';
import { RoleMgr } from '../core/login/RoleMgr';
import { type GameParts, GG } from '../core/registry/GG';
import { DelayCallback } from '../core/timer/DelayCallback';
import { FightModel } from '../fight/model/FightModel';
import { GuideFightModel } from '../fight/model/GuideFightModel';
import { hasWayIn } from '../hud/icons/iconDots';
import { TagManager } from '../redpoint/TagManager';
import { TagRed } from '../redpoint/TagRed';
import { FightGuideConfig } from '../scene/FightGuideConfig';
import { setTagBinder } from '../ui/framework/tagBinder';
import { connectBattles } from './battles';
import { connectRoutes } from './features';
import { modelOrder } from './modelOrder';
import { registerTriggers } from './triggers';

type ModelClass = { new (): unknown; ins?(): unknown };

const gameParts: GameParts = {
  createModules: fillRegistry,
  createFightModel: () => (FightGuideConfig.isFirstRegister ? createFirstFight() : new FightModel()),
  get config() {
    // Asked for on each read, so nothing is fetched when this object is made.
    return GlobalConfig.ins();
  },
};

/** Whoever has just created his role fights once before anything else, as soon as the maps stand. */
function createFirstFight(): FightModel {
  const fight = new GuideFightModel(FightGuideConfig);
  // Without a role id the guide fight is still returned, but its start is not scheduled.
  if (RoleMgr.actorid) {
    FightGuideConfig.GuideLv = FightGuideLv.Start;
    DelayCallback.callback(fight.startGuide, fight);
  }
  return fight;
}

/** Constructs everything that the registry holds. */
export function createModules(): void {
  registerTriggers();
  setTagBinder(() => TagManager.t());
  TagRed.hasWayIn = hasWayIn;
  GG.initModule(gameParts);
  connectRoutes();
  connectBattles();
}

const lists = import.meta.glob('../*/models.ts', { eager: true }) as Record<string, Record<string, ModelClass>>;

function fillRegistry(): void {
  const classes: Record<string, ModelClass> = Object.assign({}, ...Object.values(lists));
  // A Set keeps the first place of a name: with modelOrder [B] and exports A, B the order is B, A.
  // Each name in modelOrder must be exported by some models.ts, or the loop throws. Models are
  // stored one by one, so a constructor can already find the earlier ones on GG.
  for (const name of new Set([...modelOrder, ...Object.keys(classes)])) {
    const model = classes[name]!;
    // One that others needed earlier stays.
    Object.assign(GG, { [name]: model.ins?.() ?? new model() });
  }
}
