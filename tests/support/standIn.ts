import { App } from '#framework/App.ts';
import { BaseController, type ModuleFunction } from '#framework/BaseController.ts';

/** In the place of a whole module, for tests of one piece alone: its model, and functions by their ids. */
export function standIn(module: number, model: object, functions: Readonly<Record<number, ModuleFunction>> = {}) {
  const controller = new BaseController();
  controller.model = model;
  for (const [id, handler] of Object.entries(functions)) controller.registerFunc(Number(id), handler);
  App.ControllerManager.unregister(module);
  App.ControllerManager.register(module, controller);
  return controller;
}
