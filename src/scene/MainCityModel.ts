import { BaseSystem } from '../core/registry/BaseSystem';

/** The main city. */
export class MainCityModel extends BaseSystem {
  /** 1 while treasure boxes fall. */
  protected boxActState = 0;

  get BoxActState(): number {
    return this.boxActState;
  }
}
