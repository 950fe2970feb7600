/** A resource as its waiters get it: `data` is null when it does not exist. */
export class ResLoadData<T = unknown> {
  data: T | null = null;

  constructor(readonly path: string) {}

  setData(data: T | null): void {
    this.data = data;
  }
}

// biome-ignore lint/suspicious/noExplicitAny: the parameters after the data are the caller's
export type LoadCallback = (data: ResLoadData<any>, ...params: any[]) => void;

/** A callback that waits for a path. */
export class ResLoadItemInside {
  readonly data: ResLoadData;

  constructor(
    path: string,
    private back: LoadCallback | undefined,
    private param: unknown[] | undefined,
    private thisObject: unknown,
    readonly type: string | undefined,
    /** Whether to load it before everything that is loaded in groups. */
    readonly frist: boolean,
  ) {
    this.data = new ResLoadData(path);
  }

  /** The data becomes the first of the caller's parameters. */
  finish(data: unknown): void {
    this.data.setData(data);
    const { back, param = [], thisObject } = this;
    this.back = this.param = this.thisObject = undefined;
    param.unshift(this.data);
    back?.apply(thisObject, param as Parameters<LoadCallback>);
  }
}
