import { assign } from '#engine/assign.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { WorldTaskType } from '#framework/ids/WorldTaskType.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { MailSenderType } from '#modules/mail/mail/MailConst.ts';
import type { TaskRecord } from '#modules/world/world/records/wire.ts';
import { CityWarType, type MarchOrder } from '#modules/world/world/WorldConst.ts';
import { isOutward, TaskState } from '#modules/world/world/WorldEnums.ts';
import { Grounds } from '#resource/tables/src/ids/battle.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { stow } from '../../../core/balances.ts';
import type { Lord } from '../../../core/Lord.ts';
import { type Amount, sumOf } from '../../../core/Tables.ts';
import { admitWounded } from '../../build/hospital.ts';
import type { Army, Outcome } from '../../fight/battle/Army.ts';
import { fight } from '../../fight/battle/fight.ts';
import { changed, heroOf, sheetOf } from '../../hero/heroes.ts';
import { gainHeroExp } from '../../hero/raising.ts';
import { post } from '../../mail/mailbox.ts';
import { ofAlliance, type Place } from '../land/Place.ts';
import { March } from '../March.ts';
import type { Party } from '../recovery.ts';
import type { WorldReport } from '../reports.ts';
import { worldOf } from '../surroundings.ts';
import { refund } from './Errand.ts';
import { renewShield } from './raid.ts';
import { after, soldiersOf, strikeInTurn, troopsIn } from './troops.ts';

/** What armies gather, plunder or carry to and fro goes into the Warehouse. What beaten rebels leave is a reward. */
const carriers: ReadonlySet<WorldTaskType> = new Set([
  WorldTaskType.mine,
  WorldTaskType.city,
  WorldTaskType.leagueMineCollect,
  WorldTaskType.leagueDepotSave,
  WorldTaskType.leagueDepotGet,
]);

const cities: ReadonlySet<number> = new Set([ViewDotType.playerCity, ViewDotType.systemCity]);

/** An army that stays somewhere: what it adds to its record meanwhile, and what happens when it is called away. */
interface Stay {
  readonly state: TaskState;
  told(): Partial<TaskRecord>;
  leave(): void;
}

/** How an army, or a rally, has attacked somebody. Whoever marched along has won with the others. */
export interface Assault {
  readonly won: boolean;
  /** What is left of the foe's army. */
  readonly left: Army;
  /** The foe's army as the lord's own has met it; nothing if the allies have beaten him before. */
  readonly met: Army | undefined;
  /** For the report. */
  readonly told: Pick<WorldReport, 'battles' | 'guests' | 'isRally'>;
}

const rewards = (amounts: readonly Amount[]): Reward[] => sumOf(amounts).map(([k, v]) => ({ k, v }));

/** An army of the lord, from when it is paid for until it is home. What it does at its target is its `Errand`. */
export class FieldArmy {
  readonly id: number;
  readonly march: March;
  /** The lord gets them when it is home. */
  readonly spoils: Amount[] = [];
  /** What each of its fights costs. */
  fee: readonly Amount[] = [];
  /** Allies who have joined its rally. They lose nobody there. */
  readonly allies: Party[] = [];
  /** The ids of those whom the lord has sent home from there. */
  readonly sentHome = new Set<number>();
  /** The march of an ally's rally, while the army is on its way with that. */
  rally: March | undefined;
  private stay: Stay | undefined;
  /** What its record says all the way. */
  private readonly facts: Omit<TaskRecord, 's'>;

  /**
   * @param army with the troops that it has left
   * @param seconds of one way
   */
  constructor(
    readonly lord: Lord,
    readonly order: MarchOrder,
    readonly target: Place,
    public army: Army,
    readonly seconds: number,
    named: Pick<TaskRecord, 'tn' | 'lv'>,
  ) {
    const world = worldOf(lord);
    const { id, n, lv, v, icon, wig } = lord.record;
    const { x, y, t, tid = 0, lid } = target.dot;
    const sc = army.units.reduce((sum, { hid }) => sum + sheetOf(lord, heroOf(lord, hid)).score, 0);
    this.id = lord.realm.newId();
    this.march = new March(lord, world.city.dot, target.dot, {
      i: id,
      n,
      lv,
      vipLv: v,
      ic: icon,
      wid: wig,
      sc,
      ...ofAlliance(world.alliance),
      ...(lid && { tlid: lid }),
      u: [{ k: id, v: this.id }],
      hids: [order.hids],
      ics: [icon],
    });
    this.facts = {
      u: this.id,
      t: order.type,
      ct: lord.now,
      mid: this.march.id,
      ...(order.warType && { wt: order.warType }),
      ...(order.warId !== undefined && { wu: Number(order.warId) }),
      tx: x,
      ty: y,
      tt: t,
      tid,
      ...named,
      a: order.hids,
      sc,
      ttrp: army.units.map(({ hid, trp }) => ({ k: hid, v: trp })),
    };
  }

  /** With how many soldiers it has set out, and those that are left. */
  get came(): number {
    return (this.facts.ttrp ?? []).reduce((sum, { v }) => sum + v, 0);
  }
  get soldiers(): number {
    return soldiersOf(this.army);
  }

  /** The march by which the map shows the army. */
  get marchShown(): March {
    return this.rally ?? this.march;
  }

  get state(): TaskState {
    return this.stay?.state ?? this.march.state;
  }

  get record(): TaskRecord {
    return { ...this.facts, s: this.state, ob: rewards(this.spoils), ...(this.stay?.told() ?? this.march.times) };
  }

  /** It leaves the barracks; with a `wait` it stays before the city for now. */
  muster(wait?: Stay): void {
    worldOf(this.lord).armies.set(this.id, this);
    this.stay = wait;
    this.tellHeroes(true);
    if (wait) this.tell();
  }

  /** @param leave what happens when it is called home on its way */
  setOut(arrived: () => void, leave?: () => void): void {
    this.muster();
    this.march.walk(TaskState.go, this.seconds, arrived);
    if (leave) this.stay = { state: TaskState.go, told: () => this.march.times, leave };
    this.tell();
  }

  /** Where it attacks: cities have walls. */
  private get ground(): string | undefined {
    return cities.has(this.target.dot.t) ? Grounds.siege : undefined;
  }

  /** It takes its losses; the wounded go to the infirmary at once. */
  attack(foe: Army): Outcome {
    const outcome = fight(this.lord.realm, this.army, foe, { ground: this.ground });
    this.lose(after(this.army, outcome.attacker));
    return outcome;
  }

  /** The same where it stands guard. */
  defend(foe: Army): Outcome {
    const outcome = fight(this.lord.realm, foe, this.army);
    this.lose(after(this.army, outcome.defender));
    return outcome;
  }

  /** With those who have joined its rally: they strike first, each at what the one before has left, until the foe is beaten. */
  assault(foe: Army): Assault {
    const guests = this.allies.map(({ army }) => army);
    const { fights, left, won } = strikeInTurn(this.lord.realm, [...guests, this.army], foe, this.ground);
    const own = fights[guests.length];
    if (own) this.lose(after(this.army, own.battle.attacker));
    const isRally = this.order.warType === CityWarType.Combin;
    return { won, left, met: own?.met, told: { battles: fights.map(({ battle }) => battle), guests, isRally } };
  }

  /** What is `left` of it after a battle, or after the towers on its way. Gives what it has lost. */
  lose(left: Army): Amount[] {
    const troops = new Map(troopsIn(this.lord, left));
    const lost = troopsIn(this.lord, this.army).map(([id, count]) => [id, count - (troops.get(id) ?? 0)] as const);
    this.army = left;
    admitWounded(this.lord, lost);
    this.tellHeroes(true);
    return lost.filter(([, count]) => count > 0);
  }

  stayAs(stay: Stay): void {
    this.rally = undefined;
    this.stay = stay;
    this.march.end();
    this.tell();
  }

  /** From wherever it is: on its way out it turns round on the spot. */
  goHome(): void {
    if (this.state === TaskState.back) return;
    const { stay, march } = this;
    // A speed-up shortens one leg: from its target the army has the whole way home.
    const hasArrived = march.left === 0 && march.total > 0;
    const total = hasArrived ? this.seconds : march.total;
    this.stay = this.rally = undefined;
    stay?.leave();
    march.walk(TaskState.back, total, () => this.comeHome(), total - march.left);
    this.tell();
  }

  /** It has fought nobody: its lord has back, once, what he has `paid` for that, and the peace shield that he has given up. */
  callOff(paid = this.fee): void {
    this.fee = [];
    this.spoils.push(...refund(this.lord, paid));
    renewShield(this);
  }

  /** There is nothing left to do for it, and its lord reads so. */
  comeTooLate(paid = this.fee): void {
    this.callOff(paid);
    this.goHomeWith(54);
  }

  /** The foe of its rally has gone while it still gathers: it is called off, which gives back its price. */
  breakOff(): void {
    if (this.state !== TaskState.waitbattle || this.order.acker !== 1) return;
    this.goHomeWith(55);
  }

  /** It was to fight somebody who has become an ally, or does so. */
  spareAlly(): void {
    this.withdraw(57);
  }

  /** Whoever lives at its target has left the alliance: the army goes home if it guards him, has joined his rally, or was to. */
  leaveStranger(): void {
    const { type, warType, acker } = this.order;
    const isWithHim = type === WorldTaskType.garrison || (warType === CityWarType.Combin && acker === 0);
    if (isWithHim && this.state !== TaskState.back) this.withdraw(60, this.target.dot.n);
  }

  /** Sides have changed. Only an army that is still on its way has done nothing for its price. */
  private withdraw(tid: number, name?: string): void {
    if (isOutward(this.state)) this.callOff();
    this.goHomeWith(tid, name);
  }

  /** A letter says why. It names whom the army was to fight or guard, unless told otherwise. */
  private goHomeWith(tid: number, name = this.facts.tn ?? ''): void {
    post(this.lord, { mails: [{ ty: MailSenderType.SYSTEM, tid, fi: [name] }] });
    this.goHome();
  }

  /** Brings the army home at once, from wherever it is. */
  comeHome(): void {
    const { lord } = this;
    const hasReturned = this.state === TaskState.back && this.march.left === 0;
    this.stay?.leave();
    this.stay = undefined;
    this.march.end();
    worldOf(lord).armies.delete(this.id);
    // From another's rally they go home with him.
    if (this.order.acker === 1) for (const ally of this.allies) ally.comeHome();
    const ob = rewards(this.spoils);
    for (const { k, v } of ob) {
      if (k !== Resources.heroExperience) lord.gain([[k, v]]);
      else for (const { hid } of this.army.units) gainHeroExp(lord, heroOf(lord, hid), v);
    }
    if (carriers.has(this.order.type)) stow(lord, ob);
    this.tellHeroes(false);
    lord.gain(troopsIn(lord, this.army));
    if (ob.length > 0) lord.push('WORLDTASK_OB_PUSH', { ob });
    // The client sees a way home end by itself, and then tells the player.
    if (!hasReturned) lord.push('REMOVETASK_PUSH', { u: this.id });
  }

  tell(): void {
    this.lord.push('SWICHSTATE_PUSH', this.record);
  }

  private tellHeroes(areOut: boolean): void {
    const records = this.army.units.map(({ hid, trp }) =>
      changed(this.lord, assign(heroOf(this.lord, hid), { w: Number(areOut), leapTrp: areOut ? trp : 0 })),
    );
    this.lord.change('uh', records);
  }
}
