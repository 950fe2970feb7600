import { slotOf } from './fields';
import { actionLayout, chapterRewardLayout, enhanceLayout, itemLayout, monsterLayout, refineLayout } from './layouts';
import { recordOf } from './record';
import type { Attrs, Reward } from './structs';

export class ActionDesConfig extends recordOf(actionLayout) {}

export class MonstersConfig extends recordOf(monsterLayout) {}

export class ChapterRewardConfig extends recordOf(chapterRewardLayout) {}

const RELATION_COUNT = slotOf(Object.keys(itemLayout).indexOf('relationcount'));

export class ItemConfig extends recordOf(itemLayout) {
  get relationcount(): Reward | undefined {
    return this.ToObject('relationcount', this._relationcount);
  }

  _relationcount(view?: Reward): Reward | undefined {
    return this._rewardAt(RELATION_COUNT, view);
  }
}

const ATTR = slotOf(Object.keys(enhanceLayout).indexOf('attr'));

export class EnhanceAttrConfig extends recordOf(enhanceLayout) {
  get attr(): readonly Attrs[] {
    return this.ToArr('attr', (index) => this._attr(index)!, this.attrLength);
  }

  _attr(index: number, view?: Attrs): Attrs | undefined {
    return this._attrsAt(ATTR, index, view);
  }

  attrLength(): number {
    return this._listLength(ATTR);
  }
}

export class RefineAttrConfig extends recordOf(refineLayout) {
  get attr(): readonly Attrs[] {
    return this.ToArr('attr', (index) => this._attr(index)!, this.attrLength);
  }

  _attr(index: number, view?: Attrs): Attrs | undefined {
    return this._attrsAt(ATTR, index, view);
  }

  attrLength(): number {
    return this._listLength(ATTR);
  }
}

/** The classes of the tables whose rows are binary records, by table name. */
export const recordClasses = {
  ActionDesConfig,
  MonstersConfig,
  EnhanceAttrConfig,
  RefineAttrConfig,
  ItemConfig,
  ChapterRewardConfig,
};

export type RecordTable = keyof typeof recordClasses;
