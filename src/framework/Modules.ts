import type { BaseController } from './BaseController.ts';
import type { ControllerConst } from './ids/ControllerConst.ts';

/**
 * The controller's class for each module id. Every controller's file adds itself, else it can't be registered:
 *
 *     declare module './Modules.ts' {
 *       interface Modules {
 *         [ControllerConst.Shop]: ShopController;
 *       }
 *     }
 */
// biome-ignore lint/suspicious/noEmptyInterface: the modules fill it
export interface Modules {}

export type ModuleId = (typeof ControllerConst)[keyof typeof ControllerConst];

export type ControllerOf<Id extends ModuleId> = Id extends keyof Modules ? Modules[Id] : BaseController;

export type ModelOf<Id extends ModuleId> = ControllerOf<Id>['model'];

/** The id of a module with the class of its controller. */
export type ModuleEntry = {
  [Id in keyof Modules]: readonly [module: Id, controller: new () => Modules[Id] & BaseController];
}[keyof Modules];
