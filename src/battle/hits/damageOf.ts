import type { MapModelBase } from '../models/MapModelBase';
import { type EntityDamageMessage, SCEntityDamage } from './SCEntityDamage';

/** A hit as it is shown; nothing when one of the two is gone. */
export function damageOf(message: EntityDamageMessage, model: MapModelBase): SCEntityDamage | undefined {
  const attacker = model.findDataByID(message.handler ?? 0);
  const target = model.findDataByID(message.target ?? 0);
  if (!attacker || !target) return undefined;
  return SCEntityDamage.create(message, attacker.isSelf, attacker.isPlayer(), target.isSelf, target.isPlayer());
}
