import { CommonUtils } from '../../../../core/helpers/CommonUtils';
import { StringUtils } from '../../../../core/text/StringUtils';
import type { ActivityType4Data } from '../ActivityType4Data';

const golden = 0xfdbe50;

/** What somebody is ranked by, as rich text. */
export const scoreText = (data: ActivityType4Data, value: number): string =>
  `${data.GetRankText()}：${StringUtils.addColor(CommonUtils.overLength(value), golden)}`;

/** The same for a place of the ranking, which may be a secret. */
export function placeText(data: ActivityType4Data, place: number): string {
  if (data.IsHideNumber()) return `${data.GetRankText()}：${StringUtils.addColor('???', golden)}`;
  const ranked = data.GetRankData(place);
  return ranked ? scoreText(data, ranked.count ?? 0) : '暂无数据';
}

export const ownPlaceText = (place: number): string => `我的排名：${StringUtils.addColor(place || '未上榜', golden)}`;
