import { LocationProperty } from '../core/host/LocationProperty';
import { resources } from '../engine/res/ResourceManager';
import { openZip, type ZipEntries } from '../engine/res/zip';
import { clock } from '../engine/time/clock';
import { attachRecords, type BinaryTable, binaryTables } from './attach';
import { ConfigDef, type ConfigStore, GameGlobalConfigDef } from './ConfigDef';
import { compactTables } from './compact';

const SLICE = 20;
const PAUSE = 8;

function rethrow(error: unknown): never {
  throw error;
}

function openArchive(name: string): ZipEntries {
  const bytes = resources.getRes(name) as Uint8Array | undefined;
  if (!bytes) throw new Error(`config: the archive "${name}" is not loaded`);
  return openZip(bytes);
}

/** Builds the table store during start-up, a little at a time, and hands it out. */
export class GlobalConfig extends GameGlobalConfigDef {
  private static _instance: ConfigStore | undefined;
  private static jsonData: ConfigStore | undefined;
  /** Entries to parse before the store is handed out. */
  private static keys: string[] = [];
  private static ci = 0;
  private static sumTime = 0;
  private static callback: (() => void) | undefined;
  private static thisOj: unknown;
  private static failure: (error: unknown) => void = rethrow;

  /** The store; nothing before it is complete. */
  static ins(): ConfigStore {
    return GlobalConfig._instance!;
  }

  /**
   * Needs the archives "config1_json", "config2_json" and "config_bzz"; calls back once every table can be read. It
   * throws what goes wrong at once, and tells `failure` of what does later.
   */
  static DecompressZip(callback: () => void, thisObj?: unknown, failure: (error: unknown) => void = rethrow): void {
    const first = openArchive('config1_json');
    const second = openArchive('config2_json');
    GlobalConfig.callback = callback;
    GlobalConfig.thisOj = thisObj;
    GlobalConfig.failure = failure;
    const store = new ConfigDef() as ConfigStore;
    GlobalConfig.jsonData = store;
    store.setData(first, [...second.keys()], second);
    for (const name of [...first.keys(), ...second.keys()]) store.settingName(name);
    for (const name of compactTables) store.settingName(`${name}_keys`);
    console.log('开始解析配置');
    const special = [...compactTables, ...binaryTables.map(({ name }) => name)];
    GlobalConfig.keys = LocationProperty.UnCFExec() ? special : [...first.keys()];
    GlobalConfig.ci = GlobalConfig.sumTime = 0;
    for (const { name } of binaryTables) store.settingName(`__zrule__${name}`);
    GlobalConfig.Update(binaryTables);
  }

  /** Parses for some milliseconds, then lets the screen have a frame. */
  static Update(tables: readonly BinaryTable[]): void {
    const start = clock.now;
    const store = GlobalConfig.jsonData!;
    while (GlobalConfig.ci < GlobalConfig.keys.length) {
      store.settingValue(GlobalConfig.keys[GlobalConfig.ci++]);
      if (clock.now - start <= SLICE) continue;
      GlobalConfig.sumTime += clock.now - start;
      clock.after(PAUSE, () => {
        try {
          GlobalConfig.Update(tables);
        } catch (error) {
          GlobalConfig.failure(error);
        }
      });
      return;
    }
    GlobalConfig.sumTime += clock.now - start;
    GlobalConfig._finish(store, tables);
  }

  /** Makes the store available. There is only ever one. */
  static setIns(store: ConfigStore, tables: readonly BinaryTable[]): void {
    if (GlobalConfig._instance) throw new Error('配置文件应该只设置一次');
    GlobalConfig._instance = store;
    attachRecords(store, tables, resources.getRes('config_bzz') as Uint8Array);
    resources.destroyRes('config_bzz');
  }

  private static _finish(store: ConfigStore, tables: readonly BinaryTable[]): void {
    GlobalConfig.setIns(store, tables);
    GlobalConfig.keys = [];
    GlobalConfig.jsonData = undefined;
    resources.destroyRes('config1_json');
    resources.destroyRes('config2_json');
    console.log('配置解析完成 耗时:', GlobalConfig.sumTime);
    const callback = GlobalConfig.callback;
    const thisOj = GlobalConfig.thisOj;
    GlobalConfig.callback = GlobalConfig.thisOj = undefined;
    callback?.call(thisOj);
  }
}
