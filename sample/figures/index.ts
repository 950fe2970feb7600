export { drawClip as clipFiles } from './clips/clip';
export { ARMATURE, drawPoses, figureFiles } from './figure';
