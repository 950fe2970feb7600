import type { ConfigStore } from './ConfigDef';
import { GlobalConfig } from './GlobalConfig';

/** For tests: there is no store yet, or this one. */
export function setConfig(store?: ConfigStore): void {
  (GlobalConfig as unknown as { _instance: ConfigStore | undefined })._instance = store;
}
