/*
 * Each request joins the waiters of its path, and the first one starts the load. `_complete` moves
 * the result into the cache and answers the waiters in order. When a path that is worth retrying
 * fails, `_onError` puts it on the retry list, which keeps `_complete` from answering with null;
 * this needs the error event to come before the load's own callback. `_retry` then requests listed
 * paths again until they arrive.
 */
import { HashMap } from '../core/collections/HashMap';
import { Output, OutputType } from '../core/helpers/Output';
import { DelayCallback } from '../core/timer/DelayCallback';
import { TimerManager } from '../core/timer/TimerManager';
import type { GameEvent } from '../engine/base/events';
import { reportError } from '../engine/base/report';
import { type ItemFailure, ResourceEvent, resources } from '../engine/res/ResourceManager';
import { DragonbonesLoader } from './DragonbonesLoader';
import { deliver } from './deliver';
import { ResListLoad } from './ResListLoad';
import { type LoadCallback, ResLoadItemInside } from './ResLoadData';
import { ResourceUtils } from './ResourceUtils';

const PATH_CHECK = 'dragonbones';
const PATH_CHECK_MC1 = 'hejidonghua1';
const PATH_CHECK_MC2 = 'hejidonghua2';
const RETRY_FRAMES = 30;
const RETRIES_AT_ONCE = 5;

/**
 * Loads single files by path: once however many wait, and kept until somebody destroys them. Skeletal animations and
 * the two combination skills are asked for again until they come.
 */
export class ResLoadManager extends DragonbonesLoader {
  private static _manager: ResLoadManager | undefined;
  /**
   * Waiters by path, in the order of their calls; an entry lasts until its path is answered,
   * through all retries.
   */
  private readonly cacheLoads = new Map<string, ResLoadItemInside[]>();
  /**
   * Number of entries in `cacheLoads`; the error listener is attached while it is above zero.
   */
  private loadNum = 0;
  /** Failed paths that wait for their next try, in the order of failure. */
  private readonly reloadIOErrorURLS = new HashMap<string>();

  static get instance(): ResLoadManager {
    return (ResLoadManager._manager ??= new ResLoadManager());
  }

  /** For tests. */
  static forget(): void {
    ResLoadManager._manager = undefined;
  }

  /** Calls back with a `ResLoadData` and the given parameters, never within the call. */
  override loadByPath(
    path: string,
    back?: LoadCallback,
    params?: unknown[],
    owner?: unknown,
    type?: string,
    first = false,
  ): void {
    const request = new ResLoadItemInside(path, back, params, owner, type, first);
    if (this.hasRes(path)) {
      DelayCallback.callback(request.finish, request, [this.getRes(path)]);
      return;
    }
    let waiting = this.cacheLoads.get(path);
    if (!waiting) {
      this.cacheLoads.set(path, (waiting = []));
      // The entry and the listener must exist before the request starts, since `_onError` ignores
      // paths that nobody waits for.
      if (++this.loadNum === 1) resources.addEventListener(ResourceEvent.ITEM_LOAD_ERROR, this._onError, this);
      this._request(path, type, first);
    }
    waiting.push(request);
  }

  /** Calls back once with the resources of all paths. */
  loadByPaths(
    paths: string[],
    back: ((data: unknown[], paths: string[], params: unknown) => void) | null,
    params?: unknown,
    owner?: unknown,
    types?: readonly string[],
  ): void {
    if (types && types.length !== paths.length) throw new Error('resPaths length not equal types');
    const list = new ResListLoad(this, paths, back, params, owner);
    for (const [index, path] of paths.entries()) {
      // The list counted only the paths missing from the cache, so a cached one must not report an
      // arrival.
      if (!this.hasRes(path)) this.loadByPath(path, list.onLoaded, [], list, types?.[index]);
    }
  }

  private _request(path: string, type: string | undefined, first: boolean): void {
    const onLoaded = (data: unknown) => this._complete(path, data);
    if (first) ResourceUtils.ins().LoadRes(path, type ?? 'image', onLoaded);
    else deliver(resources.loadUrl(path, type), onLoaded);
  }

  private _complete(path: string, data: unknown): void {
    // A path still on the retry list has failed: without a resource its waiters go on waiting,
    // otherwise it leaves the list and is answered.
    if (this.reloadIOErrorURLS.has(path)) {
      if (resources.getRes(path) === undefined) return;
      this.reloadIOErrorURLS.del(path);
    }
    const waiting = this.cacheLoads.get(path);
    if (!waiting) return;
    // Removed before the waiters are called, so that one of them can ask for the same path again
    // without joining a finished list.
    this.cacheLoads.delete(path);
    this.caches.set(path, data ?? null);
    this.forgetFailures(path);
    if (--this.loadNum === 0) resources.removeEventListener(ResourceEvent.ITEM_LOAD_ERROR, this._onError, this);
    for (const request of waiting) {
      try {
        request.finish(data ?? null);
      } catch (error) {
        reportError(error, path);
      }
    }
  }

  private _onError({ data }: GameEvent<ItemFailure>): void {
    const path = data!.item.name;
    // Other failed paths are left to `_complete`, which answers them with null.
    const isRetried = [PATH_CHECK, PATH_CHECK_MC1, PATH_CHECK_MC2].some((mark) => path.includes(mark));
    if (!isRetried || !this.cacheLoads.has(path)) return;
    Output.print(OutputType.Error, path, ' not find this url! Loading Failed');
    this.reloadIOErrorURLS.push(path, path);
    this.noteFailure(path);
    // Only the first path on the list starts the timer; `_retry` renews it while paths are left.
    if (this.reloadIOErrorURLS.length === 1) this._scheduleRetry();
  }

  private _scheduleRetry(): void {
    TimerManager.ins().doFrame(RETRY_FRAMES, 1, this._retry, this);
  }

  /** The latest failures first. */
  private _retry(): void {
    for (const path of this.reloadIOErrorURLS.getList().reverse().slice(0, RETRIES_AT_ONCE)) {
      resources.destroyRes(path);
      // Taken off before the new request, so that another failure puts the path back at the end of
      // the list.
      this.reloadIOErrorURLS.del(path);
      // The type and priority of the earliest waiter hold for the retry, as they did for the first
      // request.
      const first = this.cacheLoads.get(path)?.[0];
      if (first) this._request(path, first.type, first.frist);
    }
    if (this.reloadIOErrorURLS.length) this._scheduleRetry();
  }
}
