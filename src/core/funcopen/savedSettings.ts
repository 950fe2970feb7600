/** Flags of the settings that the server keeps for the client. */
export enum SaveData {
  /** The offer of the god pie does not open by itself. */
  SAVE_GOD_PIE = 0,
  /** Equipment in the bag is smelted at once. */
  SAVE_BAG_RONG_LIAN = 3,
  /** No sound. */
  SAVE_SYSTEM_SETTING_SY = 4,
  SAVE_SYSTEM_SETTING_YX = 5,
  SAVE_SYSTEM_SETTING_OTHER_PLAYER = 13,
  SAVE_SYSTEM_SETTING_ZDSD2 = 15,
  /** Requests of strangers for friendship, and their messages, are refused. */
  SAVE_RUFUSEFEI = 17,
  SAVE_RUFUSECHAR = 18,
}
