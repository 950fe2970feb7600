import { clock } from '../../engine/time/clock';

export enum OutputType {
  Error = 0,
}

const typeNames = ['日志', '警告', '错误', '战斗', '特效', '加载', '伤害', 'S2C', 'C2S'];

/** Log lines with the time since start. */
export class Output {
  static print(type: OutputType, ...parts: unknown[]): void {
    if (type === OutputType.Error) console.log([typeNames[type], ...parts, clock.now].join(' '));
  }

  /** Does nothing: these lines are for debugging, and switched off. */
  static log(_type: OutputType, _owner: unknown, ..._parts: unknown[]): void {}
}
