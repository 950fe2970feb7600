/*
 * Gives each assisted hero a row with its stars, taken from the events of the dungeons, and sets
 * up the tables of activities without rows.
 */
import { assisted } from '../dungeons/events';
import type { Sample } from '../types';

/**
 * The rows go by the id inside each entry, not by its key in `assisted`; of two entries with one
 * id the later would win.
 */
export const AssistHeroConfig: Sample<'AssistHeroConfig'> = Object.fromEntries(
  Object.values(assisted).map(({ id, star }) => [id, { generals: { star } }]),
);

/** Filled by what the server tells of its activities. */
export const ActivityShowConfig: Sample<'ActivityShowConfig'> = {};
/**
 * An empty object lets a lookup by id come back undefined, where reading from an undefined table
 * would throw.
 */
export const ActivityType1Config = {};
export const ActivityType2Config = {};
export const ActivityType3Config = {};
export const ActivityType4Config = {};
export const ActivityType5Config = {};
export const ActivityType6Config = {};
export const ActivityType7Config = {};
export const ActivityType8Config = {};
export const ActivityType9Config = {};
export const ActivityType10Config = {};
export const ActivityType11Config = {};
export const ActivityType12Config = {};
export const ActivityType13Config = {};
export const ActivityType14Config = {};
export const ActivityType15Config = {};
export const ActivityType16Config = {};
export const ActivityType17Config = {};
/**
 * From here on the numbers have gaps, so these names cannot be formed by counting up.
 */
export const ActivityType19Config = {};
export const ActivityType20Config = {};
export const ActivityType21Config = {};
export const ActivityType22Config = {};
export const ActivityType58Config = {};
export const ActivityType60Config = {};
export const ActivityType62Config = {};
export const ActivityType74Config = {};
export const ActivityType79Config = {};
export const ActivityType80Config = {};
export const ActivityType81Config = {};
export const ActivityType82Config = {};
