import type { Attribute } from '../core/attr/AttributeData';
import { GG } from '../core/registry/GG';
import type { EquipsData } from '../shared/player/EquipsData';
import { ForgeType } from './constants/ForgeType';
import type { AttributeBlock } from './pieceDetails';

/** What forging has added to one of the role's slots. */
export function forgedBlocks(slot: number, { strengthen, refine }: EquipsData): AttributeBlock[] {
  const steps = [
    ['强化属性:', strengthen, ForgeType.BOOST],
    ['精炼属性:', refine, ForgeType.REFINE],
  ] as const;
  return steps.flatMap(([title, level, kind]) => {
    const row = level > 0 ? GG.ForgeModel.GetForgeConfigByPos(slot, level, kind) : undefined;
    const attributes = (row?.attr ?? []) as readonly Attribute[];
    return attributes.length ? { title, attributes } : [];
  });
}
