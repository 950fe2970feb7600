/** What game masters let the client write to the console. */
export const LogController = {
  /** How many figures there are. */
  AvatarViewLog: false,
  /** How many clips wait for their next use. */
  MovieClipLog: false,
  ThingInfoLog: false,
  ThingMoveBaseLog: false,
  TagRedLog: false,

  /** All on, or all off again. */
  updateLogOff(): void {
    const isOn = !LogController.AvatarViewLog;
    for (const name of ['AvatarViewLog', 'MovieClipLog', 'ThingInfoLog', 'ThingMoveBaseLog', 'TagRedLog'] as const) {
      LogController[name] = isOn;
    }
  },
};
