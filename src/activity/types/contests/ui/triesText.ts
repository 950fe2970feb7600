/*
 * Words the number of tries left, with the number itself in colour, for the panels of both
 * contests.
 */
import { StringUtils } from '../../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import type { TextRun } from '../../../../engine/text/run';

const highlight = 0x4aff64;

export const triesText = (count: number): TextRun[] =>
  TextFlowMaker.generateTextFlow(`剩余次数：${StringUtils.addColor(count, highlight)}`);
