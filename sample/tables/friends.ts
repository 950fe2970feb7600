/*
 * One fixed row of numbers for friends, with nothing computed.
 */
import type { Sample } from '../types';

export const FriendBaseConfig: Sample<'FriendBaseConfig'> = {
  givecoin: 20,
  receivecoin: 20,
  fanscount: 100,
  blacklist: 50,
};
