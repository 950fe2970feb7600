import { MessageDef } from '../../core/events/MessageDef';

/**
 * The events after which other activities may be open. No message says that one has ended, and some wait for a level.
 */
export const activityChanges: readonly MessageDef[] = [
  MessageDef.ACTIVITY_UPDATE,
  MessageDef.ACTIVITY_CLOSE,
  MessageDef.LEVEL_CHANGE,
];
