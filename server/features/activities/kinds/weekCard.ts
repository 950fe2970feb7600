import { activityKind } from '../kind';

const weekCard = activityKind({
  type: 9,
  samples: [{ id: 901, show: { actGroup: 1001, mainIcon: 'ui_zjm_czzk', ischarge: true, openLV: 24 } }],
});

export const kinds = [weekCard];
