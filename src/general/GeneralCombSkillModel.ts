import { BaseSystem } from '../core/registry/BaseSystem';
import type { GeneralModel } from './GeneralModel';

/** Skills of generals that fight together. */
export class GeneralCombSkillModel extends BaseSystem {
  constructor(protected readonly generals: GeneralModel) {
    super();
  }
}
