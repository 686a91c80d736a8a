import type { AvatarInfo } from '#modules/avatar/profile/messages.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { balances } from './balances.ts';
import type { Lord } from './Lord.ts';
import { type Amount, sumOf } from './Tables.ts';

/** Seconds; shorter absences are not worth a word. */
const shortest = 600;

/** What the lord of long standing has lost in the night before his first login. */
export const raid: readonly Amount[] = [
  [Resources.grain, 26_400],
  [Resources.wood, 18_100],
  [Resources.silver, 7300],
];

interface Missed {
  /** When he left the game, in seconds like `lord.now`, and what he had then. */
  readonly at: number;
  readonly record: AvatarInfo;
  /** What his city has yielded since, and what others have taken from it. */
  readonly earned: Amount[];
  readonly robbed: Amount[];
}

/** "You were away": what a lord has missed, from when he leaves the game until a load that tells him has reached him. */
export class Absence {
  readonly #lord: Lord;
  /** While he is away. */
  #present: Missed | undefined;
  /** All his absences since the last load that has reached him, as one. */
  #untold: Missed | undefined;
  /** The days of his last load, and of the last one that has reached him. */
  #loadedOn = 0;
  #reachedOn = 0;

  constructor(lord: Lord) {
    this.#lord = lord;
  }

  /** When he left the game, in seconds like `lord.now`; nothing while he plays. */
  get since(): number | undefined {
    return this.#present?.at;
  }

  begin(): void {
    const { now, record } = this.#lord;
    this.#present = { at: now, record: { ...record }, earned: [], robbed: [] };
  }

  /** The night before his first login: he went to bed with little strength left. Raiders come to cities that are worth it. */
  beginWithNight(at: number): void {
    const { record, situation } = this.#lord;
    const evening = { ...record, e: Math.max(0, record.e - 80), shas: Math.max(0, record.shas - 48) };
    // What the raiders took had been earned the same night.
    const [earned, robbed] = situation === 'mid' ? [[...raid], [...raid]] : [[], []];
    this.#present = { at, record: evening, earned, robbed };
  }

  /** His city has yielded something: he only hears of it if he was away. */
  earn(thing: Amount): void {
    this.#present?.earned.push(thing);
  }

  /** The same for what others have taken. */
  lose(things: readonly Amount[]): void {
    this.#present?.robbed.push(...things);
  }

  /** He is back, but has yet to hear of it. */
  end(): void {
    const [present, untold] = [this.#present, this.#untold];
    this.#present = undefined;
    if (present && untold) for (const list of ['earned', 'robbed'] as const) untold[list].push(...present[list]);
    else this.#untold ??= present;
  }

  /** Answers a load: says if it is the first one of the day, and what his city has done without him. */
  tell(): void {
    const lord = this.#lord;
    const { day, now, record } = lord;
    if (this.#reachedOn !== day) lord.later(0, () => lord.push('AVATAR_UPDATE_PUSH', { fo: 1 }));
    this.#loadedOn = day;
    // His machine may have slept.
    this.end();
    const missed = this.#untold;
    if (!missed || now - missed.at < shortest) return;
    const gained = (id: number) => {
      const key = balances[id];
      return key ? Math.max(0, record[key] - missed.record[key]) : 0;
    };
    const [res, rob] = [missed.earned, missed.robbed].map((amounts) => sumOf(amounts).map(([k, v]) => ({ k, v })));
    const body = { t: now - missed.at, ae: gained(Resources.stamina), as: gained(Resources.order), res, rob };
    lord.later(0, () => lord.push('AVATAR_OFFDATA_PUSH', body));
  }

  /** His last load has reached him: what he has read there he is not told again. */
  noteRead(): void {
    this.#untold = undefined;
    this.#reachedOn = this.#loadedOn;
  }
}
