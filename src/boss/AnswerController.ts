import { BaseSystem } from '../core/registry/BaseSystem';

/** The course of the quiz. */
export class AnswerController extends BaseSystem {}
