import { recall, remember } from './settings';

/** The launch switches that are simply on or off; `webcome` is on unless it is switched off. */
export const switchNames = [
  'activationCode',
  'bindPhone',
  'checkMsgLct',
  'cuServer',
  'custionServer',
  'follow',
  'guide',
  'invitation',
  'isStore',
  'isSwitchAccount',
  'notHideHurtNum',
  'notImgFormat',
  'online',
  'qqGroup',
  'realName',
  'share',
  'shareAchien',
  'smallSys',
  'store',
  'unCFExec',
  'unPeload',
  'unRecharge',
  'useCache',
  'useKTX',
  'webcome',
] as const;

/** What a platform usually offers, until a tester chooses. */
const usual = { activationCode: true, qqGroup: true, bindPhone: true };

/** The client config of the launch options: any switch may be set, also those that take a value. */
export const switches = recall<Record<string, unknown>>('switches', usual);

export function setSwitch(name: string, on: boolean): void {
  switches[name] = on;
  remember('switches', switches);
}
