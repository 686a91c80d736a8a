import { Log } from '#engine/Log.ts';
import { ControllerManager } from './ControllerManager.ts';
import type { ControllerConst } from './ids/ControllerConst.ts';
import { typeName } from './kit/typeName.ts';

// biome-ignore lint/suspicious/noExplicitAny: functions of every form are bound to ids
export type ModuleFunction = (...args: any[]) => any;

/**
 * The id of a module's function. A plain number does: then arguments and result are not checked. A constant that tells
 * its module and its function's form has all its calls checked, in every module:
 *
 *     type FunctionId<Form> = FunctionOf<'Pack', Form>;
 *     export const PackConst = {
 *       ITEM_USE_REQ: 4 as FunctionId<(item: number, count: number) => void>,
 *       ITEM_USE_RES: 5,
 *     };
 */
export type FunctionId<Type extends ModuleFunction = ModuleFunction> = number & { readonly form?: Type };

type ModuleName = keyof typeof ControllerConst;

/** The id of a function that only the named module has. */
export type FunctionOf<Module extends ModuleName, Form> = number & { readonly form?: Form; readonly module?: Module };

type NameOf<Id extends number> = {
  [Name in ModuleName]: (typeof ControllerConst)[Name] extends Id ? Name : never;
}[ModuleName];

/** What the module with that id can be asked for: functions of its own, and those that several modules have. */
export type AskedOf<Id extends number, Type extends ModuleFunction = ModuleFunction> = FunctionId<Type> & {
  readonly module?: NameOf<Id>;
};

/**
 * Base of the controllers. Its constructor does all the work of a subclass: it makes the proxy and the model, registers
 * the views and binds the module's functions.
 */
// biome-ignore lint/suspicious/noExplicitAny: a module without a model, or one that does not say which
export class BaseController<Model = any> {
  /** Replaced at every login and reconnect, so ask for it anew instead of keeping it. */
  declare model: Model;

  private readonly _messages = new Map<number, { readonly handler: ModuleFunction; readonly owner: unknown }>();

  /** A later binding of the same id replaces the earlier one. */
  registerFunc<Type extends ModuleFunction>(id: FunctionId<Type>, handler: Type, owner: unknown = this): void {
    this._messages.set(id, { handler, owner });
  }

  hasFunc(id: number): boolean {
    return this._messages.has(id);
  }

  /** Nothing when no function has that id, or when it fails. */
  applyFunc<Type extends ModuleFunction = ModuleFunction>(
    id: FunctionId<Type>,
    ...args: Parameters<Type>
  ): ReturnType<Type> | undefined {
    const bound = this._messages.get(id);
    if (!bound) {
      Log.trace('消息', id, '不存在侦听', typeName(this));
      return undefined;
    }
    try {
      return bound.handler.apply(bound.owner, args);
    } catch (error) {
      Log.warn(`Function ${id} of ${typeName(this)} failed:`, error);
      return undefined;
    }
  }

  applyControllerFunc<Id extends number, Type extends ModuleFunction = ModuleFunction>(
    module: Id,
    id: AskedOf<Id, Type>,
    ...args: Parameters<Type>
  ): ReturnType<Type> | undefined {
    return ControllerManager.getInstance().applyFunc(module, id, ...args);
  }
}
