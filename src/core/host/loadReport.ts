/*
 * Passes the name of each resource that fails to load to one callback, from `watchLoads` until
 * `unwatchLoads`.
 */
import { type ItemFailure, ResourceEvent, resources } from '../../engine/res/ResourceManager';

/**
 * Kept because removal needs the same function; while set, further `watchLoads` calls are ignored.
 */
let report: ((event: { data: ItemFailure }) => void) | undefined;

/** Tells of every resource that fails to load during start-up. */
export function watchLoads(tell: (resource: string) => void): void {
  if (report) return;
  report = ({ data }) => {
    console.log(`load error => ${data.item.name}`);
    tell(data.item.name);
  };
  resources.addEventListener(ResourceEvent.ITEM_LOAD_ERROR, report);
}

export function unwatchLoads(): void {
  if (report) resources.removeEventListener(ResourceEvent.ITEM_LOAD_ERROR, report);
  report = undefined;
}
