import { ActivityBaseData } from '../../data/ActivityBaseData';

/** Nothing but its times matters. */
export class ActivityType60Data extends ActivityBaseData {}
