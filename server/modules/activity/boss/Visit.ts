import { clock } from '#engine/clock.ts';
import { BossBloodFlyType } from '#modules/activity/boss/BossConst.ts';
import type { BossRank, BossUpdate } from '#modules/activity/boss/messages.ts';
import { chanceFrom } from '../../../core/drops.ts';
import type { Lord } from '../../../core/Lord.ts';
import type { Realm } from '../../../core/Realm.ts';
import { pairs } from '../../../core/Tables.ts';
import { citizensOf, perRealm } from '../../chat/people.ts';
import { postUnclaimed } from '../../mail/unclaimed.ts';

/** Milliseconds from one visit to the next. */
const cycle = 1_800_000;
/** Seconds of his bars and of the pause after each of them. */
const segments = [100, 8, 100, 8, 100, 8] as const;
const life = 1000 * segments.reduce((sum, length) => sum + length, 0);
/** What the first boss has left when the first lord enters: long enough to strike him, short enough to see him fall. */
const firstLife = 100_000;

/** The attacks of the best citizen on one boss. */
const most = 26;
/** What part of the boss's troops a usual blow takes. */
const usualBlow = 1 / 240;
const listed = 10;

interface Deeds {
  at: number;
  d: number;
}

/** One visit of the boss, whom all lords of a server fight. Time wears him down, since others strike him all the while. */
export class Visit {
  readonly deeds = new Map<number, Deeds>();
  readonly army: number;
  readonly troops: number;
  /** Whoever landed the last blow, if that was a lord who plays. */
  slayer: Lord | undefined;

  constructor(
    private readonly realm: Realm,
    readonly number: number,
    /** When he came, in milliseconds. */
    public comes: number,
    private falls = comes + life,
  ) {
    const armies = realm.tables.rows('boss_base').flatMap(({ group }) => pairs(group).map(([, army]) => army));
    this.army = armies[number % armies.length] ?? 1;
    const front = realm.tables.number('npc_groups', this.army, 'front');
    const level = realm.tables.number('npc_groups', this.army, 'npclevel');
    this.troops = Math.floor(
      realm.tables.number('npc_groups', this.army, 'troop') +
        realm.tables.number('npc_base', front, 'troop') * realm.tables.number('npc_ratio', level, 'troop'),
    );
  }

  get lifeLeft(): number {
    return Math.max(0, this.falls - clock.date());
  }

  get isAlive(): boolean {
    return this.lifeLeft > 0;
  }

  get troopsLeft(): number {
    return Math.ceil((this.troops * this.lifeLeft) / life);
  }

  /** A lord has dealt `damage` to the boss. */
  wound(lord: Lord, damage: number): void {
    const deeds = this.deeds.get(lord.record.id) ?? { at: 0, d: 0 };
    this.deeds.set(lord.record.id, { at: deeds.at + 1, d: deeds.d + damage });
    if (damage >= this.troopsLeft) this.fell(lord);
    else this.falls -= (damage * life) / this.troops;
  }

  /** The boss falls now. */
  fell(slayer?: Lord): void {
    this.falls = clock.date();
    this.slayer = slayer;
  }

  /** What is left of each segment in milliseconds, and their lengths in seconds. */
  get bars(): Pick<BossUpdate, 'cds' | 'cdt'> {
    let left = this.lifeLeft;
    const cds: number[] = [];
    for (const length of segments.toReversed()) {
      if (left <= 0) break;
      cds.unshift(Math.min(left, 1000 * length));
      left -= 1000 * length;
    }
    return { cds, cdt: segments.slice(segments.length - cds.length) };
  }

  ranking(by: 'at' | 'd'): BossRank[] {
    const done = 1 - this.lifeLeft / life;
    const shift = chanceFrom(this.number + 1);
    const others = citizensOf(this.realm).map(({ id, name }, at): BossRank => {
      // Each strikes the first time at a moment of his own.
      const attacks = Math.floor(most * 0.93 ** at * done + shift());
      const blow = this.troops * usualBlow * (0.8 + 0.4 * shift());
      return { id, r: 0, name, sn: this.realm.sign, at: attacks, d: Math.floor(attacks * blow) };
    });
    const lords = [...this.deeds].map(([id, deeds]): BossRank => {
      return { id, r: 0, name: this.realm.lords.get(id)?.record.n ?? '', sn: this.realm.sign, ...deeds };
    });
    return [...others, ...lords]
      .filter((row) => (row[by] ?? 0) > 0)
      .sort((a, b) => (b[by] ?? 0) - (a[by] ?? 0))
      .map((row, at) => ({ ...row, r: at + 1 }));
  }

  /** All that does not depend on when a lord has struck. */
  told({ record: { id } }: Lord): BossUpdate {
    const [attacks, damage] = [this.ranking('at'), this.ranking('d')];
    const placeIn = (rows: readonly BossRank[]) => rows.find((row) => row.id === id)?.r ?? 0;
    return {
      // Rows with damage show that in place of the attacks.
      atk: attacks.slice(0, listed).map(({ d: _, ...row }) => row),
      dmg: damage.slice(0, listed),
      atr: placeIn(attacks),
      dr: placeIn(damage),
      ...(this.deeds.get(id) ?? { at: 0, d: 0 }),
      b: this.troopsLeft,
      ...this.bars,
    };
  }

  /** Blows that others land in these moments. */
  hits(count: number) {
    const { chance } = this.realm;
    const people = citizensOf(this.realm);
    const { Normal, Shock, Strongest } = BossBloodFlyType;
    return Array.from({ length: count }, () => {
      const t = chance() < 0.6 ? Normal : chance() < 0.6 ? Shock : Strongest;
      const n = people[Math.floor(chance() * 30)]?.name ?? '';
      return { t, n, d: Math.round(this.troops * usualBlow * (0.5 + chance()) * (t === Normal ? 0.6 : 1.6)) };
    });
  }
}

/** The last visit that has begun. */
const visits = perRealm((realm) => ({ now: new Visit(realm, 0, clock.date() - (life - firstLife)) }));

export function visitOf({ realm, date }: Lord): Visit {
  const last = visits(realm);
  while (date >= last.now.comes + cycle) {
    const { number, comes, deeds } = last.now;
    for (const id of deeds.keys()) postPrizes(realm.lords.get(id), comes + cycle);
    last.now = new Visit(realm, number + 1, comes + cycle);
  }
  return last.now;
}

/** The next one comes then: who has fought the last gets what he has not claimed, in the second before. */
const postPrizes = (lord: Lord | undefined, comes: number): void =>
  lord?.asOf(Math.ceil(comes / 1000) - 1, () =>
    postUnclaimed(lord, 'World Boss', {
      BOSS_ATKS_AWRD_REQ: [{}],
      BOSS_DMG_AWARD_REQ: [{}],
      BOSS_ONEPUNCH_AWRD_REQ: [{}],
    }),
  );

/** Milliseconds until the next one; 0 while he is there. */
export const untilNext = (visit: Visit): number => (visit.isAlive ? 0 : visit.comes + cycle - clock.date());

/** The boss falls, and the next one comes `after` milliseconds later. */
export function summon(lord: Lord, after = 0): void {
  const visit = visitOf(lord);
  if (visit.isAlive) visit.fell();
  visit.comes = clock.date() + after - cycle;
}
