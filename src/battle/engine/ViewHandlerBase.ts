import { EventDispatcher } from '../../engine/base/events';

/** Base of what works for one map as long as that map is shown. */
export abstract class ViewHandlerBase extends EventDispatcher {
  addEvents(): void {}

  delEvents(): void {}

  clean(): void {}

  destory(): void {}
}
