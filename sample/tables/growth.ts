import type { Sample } from '../types';

export const GuardSkinConfig: Sample<'GuardSkinConfig'> = {
  1: {
    name: '灵狐',
    quality: 3,
    pid: 'hu_1',
    itemid: [{ id: 200003 }],
    additionDesc: '全队攻击提升|C:0x58bc58&T:[2]%|',
  },
  2: {
    name: '玄武',
    quality: 4,
    pid: 'gui_1',
    itemid: [{ id: 200003 }],
    additionDesc: '全队防御提升|C:0x58bc58&T:[2.5]%|',
  },
};
export const HaloSkinConfig: Sample<'HaloSkinConfig'> = {
  1: {
    name: '莲华',
    quality: 3,
    pid: 'lian_1',
    combination: 1,
    itemid: [{ id: 200003 }],
    additionDesc: '生命提升|C:0x58bc58&T:[3]%|',
  },
};
export const ArrayBasicsConfig: Sample<'ArrayBasicsConfig'> = {
  1: {
    name: '八门金锁阵',
    quality: 4,
    icon: '200003',
    pid: 'zhen_1',
    scene: ['zhen_1_xia', 'zhen_1_shang'],
    additionDesc: '伤害减免|C:0x58bc58&T:[1]%|',
  },
};
export const GuardBaseConfig: Sample<'GuardBaseConfig'> = { headid: 200003 };
export const HaloBaseConfig: Sample<'HaloBaseConfig'> = { headid: 200003 };
export const WeaponGodBaseConfig: Sample<'WeaponGodBaseConfig'> = { headid: 200003 };
