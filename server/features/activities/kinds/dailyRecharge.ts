import { activityKind } from '../kind';

const dailyRecharge = activityKind({
  type: 2,
  samples: [{ id: 202, show: { actGroup: 1003, ischarge: true, openLV: 26 } }],
});

export const kinds = [dailyRecharge];
