import { moonFundId } from '../../../../sample/tables/funds';
import { activityKind } from '../kind';

/** The welfare pages offer the monthly fund, and pay it to its buyers, while this runs: it has no end. */
const offers = activityKind({
  type: 60,
  samples: [{ id: 60, show: { ischarge: true }, rows: [{ rechargeid: moonFundId }] }],
});

export const kinds = [offers];
