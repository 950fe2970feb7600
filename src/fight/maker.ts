import { isGameMaster } from '../core/host/launcher';
import type { FightMaker } from '../scene/fight';
import { feature } from '../ui/navigation/features';
import { BattleAICtl } from './ai/BattleAICtl';
import { BattleGuideAICtl } from './ai/BattleGuideAICtl';
import { HangAICtl } from './ai/HangAICtl';
import { FightActionManager } from './engine/FightActionManager';
import { FightCtrlInfo } from './engine/FightCtrlInfo';
import { FightKeyboard } from './engine/FightKeyboard';
import { SCEntityDamage } from './engine/SCEntityDamage';
import { SceneEffect } from './hud/numbers/SceneEffect';
import { SceneViewType } from './model/constants/kinds';
import { DialogDataManager } from './model/DialogDataManager';
import { MonsterDataManager } from './model/MonsterDataManager';
import { ThingInfo } from './things/ThingInfo';

/** What the maps get to see of the battle. */
export const maker: FightMaker = {
  createContext: (view, model, ports) => new FightCtrlInfo(view, model, ports),
  createNumbers: () => new SceneEffect(),
  ThingInfo,
  SCEntityDamage,
  get actions() {
    return FightActionManager.instance;
  },
  get monsters() {
    return MonsterDataManager.ins();
  },
  get dialogs() {
    return DialogDataManager.ins();
  },
  createAI(ctl) {
    if (ctl.getType === SceneViewType.Hang) return new HangAICtl(ctl);
    const guide = feature('FightGuideConfig');
    return guide?.IsGuide ? new BattleGuideAICtl(ctl, guide) : new BattleAICtl(ctl);
  },
  createKeyboard: () => (isGameMaster() ? new FightKeyboard() : undefined),
};
