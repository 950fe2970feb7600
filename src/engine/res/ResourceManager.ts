import { EventDispatcher } from '../base/events';
import type { PixelFormat } from '../display/textureFormats';
import { clock } from '../time/clock';
import { Catalogue, type CatalogueFile, type ResourceItem, typeOfUrl } from './Catalogue';
import { browserLoader, LoadError, type Loader } from './loader';
import { type Processor, type ProcessorHost, standardProcessors } from './processors';

export const ResourceEvent = {
  /** An item of a group has loaded or failed. Data: `GroupProgress`. */
  GROUP_PROGRESS: 'groupProgress',
  /** Every item of a group has loaded. Data: `{ group }`. */
  GROUP_COMPLETE: 'groupComplete',
  /** A group has ended, but some item failed. Data: `{ group }`. */
  GROUP_LOAD_ERROR: 'groupLoadError',
  /** An item failed to load for the first time. It may be tried again and come after all. Data: `{ item, error }`. */
  ITEM_FIRST_FAILURE: 'itemFirstFailure',
  /** An item has failed for good. Raised before its callers get their empty result. Data: `{ item, error }`. */
  ITEM_LOAD_ERROR: 'itemLoadError',
} as const;

export interface GroupProgress {
  group: string;
  loaded: number;
  total: number;
  item: ResourceItem;
}

export interface ItemFailure {
  item: ResourceItem;
  error: unknown;
}

/** One running load, which all callers share. */
interface Load {
  item: ResourceItem;
  priority: number;
  failures: number;
  isStarted: boolean;
  done: Promise<unknown>;
  finish: (data: unknown) => void;
}

const FIRST_RETRY = 200;
const SLOWEST_RETRY = 5000;

/**
 * Loads things by name or URL, each once however many ask for it, and keeps them until they are destroyed. What cannot
 * be loaded gives undefined: the promises given out here never fail.
 */
export class ResourceManager extends EventDispatcher implements ProcessorHost {
  catalogue = new Catalogue();
  /** Retries of a load that failed for a temporary reason. */
  maxRetries = 3;
  maxThreads = 5;
  /** Every URL passes through here before it is requested. */
  mapUrl: (url: string) => string = (url) => url;

  /** May choose a smaller format for a picture, by its address. */
  pixelFormatOf: (address: string) => PixelFormat | undefined = () => undefined;

  private readonly _processors = new Map(Object.entries(standardProcessors));
  private readonly _data = new Map<ResourceItem, unknown>();
  private readonly _loads = new Map<ResourceItem, Load>();
  private readonly _groupLoads = new Map<string, object>();
  private _waiting: Load[] = [];
  private _threads = 0;

  constructor(public loader: Loader = browserLoader) {
    super();
  }

  /** Adds a catalogue file; its URLs are meant below `root`. Answers whether it came. */
  async loadCatalogue(url: string, root: string): Promise<boolean> {
    const file = (await this.loadUrl(url, 'json')) as CatalogueFile | undefined;
    if (file) this.catalogue.merge(file, root);
    this.destroyRes(url);
    return file !== undefined;
  }

  /** For tests: forgets everything, and uses another loader. */
  reset(loader: Loader): void {
    this.loader = loader;
    this.catalogue = new Catalogue();
    this.mapUrl = (url) => url;
    this.pixelFormatOf = () => undefined;
    this._data.clear();
    this._loads.clear();
    this._groupLoads.clear();
    this._waiting = [];
    for (const [type, processor] of Object.entries(standardProcessors)) this._processors.set(type, processor);
  }

  getProcessor(type: string): Processor | undefined {
    return this._processors.get(type);
  }

  setProcessor(type: string, processor: Processor): void {
    this._processors.set(type, processor);
  }

  /** Whether the catalogue knows a name, be it that of a part. */
  hasRes(name: string): boolean {
    return this.catalogue.find(name) !== undefined;
  }

  /** What is loaded under a name, the name of a part, or "item#part". */
  getRes(name: string): unknown {
    const found = this.catalogue.find(name);
    return found && this._pick(found.item, name, found.part);
  }

  async loadRes(name: string, priority = 0): Promise<unknown> {
    const found = this.catalogue.find(name);
    if (!found) return undefined;
    await this._request(found.item, priority);
    return this._pick(found.item, name, found.part);
  }

  /** Loads a URL, which also becomes its name. The file's ending tells its type when none is given. */
  loadUrl(url: string, type = typeOfUrl(url), priority = 0): Promise<unknown> {
    return this._request(this.catalogue.add({ name: url, url, root: '', type }), priority);
  }

  /** Releases what is loaded under a name. Answers false when nothing is, or when it is only a part of something. */
  destroyRes(name: string): boolean {
    const item = this.catalogue.get(name);
    if (!item || !this._data.has(item)) return false;
    this.unload(item);
    return true;
  }

  /** Loads every item of a group and tells by events how it goes. Groups of higher priority overtake others. */
  async loadGroup(name: string, priority = 0): Promise<void> {
    const items = this.catalogue.groupItems(name);
    const run = {};
    // A newer load of the same group replaces this one.
    this._groupLoads.set(name, run);
    const isCurrent = () => this._groupLoads.get(name) === run;
    let loaded = 0;
    let hasFailed = false;
    const wait = async (item: ResourceItem) => {
      if ((await this._request(item, priority)) === undefined) hasFailed = true;
      loaded++;
      const progress: GroupProgress = { group: name, loaded, total: items.length, item };
      if (isCurrent()) this.dispatchEventWith(ResourceEvent.GROUP_PROGRESS, false, progress);
    };
    await Promise.all(items.map(wait));
    if (!isCurrent()) return;
    this._groupLoads.delete(name);
    const type = hasFailed ? ResourceEvent.GROUP_LOAD_ERROR : ResourceEvent.GROUP_COMPLETE;
    this.dispatchEventWith(type, false, { group: name });
  }

  // For processors.

  addressOf(item: ResourceItem): string {
    return this.mapUrl(item.root + item.url);
  }

  load(item: ResourceItem, type?: string): Promise<unknown> {
    if (type !== undefined) return this._process(item, type);
    const load = this._loads.get(item);
    // The caller's own load already takes a place in the queue: waiting for another place could block for ever.
    if (load && !load.isStarted) this._start(load);
    return load?.done ?? this._request(item, Number.POSITIVE_INFINITY);
  }

  save(item: ResourceItem, data: unknown): void {
    this._data.set(item, data);
  }

  get(item: ResourceItem): unknown {
    return this._data.get(item);
  }

  unload(item: ResourceItem): void {
    if (!this._data.has(item)) return;
    this._processors.get(item.type)?.onRemoveStart?.(this, item);
    this.remove(item);
  }

  remove(item: ResourceItem): void {
    this._data.delete(item);
  }

  find(name: string): ResourceItem | undefined {
    return this.catalogue.get(name);
  }

  add(item: ResourceItem): ResourceItem {
    return this.catalogue.add(item);
  }

  private _pick(item: ResourceItem, key: string, part: string): unknown {
    if (!part) return this._data.get(item);
    return this._processors.get(item.type)?.getData?.(this, item, key, part) ?? undefined;
  }

  private async _process(item: ResourceItem, type: string): Promise<unknown> {
    const processor = this._processors.get(type);
    if (!processor) throw new LoadError(item.url, `nothing loads the type "${type}"`, true);
    return processor.onLoadStart(this, item);
  }

  private _request(item: ResourceItem, priority: number): Promise<unknown> {
    if (this._data.has(item)) return Promise.resolve(this._data.get(item));
    let load = this._loads.get(item);
    if (!load) {
      load = { item, priority, failures: 0, isStarted: false } as Load;
      load.done = new Promise((finish) => {
        load!.finish = finish;
      });
      this._loads.set(item, load);
      this._waiting.push(load);
    }
    load.priority = Math.max(load.priority, priority);
    this._startWaiting();
    return load.done;
  }

  /** The highest priority first, then the oldest. A load within a load does not count towards the limit. */
  private _startWaiting(): void {
    this._waiting.sort((a, b) => b.priority - a.priority);
    while (this._waiting.length) {
      if (this._threads >= this.maxThreads && this._waiting[0].priority !== Number.POSITIVE_INFINITY) return;
      this._start(this._waiting[0]);
    }
  }

  private async _start(load: Load): Promise<void> {
    this._waiting = this._waiting.filter((other) => other !== load);
    load.isStarted = true;
    this._threads++;
    let data: unknown;
    let error: unknown;
    try {
      data = (await this._process(load.item, load.item.type)) ?? undefined;
    } catch (reason) {
      error = reason;
    }
    this._threads--;
    if (data === undefined) this._retryOrFail(load, error);
    else this._finish(load, data);
    this._startWaiting();
  }

  private _retryOrFail(load: Load, error: unknown): void {
    const failure: ItemFailure = { item: load.item, error };
    if (!load.failures) this.dispatchEventWith(ResourceEvent.ITEM_FIRST_FAILURE, false, failure);
    if (this._isWorthRetrying(load, error)) this._retry(load);
    else this._fail(load, failure);
  }

  private _isWorthRetrying(load: Load, error: unknown): boolean {
    return error instanceof LoadError && !error.isFinal && load.failures < this.maxRetries;
  }

  /** Waits longer after each failure, so that a server in trouble is not stormed. */
  private _retry(load: Load): void {
    const pause = Math.min(FIRST_RETRY * 2 ** load.failures++, SLOWEST_RETRY);
    clock.after(pause, () => {
      load.isStarted = false;
      this._waiting.push(load);
      this._startWaiting();
    });
  }

  private _finish(load: Load, data: unknown): void {
    this._data.set(load.item, data);
    this._loads.delete(load.item);
    load.finish(data);
  }

  private _fail(load: Load, failure: ItemFailure): void {
    this._loads.delete(load.item);
    this.dispatchEventWith(ResourceEvent.ITEM_LOAD_ERROR, false, failure);
    load.finish(undefined);
  }
}

export const resources = new ResourceManager();
