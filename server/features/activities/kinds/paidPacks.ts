import { activityKind } from '../kind';

const paidPacks = activityKind({
  type: 79,
  idKey: 'Id',
  samples: [
    { id: 101, show: { actGroup: 1, mainIcon: 'ui_zjm_thzl_thzl', ischarge: true, openLV: 18 } },
    { id: 102, show: { actGroup: 1, ischarge: true, openLV: 22, relationJump: 4021, param: { typeText: 'RushTop' } } },
  ],
});

export const kinds = [paidPacks];
