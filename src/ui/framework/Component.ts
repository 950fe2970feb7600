import { Component as UIComponent } from '../../engine/ui/Component';
import { stageListening } from './listening';

/** Base of free components such as show panels and small buttons. Take listeners in `addEvents`. */
export class Component extends stageListening(UIComponent) {}
