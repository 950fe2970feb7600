import { BaseClass } from '../registry/BaseClass';

/** Music and sounds. */
export class SoundManager extends BaseClass {}
