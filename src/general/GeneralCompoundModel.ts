import { BaseSystem } from '../core/registry/BaseSystem';
import type { GeneralModel } from './GeneralModel';

/** Generals put together from pieces. */
export class GeneralCompoundModel extends BaseSystem {
  constructor(protected readonly generals: GeneralModel) {
    super();
  }
}
