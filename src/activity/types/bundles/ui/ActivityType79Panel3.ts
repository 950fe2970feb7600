/*
 * Joins the counted page with rows that have picture titles. The rows come from GetShowList(), so
 * a pack whose buycondition isn't met is missing, and the free gift gets no row.
 */
import { skinned } from '../../../../engine/ui/skin';
import { activityRows, activitySkin } from '../../../../shared/activities/activitySkins';
import type { ActivityType79Data, GiftRow } from '../ActivityType79Data';
import { ActivityType79Item3 } from './ActivityType79Item3';
import { CountedPage } from './CountedPage';

const ActivityType79Skin3 = activitySkin('ActivityType79Skin3', activityRows(ActivityType79Item3));

/** Packs for money, with pictures as their titles. */
export class ActivityType79Panel3 extends skinned(CountedPage<GiftRow, ActivityType79Data>, ActivityType79Skin3) {}
