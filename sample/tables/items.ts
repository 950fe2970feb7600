import type { Sample } from '../types';

export const ItemConfig: Sample<'ItemConfig'> = {
  200001: { id: 200001, type: 1, quality: 1, icon: '200001', level: 1, name: '粮草', desc: '行军所需。' },
};
