/*
 * Joins the counted page with rows that have text titles and level limits. CountedPage makes the
 * entries and orders them; the skin only names the row class that draws them.
 */
import { skinned } from '../../../../engine/ui/skin';
import { activityRows, activitySkin } from '../../../../shared/activities/activitySkins';
import type { ActivityType79Data, GiftRow } from '../ActivityType79Data';
import { ActivityType79Item2 } from './ActivityType79Item2';
import { CountedPage } from './CountedPage';

const ActivityType79Skin2 = activitySkin('ActivityType79Skin2', activityRows(ActivityType79Item2));

/** Packs for money, some of them for higher levels. */
export class ActivityType79Panel2 extends skinned(CountedPage<GiftRow, ActivityType79Data>, ActivityType79Skin2) {}
