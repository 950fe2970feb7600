import type { FightType } from '../../battle/constants/FightType';
import { GG } from '../../core/registry/GG';
import { GameScene } from '../../scene/map/GameScene';
import { BaseEuiView } from '../../ui/framework/BaseEuiView';
import { GameMapChildType } from '../../ui/framework/mapHost';

/** Base of windows that belong to the maps. */
export class FightUIBase extends BaseEuiView {
  /** Kinds of battles in which the window stays closed. */
  protected readonly m_fightTypes: FightType[] = [];

  constructor() {
    super();
    this.initIgnoreFightTypes();
  }

  /** Hook: fills `m_fightTypes`. */
  protected initIgnoreFightTypes(): void {}

  protected addFightType(type: FightType): void {
    this.m_fightTypes.push(type);
  }

  protected checkIsShow(): boolean {
    const type = GG.getFightModel()?.getFightType();
    return GameScene.GetCurMap() !== GameMapChildType.Fight || type === undefined || !this.m_fightTypes.includes(type);
  }
}
