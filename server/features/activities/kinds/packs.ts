import { activityKind } from '../kind';

const packs = activityKind({
  type: 1,
  idKey: 'id',
  samples: [{ id: 103, show: { actGroup: 1005, openLV: 32 }, rows: [1, 2, 3].map((index) => ({ index })) }],
});

export const kinds = [packs];
