import type { Feature } from '../../game/feature';
import { missedTasks } from './missed';
import { offices } from './office';
import { dailyTargets } from './targets';
import { dailyTasks } from './tasks';

/** What a player does each day: tasks, their points and medal, his office, bounties and other targets. */
export const dailyPlay: readonly Feature[] = [dailyTasks, missedTasks, offices, dailyTargets];
