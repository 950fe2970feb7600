import { ResDataPath } from '../assets/ResDataPath';
import { FightGuideLv } from '../battle/constants/kinds';
import { LocalStorageUtil } from '../core/host/LocalStorageUtil';
import { launcher } from '../core/host/launcher';
import { GG } from '../core/registry/GG';

/** The first battle of a new account. */
interface InitialRow {
  actionid: number[];
  /** Name of the first map. */
  scenes: string;
}

declare module '../config/tables' {
  interface ConfigTables {
    InitialConfig: InitialRow;
  }
}

/** The first battle after start-up, and what must be loaded for it. */
export class FightGuideConfig {
  /** Whether the player has just created the role. */
  static isFirstRegister = false;

  /** How far the first battle of a new account has come; nobody else has one. */
  static GuideLv = FightGuideLv.Done;

  static get IsGuide(): boolean {
    return FightGuideConfig.GuideLv !== FightGuideLv.Done;
  }

  /** Turns the flag on, never off. */
  static setFirstRegister(isFirst: boolean): void {
    if (isFirst) FightGuideConfig.isFirstRegister = true;
  }

  /**
   * Figures to load at the start: those of a new account's first battle, else those that were last on the idle field.
   */
  static GetInitGuideFightRes(): string[] {
    const names = new Set<string>();
    for (const id of FightGuideConfig.isFirstRegister ? newAccountActions() : storedActions()) {
      const actions = GG.Config.ActionDesConfig[id];
      if (!actions) console.log('game start not find actionid ', id);
      for (const key of actions?.Keys() ?? []) names.add(actions?.Get(key)?.res ?? '');
    }
    names.delete('');
    return [...names];
  }

  /** The small picture of the first map, if it is known. */
  static GetInitSceneRes(): string | undefined {
    const { isFirstRegister } = FightGuideConfig;
    const map = isFirstRegister ? GG.Config.InitialConfig?.scenes : LocalStorageUtil.getItem(LocalStorageUtil.Scene);
    return map ? ResDataPath.GetMapThumbnailPath(map) : undefined;
  }
}

function newAccountActions(): (string | number)[] {
  const actions: (string | number)[] = [...(GG.Config.InitialConfig?.actionid ?? [])];
  const created = launcher().Main.mCreateRoleData;
  const stance = created && GG.Config.playerBiographyConfig[created.crji % 2]?.stanceactionid;
  if (stance) actions.push(stance);
  return actions;
}

function storedActions(): string[] {
  const { Player, Monters, Generals, Ride } = LocalStorageUtil;
  return [Player, Monters, Generals, Ride].flatMap((name) => LocalStorageUtil.getArray(name));
}
