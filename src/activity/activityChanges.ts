import { MessageDef } from '../core/events/MessageDef';

/** After these events another activity may be open: its end comes without news, and some wait for a level. */
export const activityChanges: readonly MessageDef[] = [
  MessageDef.ACTIVITY_UPDATE,
  MessageDef.ACTIVITY_CLOSE,
  MessageDef.LEVEL_CHANGE,
];
