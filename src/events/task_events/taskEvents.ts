/*
 * Gathers into one record per event everything by which the two task events differ: model, message
 * ids, table names, window names, help entry and sorting. Windows and list rows receive such a
 * record and work through it, so the same code serves both events. The two records must keep the
 * same keys, because shared code reads them through the union type at the end.
 */
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { HelpType } from '../../ui/framework/HelpType';
import type { TaskEventModel } from './TaskEventModel';

/** What differs between the two events of tasks. */
export const adventureLog = {
  // A function rather than the model itself, so that GG is read at each call: this module can load
  // before the model exists, and a replaced model is picked up.
  model: (): TaskEventModel => GG.AdventureLogModel,
  pushes: {
    all: S2cProtocol.sc_adventureLog_init,
    tasks: S2cProtocol.sc_adventureLog_update_task,
    boxes: S2cProtocol.sc_adventureLog_update_boxreward,
    payments: S2cProtocol.sc_adventureLog_update_rechargereward,
  },
  requests: {
    task: C2sProtocol.cs_adventureLog_get_taskreward,
    box: C2sProtocol.cs_adventureLog_get_boxreward,
    payment: C2sProtocol.cs_adventureLog_get_rechargereward,
  },
  events: {
    all: MessageDef.ADVENTURELOG_INFO,
    tasks: MessageDef.ADVENTURELOG_TASK_UPDATE,
    boxes: MessageDef.ADVENTURELOG_BOX_UPDATE,
    payments: MessageDef.ADVENTURELOG_RECHAR_UPDATE,
  },
  tables: {
    tasks: 'AdventureConfig',
    boxes: 'AdventureFinishConfig',
    payments: 'AdventurePayConfig',
    base: 'AdventureBaseConfig',
  },
  windows: { main: 'AdventureLogPanel', boxes: 'ADLevelRewardPanel', payments: 'ADPayRewardPanel' },
  help: HelpType.adventureLog,
  /** Whether lists are sorted: what can be claimed first, what was taken last. */
  isSorted: true,
} as const;

/**
 * Unsorted here means that taken entries are not moved to the end; rewards that wait still come
 * first in the reward lists.
 */
export const dragonTreasure = {
  model: (): TaskEventModel => GG.DragonTreasureModel,
  pushes: {
    all: S2cProtocol.sc_dragonTreasure_init,
    tasks: S2cProtocol.sc_dragonTreasure_update_task,
    boxes: S2cProtocol.sc_dragonTreasure_update,
    payments: S2cProtocol.sc_dragonTreasure_update_rechargereward,
  },
  requests: {
    task: C2sProtocol.cs_dragonTreasure_get_taskreward,
    box: C2sProtocol.cs_dragonTreasure_get_boxreward,
    payment: C2sProtocol.cs_dragonTreasure_get_rechargereward,
  },
  events: {
    all: MessageDef.DRAGONTREASURE_INFO,
    tasks: MessageDef.DRAGONTREASURE_TASK_UPDATE,
    boxes: MessageDef.DRAGONTREASURE_BOX_UPDATE,
    payments: MessageDef.DRAGONTREASURE_RECHAR_UPDATE,
  },
  tables: {
    tasks: 'DragonTreasureConfig',
    boxes: 'DragonTreasureFinishConfig',
    payments: 'DragonTreasurePayConfig',
    base: 'DragonTreasureBaseConfig',
  },
  windows: { main: 'DragonTreasurePanel', boxes: 'DTAwakenRewardPanel', payments: 'DTPayRewardPanel' },
  help: HelpType.DragonTreasure,
  isSorted: false,
} as const;

/**
 * The literal types kept by `as const` let a table name from either record index GG.Config with
 * its proper row type.
 */
export type TaskEvent = typeof adventureLog | typeof dragonTreasure;
