import { skinned } from '../../../../engine/ui/skin';
import { activityRowSkin } from '../../../../shared/activities/activitySkins';
import { PackRow } from './PackRow';

const THJXItemSkin = activityRowSkin('THJXItemSkin');

/** A single pack of the day. */
export class THJXItem extends skinned(PackRow, THJXItemSkin) {}
