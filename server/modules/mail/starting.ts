/*
 * Makes the letters that a lord finds when he first comes. One who is new or poor gets the welcome
 * alone; any other gets five recent letters and then 22 daily ones. `startingMails` dates them
 * back from now, and `inbox` passes them to `keep`, which adds ids and lifetimes.
 */
import { clock } from '#engine/clock.ts';
import { MailSenderType } from '#modules/mail/mail/MailConst.ts';
import type { MailRecord } from '#modules/mail/records/wire.ts';
import { Events } from '#resource/tables/src/ids/index.ts';
import { Items } from '#resource/tables/src/ids/items.ts';
import { Resources } from '#resource/tables/src/ids/resources.ts';
import { raid } from '../../core/Absence.ts';
import type { Lord } from '../../core/Lord.ts';
import type { Amount } from '../../core/Tables.ts';

type Mail = Omit<MailRecord, 'id'>;

const { SYSTEM, ACTIVITY, BACKGROUND, ALLIANCE } = MailSenderType;
const hour = 3600 * 1000;

/**
 * Meant to be spread into a letter: `gifts([Resources.coin, 40])` adds an `att` with one entry,
 * whose `v` is 40. The letter then counts as unclaimed unless `io` is set too.
 */
const gifts = (...amounts: Amount[]) => ({ att: amounts.map(([k, v]) => ({ k, v })) });
const packs = [Items.silverSmall, Items.woodSmall, Items.stoneSmall, Items.ironSmall, Items.grainSmall];

const welcome: Mail = {
  ty: SYSTEM,
  tid: 1,
  ...gifts([Items.woodSmall, 2], [Items.grainSmall, 2], [Resources.coin, 50]),
};

const recent: readonly Mail[] = [
  { ty: SYSTEM, tid: 2, ...gifts(...packs.map((pack): Amount => [pack, 3])) },
  { ty: SYSTEM, tid: 62, fi: ['Black Tiger', raid.map(([id, amount]) => `${id}:${amount};`).join('')] },
  {
    ty: ACTIVITY,
    tid: 10_000 + Events.gatheringContest,
    fi: ['12'],
    ...gifts([Items.recruitToken, 1], [Items.stamina10, 2], [Items.gatherBoost, 1], [Resources.coin, 80]),
  },
  {
    ty: ALLIANCE,
    sn: 'Wenzhao',
    lv: 42,
    v: 4,
    t: 'Tonight at eight',
    c: 'We march on the pass. Bring archers, and leave enough at home.',
  },
  {
    ty: BACKGROUND,
    t: 'Roads mended',
    c: 'Armies no longer lose their way at the river. Thank you for telling us.',
    ir: 1,
  },
];

/** More than a page of them. */
const daily = (): Mail[] =>
  Array.from({ length: 22 }, (_, at) => ({
    ty: SYSTEM,
    tid: 20,
    fi: [String(31 + 7 * at)],
    ...gifts([Resources.coin, 40]),
    ir: 1,
    io: 1,
  }));

/** What lies in a lord's inbox when he first comes, the newest first. */
export function startingMails({ situation }: Lord): Mail[] {
  const mails = situation === 'new' || situation === 'poor' ? [welcome] : [...recent, ...daily()];
  // The order of the list decides the dates, seven hours apart. The last of 27 letters lies 26 * 7
  // = 182 hours back, about seven and a half days, which is well within the 15 days that a mail
  // lasts.
  return mails.map((mail, at) => ({ ...mail, st: clock.date() - at * 7 * hour }));
}
