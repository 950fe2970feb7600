/*
 * Joins the counted page with the rows for a choice of packs. The base lists a bought pack first
 * while its reward waits and last once it was taken. Only the colour of the remaining time is
 * changed here.
 */
import { skinned } from '../../../../engine/ui/skin';
import { activityRows, activitySkin } from '../../../../shared/activities/activitySkins';
import type { ActivityType81Data, ChoiceRow } from '../ActivityType81Data';
import { ActivityType81Item } from './ActivityType81Item';
import { CountedPage } from './CountedPage';

const ActivityType81Skin = activitySkin('ActivityType81Skin', activityRows(ActivityType81Item));

/** Packs for money, of which the player buys one. */
export class ActivityType81Panel extends skinned(CountedPage<ChoiceRow, ActivityType81Data>, ActivityType81Skin) {
  protected override readonly timeColor = 0x54de6a;
}
