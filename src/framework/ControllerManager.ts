import { clock } from '#engine/clock.ts';
import { Log } from '#engine/Log.ts';
import type { AskedOf, BaseController, ModuleFunction } from './BaseController.ts';
import type { BaseModel } from './BaseModel.ts';
import { ControllerConst } from './ids/ControllerConst.ts';
import { attempt } from './kit/attempt.ts';
import { BaseClass } from './kit/BaseClass.ts';
import { typeName } from './kit/typeName.ts';
import type { ControllerOf, ModelOf, ModuleId, Modules } from './Modules.ts';

/** A module call that takes longer is logged. */
const slow = 15;

/** All modules by their ids (`ControllerConst`). Through it every part of the client calls any of them. */
export class ControllerManager extends BaseClass {
  private readonly _modules = new Map<number, BaseController>();

  /** The first controller of an id stays. */
  register<Id extends keyof Modules>(module: Id, controller: Modules[Id] & BaseController): void {
    if (!this._modules.has(module)) this._modules.set(module, controller);
  }

  unregister(module: number): void {
    this._modules.delete(module);
  }

  isExists(module: number): boolean {
    return this._modules.has(module);
  }

  getController<Id extends ModuleId>(module: Id): ControllerOf<Id> | undefined {
    return this._modules.get(module) as ControllerOf<Id> | undefined;
  }

  getControllerModel<Id extends ModuleId>(module: Id): ModelOf<Id> | undefined {
    return this._modules.get(module)?.model;
  }

  /** Nothing when there is no such module or function, or when it fails. */
  applyFunc<Id extends number, Type extends ModuleFunction = ModuleFunction>(
    module: Id,
    id: AskedOf<Id, Type>,
    ...args: Parameters<Type>
  ): ReturnType<Type> | undefined {
    const controller = this._modules.get(module);
    if (!controller) {
      Log.trace('模块', module, '不存在');
      return undefined;
    }
    const start = clock.now();
    const result = controller.applyFunc(id, ...args);
    const cost = Math.round(clock.now() - start);
    if (cost > slow) Log.warn(`调用[${module}]模块[${id}]方法超时，cost=${cost}ms > ${slow}ms`);
    return result;
  }

  /** Gives every module but the login a fresh model. After a lost connection it has the same lord as the old one. */
  resetModel(isSameLord = false): void {
    for (const [module, controller] of [...this._modules].sort(([a], [b]) => a - b)) {
      const old: BaseModel | undefined = controller.model;
      if (module === ControllerConst.Login || !old) continue;
      try {
        // What the server has spoiled may fail to clear itself, and has to go all the more.
        attempt(`Clearing ${typeName(old)}`, () => old.clear());
        const model = new (old.constructor as new (controller: BaseController) => BaseModel)(controller);
        controller.model = model;
        if (isSameLord) attempt(`Taking over ${typeName(old)}`, () => model.takeOver(old));
      } catch (error) {
        Log.error(`${typeName(old)} could not be renewed:`, error);
      }
    }
  }

  clear(): void {
    this._modules.clear();
  }
}
