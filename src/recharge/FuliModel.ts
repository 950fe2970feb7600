import { BaseSystem } from '../core/registry/BaseSystem';

/** The welfare page. */
export class FuliModel extends BaseSystem {
  /** Absent until the server has told; the first entry of `shake` is how often the gold tree was shaken today. */
  FuliData: { shake: number[] } | undefined;
}
