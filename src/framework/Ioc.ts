import type { AnyClass } from '#engine/classes.ts';
import { App } from './App.ts';
import type { BaseController, ModuleFunction } from './BaseController.ts';

interface Declared {
  readonly id: number;
  readonly method: ModuleFunction;
}

/**
 * What the decorators have declared, by the metadata that those of one class share. That of the class itself runs last.
 */
const declared = new Map<unknown, Declared[]>();

/**
 * Another way to bind a controller's functions to their ids:
 *
 *     @Ioc.MVC
 *     class ChatController extends BaseController {
 *       @Ioc.Listener(ChatConst.CHAT_MSG_RES)
 *       chatMsgRes(message: ServerMessage): void { ... }
 *     }
 */
export const Ioc = {
  Listener:
    (id: number) =>
    (method: ModuleFunction, { metadata }: ClassMethodDecoratorContext): void => {
      declared.set(metadata, [...(declared.get(metadata) ?? []), { id, method }]);
    },

  /** What the class declares is bound after its constructor has run. */
  MVC<Type extends AnyClass>(type: Type, { metadata }: ClassDecoratorContext): Type {
    for (const { id, method } of declared.get(metadata) ?? []) App.setListener(type, id, method);
    return new Proxy(type, {
      construct(target, args, newTarget) {
        const controller: BaseController = Reflect.construct(target, args, newTarget);
        for (const [id, methods] of Object.entries(App.getListeners(type))) {
          for (const method of methods) controller.registerFunc(Number(id), method, controller);
        }
        return controller;
      },
    });
  },
};
