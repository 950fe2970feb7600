import type { Feature } from '../../game/feature';
import { inviting } from './invitations';
import { platformAwards } from './platformAwards';
import { redPackets } from './redPackets';

/** Rewards for what players do outside the game, on the publishing platform. */
export const hostRewards: readonly Feature[] = [platformAwards, inviting, redPackets];
