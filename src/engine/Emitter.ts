import { Log } from './Log.ts';

interface Registration {
  readonly call: (event: never) => void;
  readonly owner: unknown;
  readonly once: boolean;
}

/**
 * Events by name. `Events` says what each of them carries. Listeners are called in the order of their registration; one
 * that throws is logged and does not keep the others from hearing.
 */
export class Emitter<Events extends object> {
  private registrations: Map<keyof Events, Registration[]> | undefined;

  /** Listens until `off`. The same listener and owner are registered only once. */
  on<Type extends keyof Events>(type: Type, call: (event: Events[Type]) => void, owner?: unknown): this {
    return this.register(type, call, owner, false);
  }

  once<Type extends keyof Events>(type: Type, call: (event: Events[Type]) => void, owner?: unknown): this {
    return this.register(type, call, owner, true);
  }

  off<Type extends keyof Events>(type: Type, call: (event: Events[Type]) => void, owner?: unknown): this {
    const list = this.registrations?.get(type);
    const at = list?.findIndex((each) => each.call === call && each.owner === owner) ?? -1;
    // A copy, so that a running `emit` keeps its place.
    if (list && at >= 0) this.registrations?.set(type, list.toSpliced(at, 1));
    return this;
  }

  /** Forgets all listeners, or those of one owner. */
  offAll(owner?: unknown): this {
    if (owner === undefined) this.registrations = undefined;
    else
      for (const [type, list] of this.registrations ?? [])
        this.registrations?.set(
          type,
          list.filter((each) => each.owner !== owner),
        );
    return this;
  }

  hears(type: keyof Events): boolean {
    return this.listeners(type) > 0;
  }

  protected listeners(type: keyof Events): number {
    return this.registrations?.get(type)?.length ?? 0;
  }

  emit<Type extends keyof Events>(
    type: Type,
    ...event: undefined extends Events[Type] ? [Events[Type]?] : [Events[Type]]
  ): void {
    const list = this.registrations?.get(type);
    if (!list) return;
    for (const each of list) {
      if (each.once) this.off(type, each.call as (event: Events[Type]) => void, each.owner);
      try {
        each.call.call(each.owner as never, event[0] as never);
      } catch (error) {
        Log.error(`A listener for "${String(type)}" failed:`, error);
      }
    }
  }

  private register(type: keyof Events, call: (event: never) => void, owner: unknown, once: boolean): this {
    this.registrations ??= new Map();
    const list = this.registrations.get(type);
    // Screens register hundreds while they open, nearly always the first of their kind.
    if (!list) this.registrations.set(type, [{ call, owner, once }]);
    else if (!list.some((each) => each.call === call && each.owner === owner))
      this.registrations.set(type, [...list, { call, owner, once }]);
    return this;
  }
}
