/*
 * Checks paths and names that are derived rather than just joined: map tiles put the row before
 * the column, and head ids carry the sex in their last digit.
 */
import { describe, expect, it } from 'vitest';
import { ResDataPath as paths } from './ResDataPath';

// Code 23 without a sex splits into 2 and 3; job 0 becomes 1.
describe('asset paths', () => {
  it.each([
    [paths.GetMapPath('m', 2, 3, true), 'resource/assets/map/m/image/3_2.jpg'],
    [paths.GetMapPath('m', 2, 3, false), 'resource/assets/map/m/image/3_2.png'],
    [paths.GetDragonBonesZip('a'), 'resource/assets/dragonbones/a/a.dzf'],
    [paths.GetSelfEft('one', 'x'), paths.GetSelfEft('other', 'x')],
    [paths.GetHeadMiniImgName(23), 'ui_head_mini_icon_23'],
    [paths.GetHeadMiniImgName(0, 0), 'ui_head_mini_icon_10'],
    [paths.GetHeadMiniImgNameById(1230), 'ui_zjm_ntxz'],
    [paths.GetHeadMiniImgNameById(1231), 'ui_zjm_zntx'],
    [paths.GetItemQualityName(5), 'tyzy_DJK7'],
    [paths.GetItemQualityName(8), 'tyzy_DJK6'],
    [paths.GetHeadFrameName(1), ''],
  ])('%s', (path, expected) => {
    expect(path).toBe(expected);
  });
});
