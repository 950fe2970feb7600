import { activityKind } from '../kind';

const rows = [1, 2, 3].map((index) => ({ index, condition: { value: index } }));

const taskGift = activityKind({
  type: 3,
  idKey: 'id',
  samples: [{ id: 301, show: { ischarge: true, openLV: 10 }, rows }],
});

const dailyGift = activityKind({
  type: 19,
  samples: [{ id: 1901, show: { ischarge: true, openLV: 14 }, rows: [{ index: 1, icon: 'ui_zjm_syth' }] }],
});

export const kinds = [taskGift, dailyGift];
