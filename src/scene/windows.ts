/** The windows of this folder, known by these names to everybody. */
export { ChangeLinerWin } from './ui/ChangeLinerWin';
