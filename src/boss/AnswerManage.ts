import { BaseSystem } from '../core/registry/BaseSystem';

/** The questions of the quiz and the results. */
export class AnswerManage extends BaseSystem {}
