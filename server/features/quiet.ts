import type { Feature } from '../game/feature';

const nothing = () => undefined;

/**
 * What every client asks on entering about things of which there is nothing to tell yet: nobody has learnt, applied,
 * won, invited or sent anything there. Whoever builds one of them takes its line from here.
 */
export const quiet: Feature = {
  requests: {
    cs_platform_award_info: nothing,
    cs_platform_invite_base: nothing,
    cs_platform_invite_from: nothing,
  },
};
