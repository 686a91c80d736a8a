/*
 * Tries out text templates, calls of a controller's functions, the change of models at a login,
 * news to open views and functions bound by decorators. `BoatModel` and `BoatController` are a
 * small pair made for this, and `cleared` shows which models were cleared. Singletons are
 * forgotten before each test, so registrations don't carry over. The log is collected in `logged`
 * and compared as a whole, so one entry too many fails as well.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { registerClass } from '#engine/classes.ts';
import { clock } from '#engine/clock.ts';
import { Log } from '#engine/Log.ts';
import { standInController } from '#tests/support/standIn.ts';
import { App } from './App.ts';
import { BaseController } from './BaseController.ts';
import { BaseModel } from './BaseModel.ts';
import { Ioc } from './Ioc.ts';
import { ControllerConst } from './ids/ControllerConst.ts';
import { BaseClass, forgetInstances } from './kit/BaseClass.ts';

let logged: unknown[][];
let stop: (() => void)[];

beforeEach(() => {
  forgetInstances();
  App.readyNotify = false;
  logged = [];
  stop = [clock.takeOver(), Log.listen(({ level, values }) => logged.push([level, ...values]))];
});
afterEach(() => {
  for (const each of stop) each();
});

// Placeholders are filled one after another, each only at its first place, so an argument may
// bring in the next one. '{0} {1}' with '{1}' and 'b' becomes '{1} {1}' and then 'b {1}'.
// Arguments go in literally: `$&` has no special meaning, and the 6 finds no {2}.
test.each<[string, unknown[], string]>([
  ['', ['x'], '{7}'],
  ['{0} and {0}', ['a'], 'a and {0}'],
  ['{1} before {0}', ['a', 'b'], 'b before a'],
  ['{0} {1}', ['{1}', 'b'], 'b {1}'],
  ['costs {0}', ["$& $' {1}", 5, 6], "costs $& $' 5"],
])('"%s" with %j reads "%s"', (text, args, expected) => {
  App.localStrings = { 7: text };
  expect(App.tr(7, ...args)).toBe(expected);
});

const BoatConst = { FAIL: 3, SLOW: 4 } as const;

class BoatModel extends BaseModel {
  speed = 0;
  override clear(): void {
    cleared.push(this.speed);
  }
}
/**
 * Not reset before each test: a test that has models cleared must set it first, or `push` fails.
 */
let cleared: number[];

class BoatController extends BaseController<BoatModel> {
  constructor() {
    super();
    this.model = new BoatModel(this);
    this.registerFunc(BoatConst.FAIL, () => {
      throw new Error('broken');
    });
    // Moves the clock that was taken over, so the call seems to last `cost` milliseconds without
    // any waiting.
    this.registerFunc(BoatConst.SLOW, (cost: number) => clock.advance(cost));
  }
}

test('calls of what does not exist or fails give nothing and are logged', () => {
  const modules = App.ControllerManager;
  modules.register(ControllerConst.Boat as never, new BoatController() as never);
  // The second registration changes nothing: the log below still names `BoatController`, and its
  // functions answer.
  modules.register(ControllerConst.Boat as never, new BaseController() as never);
  const call = (module: number, id: number, cost?: number) => modules.applyFunc(module, id, cost);
  expect([call(1, 1), call(ControllerConst.Boat, 99), call(ControllerConst.Boat, BoatConst.FAIL)]).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
  // 15 ms are still allowed and leave no entry. Only the call of 16 ms is logged.
  call(ControllerConst.Boat, BoatConst.SLOW, 15);
  call(ControllerConst.Boat, BoatConst.SLOW, 16);
  expect(logged).toEqual([
    ['trace', '模块', 1, '不存在'],
    ['trace', '消息', 99, '不存在侦听', 'BoatController'],
    ['warn', 'Function 3 of BoatController failed:', expect.any(Error)],
    ['warn', '调用[10044]模块[4]方法超时，cost=16ms > 15ms'],
  ]);
});

test('a new login gives every module but the login a fresh model', () => {
  cleared = [];
  const [login, boat, empty, broken] = [
    new BoatController(),
    new BoatController(),
    new BaseController(),
    new BoatController(),
  ];
  // Set on this one object, so the model that takes its place has the usual `clear` again.
  broken.model.clear = () => {
    throw new Error('broken');
  };
  standInController(ControllerConst.Boat, boat);
  standInController(ControllerConst.Altar, broken);
  standInController(ControllerConst.Login, login);
  standInController(ControllerConst.Chat, empty);
  // The speeds are 1, 2 and 3. `empty` is left out because it has no model.
  for (const [at, controller] of [login, boat, broken].entries()) controller.model.speed = at + 1;
  App.ControllerManager.resetModel();
  // Only the boat's model, with speed 2, was cleared in the usual way. The login keeps its model
  // and speed 1, while the broken one is replaced although its `clear` threw.
  expect(cleared).toEqual([2]);
  expect([login.model.speed, boat.model.speed, broken.model.speed, empty.model]).toEqual([1, 0, 0, undefined]);
  expect(boat.model).toBeInstanceOf(BoatModel);
  expect(logged).toEqual([['error', 'Clearing BoatModel failed:', expect.any(Error)]]);
});

test('a model tells its open views, the last listed first, once the data is loaded', () => {
  const told: unknown[] = [];
  const view = (id: number) => ({ updateByModel: (_: BaseModel, ...args: unknown[]) => told.push([id, ...args]) });
  const broken = {
    updateByModel: () => {
      throw new Error('broken');
    },
  };
  // View 2 is missing here and counts as closed. `getOpenView` looks into this record at each
  // call, so a view can be exchanged later in the test.
  const open: Record<number, unknown> = { 1: view(1), 3: view(3), 4: view(4) };
  registerClass(
    'ViewManager',
    class extends BaseClass {
      getOpenView = (id: number) => open[id];
    },
  );
  const model = new BoatModel();
  // View 3 is listed twice but told once.
  model.addListenerView(1, 2, 3, 4, 3);
  model.removeListenerView(4);
  // Comes before `readyNotify` and is lost, not kept for later: '-201' never shows up in `told`.
  model.notifyView(model, '-201');
  App.readyNotify = true;
  model.notifyView(model, '-233', 5);
  expect(told).toEqual([
    [3, '-233', 5],
    [1, '-233', 5],
  ]);
  // View 3 is told before view 1, so its failure comes while view 1 is still waiting for its turn.
  open[3] = broken;
  model.notifyView(model, '-233', 6);
  // The others hear of it all the same.
  expect(told.slice(2)).toEqual([[1, '-233', 6]]);
  expect(logged).toEqual([['error', 'View 3 could not show the change of BoatModel:', '-233', expect.any(Error)]]);
});

test('declared functions are bound after the constructor, the later of two stays', () => {
  @Ioc.MVC
  class Declared extends BaseController {
    constructor(readonly name: string) {
      super();
      // Registered while the constructor runs, so both declared functions come later and replace
      // it under the same number 1.
      this.registerFunc(1, () => 'from the constructor');
    }
    @Ioc.Listener(1)
    first(): string {
      return `${this.name} first`;
    }
    @Ioc.Listener(1)
    second(): string {
      return `${this.name} second`;
    }
  }
  const controller = new Declared('a');
  expect(controller.applyFunc(1)).toBe('a second');
  // What the decorator leaves must still pass for the class and bear its name.
  expect(controller).toBeInstanceOf(Declared);
  expect(controller.constructor.name).toBe('Declared');
});
