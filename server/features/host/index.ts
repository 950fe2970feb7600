import type { Feature } from '../../game/feature';
import { hostActions } from './actions';
import { inviting } from './invitations';
import { platformAwards } from './platformAwards';
import { redeemCodes } from './redeemCodes';
import { redPackets } from './redPackets';

/** Rewards for what players do outside the game, on the publishing platform and elsewhere. */
export const hostRewards: readonly Feature[] = [platformAwards, inviting, hostActions, redeemCodes, redPackets];
