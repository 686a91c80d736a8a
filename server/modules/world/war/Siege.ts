import { assign } from '#engine/assign.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import type { Reward } from '#framework/net/Messages.ts';
import { MailSenderType } from '#modules/mail/mail/MailConst.ts';
import type { BattlegroundArmy, BattlegroundRecord } from '#modules/world/world/records/wire.ts';
import { TaskState } from '#modules/world/world/WorldEnums.ts';
import { Grounds } from '#resource/tables/src/ids/battle.ts';
import type { RowOf } from '#resource/tables/src/ids/columns.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { CityKind } from '#resource/tables/src/ids/world.ts';
import { drawDrop, oneOf } from '../../../core/drops.ts';
import type { Lord } from '../../../core/Lord.ts';
import { Reason, refuse } from '../../../core/refuse.ts';
import { News, newsFor } from '../../chat/news.ts';
import { citizensOf } from '../../chat/people.ts';
import type { Army, Outcome } from '../../fight/battle/Army.ts';
import { fight } from '../../fight/battle/fight.ts';
import { monsterArmy } from '../../fight/battle/monsters.ts';
import { leaguesOf } from '../../league/leagues.ts';
import { post } from '../../mail/mailbox.ts';
import type { Appointment } from '../Agenda.ts';
import type { Errand } from '../armies/Errand.ts';
import type { FieldArmy } from '../armies/FieldArmy.ts';
import { endShield, isAlly } from '../armies/raid.ts';
import { after, soldiersOf } from '../armies/troops.ts';
import { keepWatch, weakerThan } from '../foes.ts';
import type { Place } from '../land/Place.ts';
import { ofAlliance } from '../land/Place.ts';
import { tellPlace } from '../places.ts';
import { meritFor } from '../reports.ts';
import { worldOf } from '../surroundings.ts';
import type { Party } from './warReports.ts';
import { partyOf, reportWarBattle } from './warReports.ts';
import { warAt, warLeft, warOf, warTime } from './warState.ts';

/** Seconds between two blows of an army. */
const pause = 8;
/** Seconds between two foes who come to one that guards a city. */
const raidPause = 600;

/** How many blows of the lord end the wall: his allies fight beside him. */
const wallBlows = 4;

/** The letter about an army that was beaten. */
const beaten = 46;

/** Seconds that reinforcements of the guards march. Who is quick has driven the guards away by then. */
const reliefTime = 60;

/** The fight for one system city: first its guards or its holders' armies, then its wall. */
export class Siege {
  /** The lord's, as they have arrived. */
  readonly armies = new Set<FieldArmy>();
  /** Its holders, the next one first, each with the troops that he has left. */
  private defenders: Party[];
  /** With how many troops each of them began. */
  private readonly led: ReadonlyMap<number, readonly Reward[]>;
  /** The army of its guards that is next, and with how many soldiers each of them begins. */
  private guards: Army;
  private readonly guardsEach: number;
  private isReliefComing = false;
  /** Foes that each army has beaten. */
  private readonly victories = new Map<FieldArmy, number>();
  private readonly row: RowOf<'world_city'>;

  constructor(
    private readonly lord: Lord,
    private readonly place: Place,
  ) {
    const { lid = 0, s = 0 } = place.dot;
    const citizens = citizensOf(lord.realm).filter(({ alliance }) => lid && alliance?.id === lid);
    const members = leaguesOf(lord.realm).get(lid)?.madeUp() ?? [];
    const holders = citizens.length > 0 ? citizens : members.map(({ person }) => person());
    this.row = lord.tables.row('world_city', s) ?? refuse(Reason.unknown);
    this.defenders = holders.slice(-2).map((person) => partyOf(lord, person));
    this.led = new Map(
      this.defenders.map(({ army: { id = 0, units } }) => [id, units.map(({ hid, trp }) => ({ k: hid, v: trp }))]),
    );
    this.guards = this.newGuards();
    this.guardsEach = soldiersOf(this.guards);
    // Those who took it are gone: nobody holds it, and its guards have come back.
    if (lid && holders.length === 0 && !this.isHeld)
      assign(place.dot, { lid: undefined, ln: undefined, nps: this.row.armynum });
  }

  get record(): BattlegroundRecord {
    const { s = 0, nps = 0, d = 0 } = this.place.dot;
    const { icon, wig } = this.lord.record;
    const own = [...this.armies].map(({ id, army, record }) => ({ ...standing(army, id, record.ttrp), ic: icon, wig }));
    const armys = [...own, ...this.defenders.map(({ army }) => standing(army, 0, this.led.get(army.id ?? 0)))];
    return { cid: s, nps, d, cd: warLeft(this.lord), ztrps: armys.reduce((sum, { atrps }) => sum + atrps, 0), armys };
  }

  private get isHeld(): boolean {
    return this.place.dot.lid === worldOf(this.lord).alliance?.id;
  }

  /** It stays until it is beaten, recalled, or the war ends. */
  join(army: FieldArmy): void {
    const { agenda } = worldOf(this.lord);
    let next: Appointment | undefined;
    const strike = () => {
      next = agenda.after(pause, strike);
      if (this.isHeld) agenda.cancel(next);
      else this.strike(army);
      this.tell();
    };
    this.armies.add(army);
    army.stayAs({
      state: TaskState.garrison,
      told: () => ({ cd: warLeft(this.lord), tcd: warTime }),
      leave: () => {
        agenda.cancel(next);
        this.armies.delete(army);
        this.tell();
      },
    });
    strike();
    keepWatch(army, () => this.isHeld && this.raided(army), [raidPause, raidPause]);
  }

  /** A lord of another alliance comes to a city that the lord's alliance holds, with no more than his army can beat off. */
  private raided(army: FieldArmy): boolean {
    const { lord, place } = this;
    const others = citizensOf(lord.realm).filter(
      ({ alliance, level }) => alliance && alliance.id !== place.dot.lid && level <= lord.record.lv,
    );
    const person = oneOf(others, lord.realm.chance);
    const party = person && partyOf(lord, person);
    const foe = party && weakerThan(army, party.army);
    if (!foe) return false;
    this.meet(army, { ...party, army: foe }, true);
    this.tell();
    return true;
  }

  /** A lord of another alliance drives a part of the guards away, or is beaten. */
  attackedBy(party: Party): void {
    const { lord, place, row } = this;
    const { dot } = place;
    if (!dot.nps) return;
    const battle = fight(lord.realm, party.army, this.guards, { ground: Grounds.siege });
    reportWarBattle(lord, { ...dot, name: row.name }, [party, this.guardParty], battle);
    this.guardsFought(battle);
    this.tell();
  }

  private newGuards(): Army {
    return monsterArmy(this.lord.tables, this.row.group);
  }
  private get guardParty(): Party {
    return { army: this.guards, came: this.guardsEach };
  }

  /** The next army takes the place of one that has nobody left. */
  private guardsFought({ defender }: Outcome): void {
    const { dot } = this.place;
    this.guards = defender.left > 0 ? after(this.guards, defender) : this.newGuards();
    dot.nps = Math.max(0, (dot.nps ?? 0) - defender.lost);
  }

  /** The armies go home, and the city is whole again. */
  end(): void {
    const { dot } = this.place;
    assign(dot, { d: this.row.durable, nps: dot.lid ? 0 : this.row.armynum });
    for (const army of [...this.armies]) army.goHome();
    this.tell();
  }

  private strike(army: FieldArmy): void {
    const { place, row } = this;
    const { dot } = place;
    if (dot.nps) {
      this.callRelief();
      this.guardsFought(this.meet(army, this.guardParty));
    } else if (this.defenders.length > 0) {
      const [holder, ...others] = this.defenders;
      const battle = this.meet(army, holder);
      this.defenders = battle.won ? others : [{ ...holder, army: after(holder.army, battle.defender) }, ...others];
    } else {
      dot.d = Math.max(0, (dot.d ?? 0) - Math.ceil(row.durable / wallBlows));
      if (dot.d === 0) this.capture();
    }
  }

  /** One army of guards at a time, and no more than belong to the city. */
  private callRelief(): void {
    const { lord, place, row } = this;
    const { dot } = place;
    if (this.isReliefComing) return;
    this.isReliefComing = true;
    lord.push('CITY_NPC_PUSH', { cid: dot.s ?? 0, cd: reliefTime });
    worldOf(lord).agenda.after(reliefTime, () => {
      this.isReliefComing = false;
      const reinforced = (dot.nps ?? 0) + this.guardsEach;
      if (dot.nps && reinforced <= row.armynum) dot.nps = reinforced;
      this.tell();
    });
  }

  /** The lord's army attacks somebody, or is attacked where it stands guard. */
  private meet(army: FieldArmy, foe: Party, isGuard = false): Outcome {
    const { lord, place, row } = this;
    const own = { army: army.army, alliance: worldOf(lord).alliance, came: army.came };
    const battle = isGuard ? army.defend(foe.army) : army.attack(foe.army);
    const merit = meritFor(isGuard ? battle.attacker : battle.defender);
    warOf(lord).merit += merit;
    if (own.alliance && merit > 0) warOf(lord).foughtFor.add(own.alliance.id);
    lord.gain([[Resources.merit, merit]]);
    const parties = isGuard ? ([foe, own] as const) : ([own, foe] as const);
    reportWarBattle(lord, { ...place.dot, name: row.name }, parties, battle, merit);
    if (battle.won === isGuard) {
      post(lord, { mails: [{ ty: MailSenderType.SYSTEM, tid: beaten, fi: [row.name] }] });
      army.goHome();
      return battle;
    }
    if (!isGuard) lord.did('plunder');
    const kn = (this.victories.get(army) ?? 0) + 1;
    this.victories.set(army, kn);
    lord.push('CITY_KILL_PUSH', { kn });
    return battle;
  }

  private capture(): void {
    const { lord, place, row } = this;
    const name = row.name;
    const letter = (tid: number, drop: unknown) => {
      const att = drawDrop(lord.tables, Number(drop), lord.realm.chance).map(([k, v]) => ({ k, v }));
      return { ty: MailSenderType.SYSTEM, tid, fi: [name], att };
    };
    const taken = letter(42, place.dot.fc ? row.attackreward : row.allreward);
    const isGoverned = row.prefect === 1;
    place.governor = isGoverned ? lord : undefined;
    if (isGoverned) lord.did('govern', 1, row.kind);
    assign(place.dot, { fc: 0, d: row.durable, ...ofAlliance(worldOf(lord).alliance) });
    post(lord, { mails: [taken, ...(isGoverned ? [letter(44, row.prefectreward)] : [])] });
    const victor = worldOf(lord).alliance?.name ?? lord.record.n;
    newsFor(lord, News.cityTaken, victor, name);
    if (isGoverned) newsFor(lord, News.governor, lord.record.n, name);
  }

  private tell(): void {
    const { lord, place } = this;
    place.dot.cf = Number(this.armies.size > 0 && !this.isHeld);
    tellPlace(lord, place);
    if (warOf(lord).watches === place.dot.s) lord.push('WORLD_BATTLEGROUND_PUSH', this.record);
  }
}

const standing = (army: Army, taskUUID: number, led: readonly Reward[] = []): BattlegroundArmy => ({
  aid: army.id ?? 0,
  name: army.name,
  ic: Number(army.head),
  taskUUID,
  atrps: army.units.reduce((sum, { trp }) => sum + trp, 0),
  hs: army.units.map(({ hid, lvl = 1, trp }) => ({
    id: hid,
    lv: lvl,
    hp: trp,
    hpMax: led.find(({ k }) => k === hid)?.v ?? trp,
  })),
});

export function siegeOf(lord: Lord, city: Place): Siege {
  const { sieges } = warOf(lord);
  const siege = sieges.get(city) ?? new Siege(lord, city);
  sieges.set(city, siege);
  return siege;
}

/** Against a system city, or to one that the lord's alliance holds. */
export const besiege: Errand = {
  target: ViewDotType.systemCity,
  table: 'world_city',
  cost: 'singleFightCost',

  check(lord, { dot }) {
    if (!worldOf(lord).alliance) refuse(Reason.noAlliance);
    if (lord.tables.number('world_city', dot.s ?? 0, 'kind') === CityKind.di) refuse(Reason.notOpen);
  },

  checkArrival(lord, seconds) {
    const arrives = lord.now + seconds;
    if (warAt(arrives, lord.realm).start <= arrives) return;
    refuse(arrives < warAt(lord.now, lord.realm).start ? Reason.beforeCityWar : Reason.noCityWar);
  },

  sent(army) {
    if (!isAlly(army.lord, army.target)) endShield(army);
  },

  arrive: (army) => (warOf(army.lord).isOn ? siegeOf(army.lord, army.target).join(army) : army.comeTooLate()),
};
