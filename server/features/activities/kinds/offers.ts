import { moonFundId } from '../../../../sample/tables/funds';
import { activityKind } from '../kind';

/** While it runs, the welfare pages offer the monthly fund. No page of its own. */
const offers = activityKind({
  type: 60,
  samples: [{ id: 60, show: { ischarge: true }, rows: [{ rechargeid: moonFundId }], days: 60 }],
});

export const kinds = [offers];
