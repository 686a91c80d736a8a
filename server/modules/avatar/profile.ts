/*
 * Loads the lord's record for the client and changes what he may set in it: name, sign, battle
 * speed and other settings. Most handlers check first, then write to the record and answer with
 * the fields that changed. Both ways of renaming share checkName and rename, and differ in price
 * and in whose names count as taken. Only the arrival flag and the subscriptions live in the
 * module's own state.
 */
import { IllegalType } from '#modules/avatar/profile/IllegalType.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { tellNames } from '../chat/board.ts';
import { bearerOf, playerNamed } from '../chat/names.ts';
import { type Person, personOf } from '../chat/people.ts';
import { leagueOf, tellLeader } from '../league/membership.ts';

interface Profile {
  hasArrived: boolean;
  /** Templates of notices that he wants, by id. */
  subscribed: number[];
}

const forbidden = /admin|support|game ?master/i;
/**
 * Letters and digits of any script pass. So does an empty text, which is why checkName refuses
 * that beforehand.
 */
const plain = /^[\p{L}\p{N} .'’-]*$/u;

/** The lord's record, his names, and what he has set. */
export const profile: GameModule<Profile> = {
  state: ({ situation }) => ({ hasArrived: situation !== 'new', subscribed: [] }),

  requests: handlers({
    AVATAR_LOAD_REQ(lord) {
      const state = lord.of(profile);
      // Read before the flag is set, so `cr` is 1 for the first load of a new lord and 0 ever
      // after.
      const cr = state.hasArrived ? 0 : 1;
      state.hasArrived = true;
      lord.later(0, () => lord.realm.loaded(lord));
      lord.absence.tell();
      return { ...lord.tell(), srvt: lord.now * 1000, cr };
    },

    AVATAR_RENAME_REQ(lord, { name }) {
      // Checked before paying, so a refused name costs nothing.
      checkName(lord, name, bearerOf(lord, name));
      lord.pay(lord.tables.text('avatar_init', 'nameChange', 'value'));
      rename(lord, name);
      return lord.tell('n');
    },
    AVATAR_RENAMEMISSION_REQ(lord, { name }) {
      if (lord.record.rm) refuse(Reason.alreadyDone);
      // Made-up lords bear many of the names that the client proposes to a newcomer.
      checkName(lord, name, playerNamed(lord, name));
      rename(lord, name);
      lord.record.rm = 1;
      return lord.tell('n', 'rm');
    },
    AVATAR_SIGN_CHANGE_REQ(lord, { sign }) {
      const { tables, record } = lord;
      if (record.v < tables.setting('avatar_init', 'signOpen')) refuse(Reason.vipLevel);
      if (sign.length > tables.setting('avatar_init', 'signLength')) refuse(IllegalType.LONG);
      if (forbidden.test(sign)) refuse(IllegalType.IllegalCONT);
      record.sign = sign;
      return lord.tell('sign');
    },

    AVATAR_PLAYSPED_REQ(lord, { spd }) {
      // Whatever isn't 2 counts as normal speed, 1.
      lord.record.spd = spd === 2 ? 2 : 1;
      return lord.tell('spd');
    },
    AVATAR_SETTINGUPDATE_REQ(lord, { k, v }) {
      // Dropping the old entry first keeps one entry for each key; the changed one moves to the
      // end.
      lord.record.ss = [...lord.record.ss.filter((setting) => setting.k !== k), { k, v }];
      lord.tell('ss');
      return { su: { k, v } };
    },
    AVATAR_RATING_REWARD_REQ(lord) {
      if (lord.record.rating) refuse(Reason.alreadyClaimed);
      lord.record.rating = 1;
      lord.gain('2:100');
      return lord.tell('rating');
    },
    AVATAR_GUIDERECORD_REQ() {},
    /** There is no battle to show yet. */
    SUBSCRIBE_LOAD_REQ: (lord) => ({ subIds: lord.of(profile).subscribed }),
    SUBSCRIBE_RESET_REQ(lord, { subIds }) {
      // Empty pieces go before the conversion, since Number('') is 0: '3,,5' gives [3, 5], and an
      // empty text gives no subscriptions at all.
      lord.of(profile).subscribed = subIds.split(',').filter(Boolean).map(Number);
    },
  }),
};

function checkName(lord: Lord, name: string, namesake: Person | undefined): void {
  if (!name) refuse(IllegalType.NULL);
  if (name.length > lord.tables.setting('avatar_init', 'nameMax')) refuse(IllegalType.LONG);
  if (!plain.test(name)) refuse(IllegalType.SPECIALCHAR);
  if (forbidden.test(name)) refuse(IllegalType.IllegalCONT);
  if (name === lord.record.n) refuse(IllegalType.REPEAT);
  // A namesake who is this lord himself is no obstacle; anybody else is, made-up persons included
  // if the caller's search finds them.
  if (namesake && namesake.lord !== lord) refuse(Reason.nameTaken);
}

function rename(lord: Lord, name: string): void {
  // The realm needs the old name, so this comes before the record changes; the boards are told
  // afterwards, when the record has the new one.
  lord.realm.rename(lord.record.n, name);
  lord.record.n = name;
  tellNames(lord.realm, [personOf(lord)]);
  const league = leagueOf(lord);
  if (league?.leader?.id === lord.record.id) tellLeader(league);
}
