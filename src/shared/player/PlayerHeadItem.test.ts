import { expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import { startUi } from '../../ui/testing';
import { PlayerHeadItem } from './PlayerHeadItem';

test('a head that is used again shows nothing of the player before', () => {
  startUi();
  setTables({ ChangeAvatarConfig: { 0: { icon: 'plain' }, 3: { icon: 'golden' } } });
  const head = new PlayerHeadItem();
  const shown = (sex: number, frame?: number | null) => {
    head.SetHeadInfo(sex, frame);
    return [head.headIcon.source, head.headKuang.source];
  };
  expect(shown(1, 3)).toEqual(['ui_zjm_nvzj', 'golden']);
  expect(shown(0, null)).toEqual(['ui_zjm_nanzj', 'golden']);
  expect(shown(0, 99)).toEqual(['ui_zjm_nanzj', 'ui_zjm_txk']);
  expect(shown(-1)).toEqual(['ui_wjfb_jiahao', 'plain']);
  expect(shown(2)).toEqual([null, 'plain']);
  head.SetHeadGray(true);
  head.SetHeadGray(false);
  expect([head.headIcon.filters, head.headKuang.filters]).toEqual([null, null]);
});
