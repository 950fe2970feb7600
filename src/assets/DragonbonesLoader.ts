import { DelayCallback } from '../core/timer/DelayCallback';
import type { AtlasFile } from '../engine/armature/format';
import { reportError } from '../engine/base/report';
import type { Texture } from '../engine/display/texture';
import { resources } from '../engine/res/ResourceManager';
import { openZip } from '../engine/res/zip';
import { ConfigProxy } from './ConfigProxy';
import { DragonbonesInfo, type DragonbonesWaiter } from './DragonbonesInfo';
import { DragonbonesList } from './DragonbonesList';
import { ResDataPath } from './ResDataPath';
import type { LoadCallback, ResLoadData } from './ResLoadData';

/** Builds figures from loaded skeletons; stands above the loader and tells it so. */
export interface SkeletonFactory {
  /** Parses a loaded animation once and then calls back, with `onFail` when it cannot be read. */
  registerResKey(name: string, onReady: () => void, onFail: (error: unknown) => void): void;
}

/** After so many failures of one file, a list no longer waits for its animation. */
const PATIENCE = 5;

/** Puts skeletal animations together from their files, which lie in one cache with everything loaded by path. */
export abstract class DragonbonesLoader {
  /** Set by the factory itself before the first animation is loaded. */
  factory: SkeletonFactory | undefined;
  /** By path: loaded resources and, under the path of their skeleton, animations. */
  protected readonly caches = new Map<string, unknown>();
  private readonly _failures = new Map<string, number>();
  private readonly _lists = new Set<DragonbonesList>();

  abstract loadByPath(path: string, back: LoadCallback, params: unknown[], owner: unknown, type: string): void;

  hasRes(path: string): boolean {
    return this.caches.get(path) != null;
  }

  getRes(path: string): unknown {
    return this.caches.get(path);
  }

  registereRes(path: string, resource: unknown): void {
    this.caches.set(path, resource);
  }

  destoryRes(path: string): void {
    resources.destroyRes(path);
    this.caches.delete(path);
  }

  getDragonbones(name: string): DragonbonesInfo | undefined {
    return this.caches.get(ResDataPath.GetDragonBonesSke(name)) as DragonbonesInfo | undefined;
  }

  hasDragonbones(name: string): boolean {
    return this.getDragonbones(name) !== undefined;
  }

  hasDragonbonesList(names: readonly string[]): boolean {
    return names.every((name) => this.hasDragonbones(name));
  }

  destoryDragonbones(name: string): boolean {
    const info = this.getDragonbones(name);
    if (!info) return false;
    info.destory();
    this.caches.delete(info.skeURL);
    return true;
  }

  /** Answers the animation at once and calls back when it can be built from. */
  loadDragonbones(
    name: string,
    back: DragonbonesWaiter['back'],
    owner?: unknown,
    params: readonly unknown[] = [],
  ): DragonbonesInfo {
    const known = this.getDragonbones(name);
    const info = known ?? new DragonbonesInfo(name, (path) => this.destoryRes(path));
    info.backs!.push({ back, thisObject: owner, params });
    if (!known) this._start(info);
    else if (info.hasBuild()) DelayCallback.callback(this.dragonbonesCallback, this, [info]);
    return info;
  }

  /**
   * Loads several animations and calls back once. One whose files keep failing or cannot be read counts as done, so
   * that the others need not wait. Missing files are requested further, and `onLate` is called for each animation that
   * still arrives.
   */
  loadDragonbonesList(
    names: string[] | null | undefined,
    // biome-ignore lint/suspicious/noExplicitAny: the parameters are the caller's
    back: (...params: any[]) => void,
    owner?: unknown,
    params: readonly unknown[] = [],
    progress?: (done: number, total: number) => void,
    onLate?: (name: string) => void,
  ): void {
    if (!names?.length) {
      DelayCallback.callback(back, owner, [...params]);
      return;
    }
    names.splice(0, names.length, ...names.filter((name, index) => names.lastIndexOf(name) === index));
    const finish = () => {
      this._lists.delete(list);
      back.apply(owner, [...params]);
    };
    const list = new DragonbonesList(names, progress, owner, finish, onLate);
    this._lists.add(list);
    for (const name of names) list.hold(this.loadDragonbones(name, () => list.arrive(name)));
  }

  /** A file of an animation failed to load. It will be requested again. */
  protected noteFailure(path: string): void {
    const failures = (this._failures.get(path) ?? 0) + 1;
    this._failures.set(path, failures);
    if (failures >= PATIENCE) this._giveUp(path);
  }

  /** The file has loaded after all. */
  protected forgetFailures(path: string): void {
    this._failures.delete(path);
  }

  private _start(info: DragonbonesInfo): void {
    this.caches.set(info.skeURL, info);
    this.loadByPath(info.pngURL, this._onImage, [info], this, 'image');
    const path = ResDataPath.GetDragonBonesZip(info.res);
    const bundle = ConfigProxy.getDragonDataByPath(path);
    if (typeof bundle === 'string') this.loadByPath(path, this.loadDragonbonesZipBack, [info], this, 'bin');
    else DelayCallback.callback(this._readBundle, this, [info, path, bundle]);
  }

  private loadDragonbonesZipBack({ path, data }: ResLoadData<Uint8Array>, info: DragonbonesInfo): void {
    this._readBundle(info, path, data);
  }

  private _readBundle(info: DragonbonesInfo, path: string, bundle: Uint8Array | null): void {
    if (!info.backs) {
      this._dropLate(info, path);
      return;
    }
    this.destoryRes(path);
    try {
      if (!bundle) throw new Error(`ResLoadManager.loadDragonbonesZipBack res=${path} not find !`);
      const files = openZip(bundle);
      info.ske = files.get(`${info.res}_ske.dbbin`)!.bytes();
      info.tex = JSON.parse(files.get(`${info.res}_tex.json`)!.text()) as AtlasFile;
    } catch (error) {
      this._dropSpoilt(info, error);
      return;
    }
    this._checkComplete(info);
  }

  private _onImage({ data, path }: ResLoadData<Texture>, info: DragonbonesInfo): void {
    if (!info.backs) {
      this._dropLate(info, path);
      return;
    }
    info.png = data;
    this._checkComplete(info);
  }

  /** A file arrived for an animation that was destroyed meanwhile. It is kept only if that one was requested again. */
  private _dropLate(info: DragonbonesInfo, path: string): void {
    if (!this.caches.has(info.skeURL)) this.destoryRes(path);
  }

  /** The files were loaded but cannot be read. The next request loads them again. */
  private _dropSpoilt(info: DragonbonesInfo, error: unknown): void {
    reportError(error, info.res);
    this.destoryDragonbones(info.res);
    this._giveUp(info.skeURL);
  }

  /** No list waits any longer for the animation that the file belongs to. */
  private _giveUp(path: string): void {
    for (const list of [...this._lists]) {
      try {
        list.giveUp(path);
      } catch (error) {
        reportError(error, path);
      }
    }
  }

  private _checkComplete(info: DragonbonesInfo): void {
    if (!info.isComplete) return;
    if (!this.factory) throw new Error('No factory builds skeletal animations');
    const finish = () => {
      if (info.backs) {
        // This releases the skeleton's path, under which the animation itself is kept, too: so it is stored again.
        info.updateBuild();
        this.caches.set(info.skeURL, info);
      }
      this.dragonbonesCallback(info);
    };
    this.factory.registerResKey(info.res, finish, (error) => this._dropSpoilt(info, error));
  }

  private dragonbonesCallback(info: DragonbonesInfo): void {
    if (!info.backs) {
      console.error('ResLoadManager.dragonbonesCallback is error!');
      return;
    }
    for (const { back, thisObject, params } of info.backs.splice(0)) {
      try {
        back.call(thisObject, info, ...params);
      } catch (error) {
        reportError(error, info.res);
      }
    }
  }
}
