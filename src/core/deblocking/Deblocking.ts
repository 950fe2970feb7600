import { MessageDef } from '../events/MessageDef';
import { noteRead } from '../events/reads';
import { Output, OutputType } from '../helpers/Output';
import { GG } from '../registry/GG';
import { GameServer } from '../time/GameServer';
import { readTestedValues } from './conditions';
import { DeblockInfo } from './DeblockInfo';
import type { DeblockType } from './DeblockType';

function append(index: Map<number, DeblockInfo[]>, key: number, rule: DeblockInfo): void {
  const list = index.get(key);
  if (list) list.push(rule);
  else index.set(key, [rule]);
}

/**
 * Which functions the player has. A function that opened stays open; an id without a rule is open. Whoever owns a
 * tested value calls `Update` when it changed, and `GAME_DEBLOCKING` tells what opened.
 */
export class Deblocking {
  static readonly mData = new Map<number, DeblockInfo>();
  static readonly mDataTypeList = new Map<number, DeblockInfo[]>();
  static readonly mDataItem = new Map<number, DeblockInfo[]>();

  /** Takes the rules over from their table. */
  static Init(): void {
    const values = readTestedValues();
    for (const row of Object.values(GG.Config.FuncOpenConfig ?? {})) {
      const rule = new DeblockInfo(row!);
      Deblocking.mData.set(rule.id, rule);
      if (rule.conditionkind) append(Deblocking.mDataTypeList, rule.conditionkind, rule);
      if (rule.conditionkind2) append(Deblocking.mDataTypeList, rule.conditionkind2, rule);
      for (const item of rule.godhope) append(Deblocking.mDataItem, item, rule);
      rule.cacheIsOpen(values);
    }
    GG.Config.removeTable('FuncOpenConfig');
    GameServer.updateUnlocks = Deblocking.Update;
  }

  /** A value of this kind changed. */
  static Update(kind: DeblockType): void {
    Deblocking._open(Deblocking.mDataTypeList.get(kind));
  }

  /** An item came into the bag, or the count of one changed. */
  static UpdateItem(itemId: number): void {
    const rules = Deblocking.mDataItem.get(itemId)?.filter((rule) => !rule.forceOpen) ?? [];
    for (const rule of rules) rule.forceOpen = true;
    Deblocking._open(rules);
  }

  static UpdateForceOpen(message: { status: readonly { id: number; isopen: number }[] }): void {
    const rules: DeblockInfo[] = [];
    for (const { id, isopen } of message.status) {
      const rule = Deblocking.mData.get(id);
      if (!rule) Output.print(OutputType.Error, `Deblocking.UpdateForceOpen id=${id} not find it!`);
      if (!rule || rule.forceOpen) continue;
      rule.forceOpen = isopen === 1;
      rules.push(rule);
    }
    Deblocking._open(rules);
  }

  /** Whether the function is open. If not, the player is told what is missing, unless this is to be silent. */
  static Check(id: number, isSilent = false): boolean {
    const rule = Deblocking.mData.get(id);
    if (!rule || rule.isOpen) return true;
    noteRead(MessageDef.GAME_DEBLOCKING);
    if (!isSilent) Deblocking.showTip(rule.isUseOpenCondition ? rule.desc : rule.tip);
    return false;
  }

  static IsDeblocking(id: number): boolean {
    return Deblocking.Check(id, true);
  }

  static CheckWithTips(id: number): { isOpen: boolean; tip: string; conditionType: number } {
    const rule = Deblocking.mData.get(id);
    return { isOpen: rule?.isOpen ?? true, tip: rule?.tip ?? '', conditionType: rule?.condition ?? 2 };
  }

  /** Whether the way to the function is not to be seen yet. */
  static IsHide(id: number): boolean {
    const rule = Deblocking.mData.get(id);
    return rule !== undefined && !rule.isOpen && rule.isHide;
  }

  static getItemData(id: number): DeblockInfo | undefined {
    return Deblocking.mData.get(id);
  }

  static showTip(text: string): void {
    if (text === '暂未') GG.UserTips.InfoTip('敬请期待');
    else GG.UserTips.InfoTip(text.includes('开启') ? text : `${text}开启`);
  }

  /** Tests those that are still locked. */
  private static _open(rules: readonly DeblockInfo[] | undefined): void {
    if (!rules?.length) return;
    const values = readTestedValues();
    const opened: Record<number, true> = {};
    for (const rule of rules) {
      if (rule.isOpen) continue;
      rule.cacheIsOpen(values);
      if (rule.isOpen) opened[rule.id] = true;
    }
    if (Object.keys(opened).length) GG.MessageCenter.dispatch(MessageDef.GAME_DEBLOCKING, opened);
  }
}
