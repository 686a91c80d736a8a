import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { TaskRecord } from '#modules/world/world/records/wire.ts';
import type { GameModule } from '../../../core/GameModule.ts';
import { type Appointment, secondsUntil } from '../Agenda.ts';
import { fileReport } from '../reports.ts';
import { worldOf } from '../surroundings.ts';
import { loadOf } from './Errand.ts';
import type { FieldArmy } from './FieldArmy.ts';

/** An army's work at a site, until it can carry no more. It follows whatever makes armies faster, or lets them carry more. */
export class Gathering {
  /** What was there when `hourly` or `most` last changed. */
  private base: { readonly at: number; readonly done: number };
  private hourly = 0;
  private most = 0;
  private fullAt = 0;
  private next: Appointment | undefined;
  private readonly began: number;

  /** @param speed what the army gathers in an hour by now: asked whenever its lord is settled */
  constructor(
    readonly army: FieldArmy,
    private readonly resource: number,
    private readonly speed: () => number,
  ) {
    this.began = worldOf(army.lord).agenda.now;
    this.base = { at: this.began, done: 0 };
    army.lord.of(gatherings).add(this);
    this.goOn();
  }

  get gathered(): number {
    return Math.floor(this.exactly + 0.001);
  }

  private get exactly(): number {
    const { at, done } = this.base;
    return Math.min(this.most, done + ((worldOf(this.army.lord).agenda.now - at) * this.hourly) / 3600);
  }

  get load(): Reward[] {
    return [{ k: this.resource, v: this.gathered }];
  }

  /** What the army's record says of it. */
  get record(): Partial<TaskRecord> {
    return {
      mob: this.gathered,
      mc: this.army.order.type === WorldTaskType.mine ? this.hourly : this.hourly / 3600,
      cd: secondsUntil(this.fullAt),
      tcd: Math.ceil(this.fullAt - this.began),
    };
  }

  /** Tells the client if the army has become faster or slower, or carries more or less. */
  renew(): void {
    if (this.speed() === this.hourly && this.room() === this.most) return;
    this.goOn();
    this.army.tell();
  }

  /** Nothing that it has by now is lost. */
  private room(): number {
    return Math.max(this.gathered, loadOf(this.army, this.resource));
  }

  private goOn(): void {
    const { lord } = this.army;
    const { agenda } = worldOf(lord);
    this.base = { at: agenda.now, done: this.exactly };
    [this.hourly, this.most] = [this.speed(), this.room()];
    this.fullAt = agenda.now + Math.ceil(((this.most - this.base.done) * 3600) / this.hourly);
    agenda.cancel(this.next);
    this.next = agenda.after(this.fullAt - agenda.now, () => this.army.goHome());
  }

  /** The army leaves with what it has. */
  end(): void {
    const { army, resource, gathered } = this;
    const { lord, target } = army;
    worldOf(lord).agenda.cancel(this.next);
    lord.of(gatherings).delete(this);
    if (gathered === 0) return;
    army.spoils.push([resource, gathered]);
    lord.did('gathered', gathered, resource);
    lord.did('gather', 1, resource);
    fileReport(lord, { kind: 'gathering', dot: target.dot, gained: this.load });
  }
}

export const gatherings: GameModule<Set<Gathering>> = {
  state: () => new Set(),
  settle(lord) {
    for (const gathering of lord.of(gatherings)) gathering.renew();
  },
};
