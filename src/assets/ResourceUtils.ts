import { BaseClass } from '../core/registry/BaseClass';
import type { GameEvent } from '../engine/base/events';
import { type GroupProgress, ResourceEvent, resources } from '../engine/res/ResourceManager';
import { deliver } from './deliver';

/** Told whether some resource did not come. */
export type GroupComplete = (hasFailed: boolean) => void;
export type GroupStep = (loaded: number, total: number) => void;

interface Registration {
  complete: GroupComplete | undefined;
  progress: GroupStep | undefined;
  owner: unknown;
}

const FIRST = 1;

/** Loads the catalogue, groups of resources, and single files ahead of them. */
export class ResourceUtils extends BaseClass {
  private readonly _configs: [file: string, root: string][] = [];
  private readonly _groups = new Map<string, Registration>();
  private _groupIndex = 0;
  private readonly m_AddDatas = new Set<string>();

  constructor() {
    super();
    resources.addEventListener(ResourceEvent.GROUP_COMPLETE, this.onResourceLoadComplete, this);
    resources.addEventListener(ResourceEvent.GROUP_PROGRESS, this._onProgress, this);
    resources.addEventListener(ResourceEvent.GROUP_LOAD_ERROR, this.onResourceLoadError, this);
  }

  addConfig(file: string, root: string): void {
    this._configs.push([file, root]);
  }

  /** Loads the catalogue files one after the other; `failure` is told of the first that does not come. */
  loadConfig(complete: () => void, owner?: unknown, failure?: (file: string) => void): void {
    const findMissing = async () => {
      for (const [file, root] of this._configs) if (!(await resources.loadCatalogue(file, root))) return file;
      return undefined;
    };
    deliver(findMissing(), (missing) => (missing ? failure?.(missing) : complete.call(owner)));
  }

  /** Loads a group that consists of the given resources and groups; an empty list leaves it as it is defined. */
  loadGroups(
    name: string,
    keys: readonly string[],
    complete?: GroupComplete,
    progress?: GroupStep,
    owner?: unknown,
  ): void {
    if (keys.length) resources.catalogue.defineGroup(name, keys, true);
    this.loadGroup(name, complete, progress, owner);
  }

  /** A later request for the same group replaces the callbacks of the first. */
  loadGroup(name: string, complete?: GroupComplete, progress?: GroupStep, owner?: unknown): void {
    this._groups.set(name, { complete, progress, owner });
    resources.loadGroup(name);
  }

  /** Loads the resources of both lists; names that the catalogue lacks are left out. */
  loadResource(
    names: readonly string[] = [],
    more: readonly string[] = [],
    complete?: GroupComplete,
    progress?: GroupStep,
    owner?: unknown,
  ): void {
    const known = [...names, ...more].filter((name) => resources.hasRes(name));
    if (known.length) this.loadGroups(`loadGroup${this._groupIndex++}`, known, complete, progress, owner);
    else complete?.call(owner, false);
  }

  /** Loads one file before everything that is loaded in groups. Calls back with undefined when it fails. */
  LoadRes(url: string, type: string, complete: (data: unknown, name: string) => void, owner?: unknown): void {
    deliver(resources.loadUrl(url, type, FIRST), (data) => complete.call(owner, data, url));
  }

  /** Makes a file known to the catalogue under its own URL. */
  AddConfigData(name: string, type: string): void {
    if (this.m_AddDatas.has(name)) return;
    this.m_AddDatas.add(name);
    resources.catalogue.add({ name, url: name, root: '', type });
  }

  private onResourceLoadComplete({ type, data }: GameEvent<{ group: string }>): void {
    const group = data!.group;
    const registration = this._groups.get(group);
    if (!registration) return;
    this._groups.delete(group);
    registration.complete?.call(registration.owner, type === ResourceEvent.GROUP_LOAD_ERROR);
  }

  private onResourceLoadError(event: GameEvent<{ group: string }>): void {
    console.warn(`${event.data!.group}资源组有资源加载失败`);
    this.onResourceLoadComplete(event);
  }

  private _onProgress({ data }: GameEvent<GroupProgress>): void {
    const { group, loaded, total } = data!;
    const registration = this._groups.get(group);
    registration?.progress?.call(registration.owner, loaded, total);
  }
}
