import { assign } from '#engine/assign.ts';
import { clock } from '#engine/clock.ts';
import type { BattleReport } from '#modules/fight/fight/messages.ts';
import { outdatesScouts } from '#modules/mail/records/outdatesScouts.ts';
import type { MailRecord, ReportRecord } from '#modules/mail/records/wire.ts';
import { itemRanges } from '#resource/tables/src/ids/ranges.ts';
import type { GameModule } from '../../core/GameModule.ts';
import type { Lord } from '../../core/Lord.ts';
import { once } from '../../core/once.ts';
import type { Realm } from '../../core/Realm.ts';
import { sumOfRewards } from '../../core/Tables.ts';

/** A mail or report as the server keeps it: `st` and `ep` say when it came and how long it lasted from then. */
type Kept<Record> = Record & { st: number; ep: number };

interface Mailbox {
  /** Each list has its newest first. A saved report is the same object as that in its box, and outlives it. */
  mails: Kept<MailRecord>[];
  reports: Kept<ReportRecord>[];
  saved: Kept<ReportRecord>[];
  /**
   * Mails and reports that have come while he is away, and mails that he had before and which still hold something: since when
   * their lives are to be made longer.
   */
  waiting: Map<Kept<object>, number>;
  lastId: number;
  /** By tile: the last report that makes older ones of scouts worthless. */
  fought: Map<string, number>;
}

/** The letter still holds something. */
export const isUnclaimed = ({ att, io }: Omit<MailRecord, 'id'>): boolean => !io && !!att?.length;

const lifeLeft = ({ st, ep }: Kept<object>): number => st + ep - clock.date();

export const mailbox: GameModule<Mailbox> = {
  state: () => ({
    mails: [],
    reports: [],
    saved: [],
    waiting: new Map(),
    lastId: 0,
    fought: new Map(),
  }),

  settle(lord) {
    const box = lord.of(mailbox);
    const now = clock.date();
    const { since: leftAt } = lord.absence;
    if (!lord.send && leftAt)
      for (const mail of box.mails)
        if (isUnclaimed(mail) && !box.waiting.has(mail)) box.waiting.set(mail, Math.max(mail.st, 1000 * leftAt));
    // Letters and reports that have waited for him last as long as any others from his return on.
    for (const [thing, since] of box.waiting) {
      thing.ep += now - since;
      box.waiting.set(thing, now);
    }
    if (lord.send) box.waiting.clear();
    box.mails = box.mails.filter((mail) => lifeLeft(mail) > 0);
    box.reports = box.reports.filter((report) => lifeLeft(report) > 0);
  },
};

/** For the client, whose `ep` counts from now. */
export const told = <Record>(kept: Kept<Record>): Record => ({ ...kept, ep: Math.max(0, lifeLeft(kept)) });

/** The same for a mail: `cd` of an invitation, for which it can be answered, counts from the day on which it came. */
export function toldMail(mail: Kept<MailRecord>): MailRecord {
  const { liRes, st } = mail;
  const cd = Math.max(0, st + (liRes?.cd ?? 0) - clock.date());
  return { ...told(mail), ...(liRes && { liRes: { ...liRes, cd } }) };
}

/** What a module posts. Id, time and life are filled in; `st` may lie in the past. */
interface Post {
  readonly mails?: readonly Omit<MailRecord, 'id'>[];
  readonly reports?: readonly Omit<ReportRecord, 'id'>[];
}

const mailLife = 15 * 24 * 3600 * 1000;

const tileOf = ({ tp }: Pick<ReportRecord, 'tp'>): string => `${tp?.x},${tp?.y}`;

/** What a scout saw there still holds: the lord has fought no other lord at that place since. */
export const stillHolds = (lord: Lord, report: ReportRecord): boolean =>
  report.id > (lord.of(mailbox).fought.get(tileOf(report)) ?? 0);

const wordsOf = ({ ty, tid, t, c, fi }: MailRecord) => JSON.stringify([ty, tid, t, c, fi]);
const isTitle = (thing: number) => thing >= itemRanges.titles[0] && thing <= itemRanges.titles[1];

/** Prizes whose letters read the same lie in one until they are claimed: the old letter then counts as new. */
function addTo(mails: readonly Kept<MailRecord>[], mail: Kept<MailRecord>): Kept<MailRecord> {
  const before = isUnclaimed(mail) && mails.find((each) => isUnclaimed(each) && wordsOf(each) === wordsOf(mail));
  if (!before) return mail;
  const { id, att: held = [] } = before;
  // Nobody has a title twice.
  const more = mail.att?.filter(({ k }) => !isTitle(k) || held.every((thing) => thing.k !== k)) ?? [];
  return assign(before, { ...mail, id, ir: 0, att: sumOfRewards([...held, ...more]) });
}

/** Puts mails and reports into a lord's boxes without telling him. */
export function keep(lord: Lord, { mails = [], reports = [] }: Post) {
  const box = lord.of(mailbox);
  // What comes late lasts as long as any other from now on.
  const late = clock.date() - lord.date;
  const stamped = <Record>(record: Record, life: number) => ({
    st: lord.date,
    ep: life + late,
    ...record,
    id: ++box.lastId,
  });
  const newestFirst = (a: Kept<{ id: number }>, b: Kept<{ id: number }>) => b.st - a.st || b.id - a.id;
  const msgs = mails.map((mail) => addTo(box.mails, stamped(mail, mailLife)));
  const reps = reports.map((report) => stamped(report, 1000 * lord.tables.setting('mail_init', 'mailTime')));
  if (!lord.send) for (const thing of [...msgs, ...reps]) box.waiting.set(thing, clock.date());
  for (const report of reps) if (outdatesScouts(report)) box.fought.set(tileOf(report), report.id);
  box.mails = [...new Set([...msgs, ...box.mails])].sort(newestFirst);
  box.reports = [...reps, ...box.reports].sort(newestFirst);
  return { msgs, reps };
}

/**
 * The one way to send a lord mails and reports. Gives their ids, those of the mails first.
 * `post(lord, { mails: [{ ty: MailSenderType.SYSTEM, tid: 20, fi: ['3'], att: [{ k: 2, v: 100 }] }] })`
 */
export function post(lord: Lord, things: Post): number[] {
  const { msgs, reps } = keep(lord, things);
  lord.push('MAIL_PUSH', { msgs: msgs.map(toldMail), reps: reps.map(told) });
  return [...msgs, ...reps].map(({ id }) => id);
}

interface Replay {
  readonly at: number;
  readonly battle: WeakRef<BattleReport>;
  /** The same, as long as it stays by itself. */
  held: BattleReport | undefined;
}

/** Replays belong to the realm: a report that was shared is replayed by other lords. */
const replaysOf = once((_realm: Realm) => ({ last: 0, kept: new Map<number, Replay>() }));

/**
 * Gives the id under which `MAIL_REPORT_RECALL_REQ` plays it. It stays as long as reports do, and then until nothing holds it
 * any more; one that is lent only that long.
 */
export function keepReplay({ realm }: Pick<Lord, 'realm'>, battle: BattleReport, isLent = false): number {
  const replays = replaysOf(realm);
  const [at, life] = [clock.date(), 1000 * realm.tables.setting('mail_init', 'mailTime')];
  for (const [id, replay] of replays.kept) {
    if (replay.at + life < at) replay.held = undefined;
    if (!replay.battle.deref()) replays.kept.delete(id);
  }
  replays.kept.set(++replays.last, { at, battle: new WeakRef(battle), held: isLent ? undefined : battle });
  return replays.last;
}

export const replayOf = ({ realm }: Lord, id: number): BattleReport | undefined =>
  replaysOf(realm).kept.get(id)?.battle.deref();

/** Messages, which are written as JSON, go without it. */
const replay = Symbol('replay');

/** Whoever keeps this record, or a copy of it, keeps the replay. */
export const holding = <Record>(record: Record, battle: BattleReport): Record =>
  assign(record as object, { [replay]: battle }) as Record;
