import { FightActionManager } from '../battle/actions/FightActionManager';
import { BattleAICtl } from '../battle/ai/BattleAICtl';
import { BattleGuideAICtl } from '../battle/ai/BattleGuideAICtl';
import { HangAICtl } from '../battle/ai/HangAICtl';
import { SceneViewType } from '../battle/constants/kinds';
import { FightCtrlInfo } from '../battle/engine/FightCtrlInfo';
import type { FightMaker } from '../battle/fightMaker';
import { SCEntityDamage } from '../battle/hits/SCEntityDamage';
import { DialogDataManager } from '../battle/records/DialogDataManager';
import { MonsterDataManager } from '../battle/records/MonsterDataManager';
import { ThingInfo } from '../battle/records/ThingInfo';
import { isGameMaster } from '../core/host/launcher';
import { FightGuideConfig } from '../scene/FightGuideConfig';
import { FightKeyboard } from '../scene/map/FightKeyboard';
import { SceneEffect } from './hud/numbers/SceneEffect';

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
    return FightGuideConfig.IsGuide ? new BattleGuideAICtl(ctl, FightGuideConfig) : new BattleAICtl(ctl);
  },
  createKeyboard: () => (isGameMaster() ? new FightKeyboard() : undefined),
};
