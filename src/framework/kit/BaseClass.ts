const instances = new Map<unknown, unknown>();

function instanceOf<Instance, Arguments extends unknown[]>(
  type: new (...args: Arguments) => Instance,
  args: Arguments,
): Instance {
  let instance = instances.get(type) as Instance | undefined;
  if (!instance) {
    instance = new type(...args);
    instances.set(type, instance);
  }
  return instance;
}

/** Base of the services of which a run has one: `TimerManager.getInstance()`, or shorter `App.TimerManager`. */
export class BaseClass {
  /** The one instance, made by the first call with that call's arguments. */
  static getInstance<Instance, Arguments extends unknown[]>(
    this: new (
      ...args: Arguments
    ) => Instance,
    ...args: Arguments | []
  ): Instance {
    // biome-ignore lint/complexity/noThisInStatic: `this` is the derived class
    return instanceOf(this, args as Arguments);
  }
}

/** Lets a test begin another run: from now on every service is made afresh. */
export const forgetInstances = (): void => instances.clear();
