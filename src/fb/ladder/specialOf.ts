import type { FightType } from '../../battle/constants/FightType';
import type { Attribute } from '../../core/attr/AttributeData';
import { specialAttributeTypes } from '../../fight/hud/top/specialAttributes';

/** Those attributes of a floor that count most in its kind of battle. */
export function specialOf(kind: FightType, attributes: readonly Attribute[] = []): Attribute[] {
  const types = specialAttributeTypes(kind);
  return attributes.filter(({ type }) => types.includes(type));
}
