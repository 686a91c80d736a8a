/*
 * Answers the requests about wings and souls, hands out new ones, and gives a hero the bonuses of
 * his wings. A soul knows its wing by `fid` and `pos`, and a wing its wearer by `w`, so wearing
 * and fitting come down to changes of these fields in the lord's wardrobe. Handlers that change
 * something check first, then change the state, then refit the wearers if souls have moved or
 * grown, and build the reply last. New and removed pieces are told through `lord.change`.
 */
import { sumListItem } from '#common/cells/pairs.ts';
import { assign } from '#engine/assign.ts';
import { PackEff } from '#framework/ids/PackEff.ts';
import { SharedKind } from '#modules/chat/chat/ChatConst.ts';
import type { AttrValue } from '#modules/equip/attributes/AttrLabelView.ts';
import { socketsOf } from '#modules/equip/feather/FeatherRules.ts';
import type { FeatherUpdate, SoulRecord, WingRecord } from '#modules/equip/feather/messages.ts';
import type { GameModule } from '../../core/GameModule.ts';
import { handlers } from '../../core/handlers.ts';
import type { Lord } from '../../core/Lord.ts';
import { Reason, refuse } from '../../core/refuse.ts';
import { effectsOf } from '../activity/events.ts';
import { featherFoster } from '../activity/gearSales.ts';
import { share } from '../chat/board.ts';
import { heroOf } from '../hero/heroes.ts';
import { feed, grow } from './feeding.ts';
import { putOn, refit, takeOff } from './wearing.ts';
import type { Soul, Wardrobe, Wing } from './wingFigures.ts';
import {
  newSoul,
  rollWing,
  soulBonus,
  soulFood,
  soulLadder,
  soulRecord,
  soulsIn,
  startingWardrobe,
  wingBonuses,
  wingRecord,
} from './wingFigures.ts';

/** The wings of the heroes, and their souls. */
export const feathers: GameModule<Wardrobe> = {
  state: startingWardrobe,

  goals: { wings: (lord) => lord.of(feathers).wings.all.filter(({ w }) => w).length },

  requests: handlers({
    // Four requests in one: with `hid` a wing goes to a hero, with `fuid` a soul goes into that
    // wing, and with neither the `uid` alone decides. If it is that of a soul, the soul leaves its
    // wing, otherwise the wing comes off its hero.
    FEATHER_WEAR_REQ(lord, { uid, hid, fuid, pos }) {
      const { wings, souls } = lord.of(feathers);
      if (hid !== undefined) return told(lord, putOn(lord, wings.get(uid), heroOf(lord, hid).id, wings.all));
      if (fuid !== undefined) return fitSoul(lord, souls.get(uid), wings.get(fuid), pos ?? 0);
      const soul = souls.all.find(({ u }) => u === uid);
      if (!soul) return told(lord, takeOff(lord, wings.get(uid)));
      // The wing must be found before `assign` clears `fid`, since its record and its wearer
      // change too.
      const wing = wings.get(soul.fid || refuse(Reason.alreadyDone));
      assign(soul, inDepot);
      return refitted(lord, [wing], [soul]);
    },

    /** Dissolves wings. Their souls go back to the depot. */
    FEATHER_RESLOVED_REQ(lord, { uid }) {
      const wardrobe = lord.of(feathers);
      // Empty parts and repeats are dropped, so "a;a;" dissolves one wing and pays its `splitdrop`
      // once.
      const gone = [...new Set(uid.split(';').filter(Boolean))].map((each) => wardrobe.wings.get(each));
      if (gone.length === 0 || gone.some(({ w }) => w)) refuse(Reason.unknown);
      // Souls are freed before their wings go, or their `fid` would name a wing that the stock no
      // longer holds.
      const freed = gone.flatMap((wing) => soulsIn(wardrobe, wing)).map((soul) => assign(soul, inDepot));
      for (const { u } of gone) wardrobe.wings.remove(u);
      lord.change(
        'rfea',
        gone.map(({ u }) => u),
      );
      const ob = sumListItem(gone.flatMap(({ i }) => lord.open(lord.tables.number('feather_base', i, 'splitdrop'))));
      return { ...told(lord, [], freed), ob };
    },

    FEATHER_SOUL_UPGRADE_REQ(lord, { uid, items, sids }) {
      const { tables } = lord;
      const { wings, souls } = lord.of(feathers);
      const fed = souls.get(uid);
      const ladder = soulLadder(tables, fed);
      if (fed.sl >= ladder.cap) refuse(Reason.highestLevel);
      // `feed` refuses the soul as its own food. It takes the materials and the price at once, so
      // `exp` must go to `grow` afterwards or it is lost. A critical result is already doubled in
      // it.
      const { exp, str, eaten } = feed(lord, {
        stock: souls,
        fed,
        items,
        uids: sids,
        price: tables.text('feather_init', 'needMoney', 'value'),
        share: effectsOf(lord, featherFoster)[2],
        expOfItem: ({ effecttype, param }) => (effecttype === PackEff.FEATHEREXP ? Number(param) : undefined),
        // A soul that sits in a wing has no value here, and `feed` refuses the request for it.
        expOfPiece: (soul) => (soul.fid ? undefined : soulFood(tables, soul)),
      });
      if (eaten.length > 0)
        lord.change(
          'rsl',
          eaten.map(({ u }) => u),
        );
      grow(fed, exp, ladder);
      return { ...refitted(lord, fed.fid ? [wings.get(fed.fid)] : [], [fed]), str: str === 1 };
    },

    /** Wings bring the whole records of their souls, which other lords could not look up. */
    FEATHER_SHARE_REQ(lord, { uid, channel }) {
      const { tables } = lord;
      const wardrobe = lord.of(feathers);
      const soul = wardrobe.souls.all.find(({ u }) => u === uid);
      if (soul) {
        share(lord, channel, SharedKind.soul, [tables.text('feather_soul', soul.i, 'name')], {
          svo: soulRecord(tables, soul),
        });
        return;
      }
      const wing = wardrobe.wings.get(uid);
      const fvo = {
        ...wingRecord(tables, wardrobe, wing),
        sids: soulsIn(wardrobe, wing).map((each) => soulRecord(tables, each)),
      };
      share(lord, channel, SharedKind.wings, [tables.text('feather_base', wing.i, 'name')], { fvo });
    },
  }),

  holds: [
    {
      ids: [81_001, 82_998],
      gain(lord, id, amount) {
        for (let made = 0; made < amount; made++) gainFeather(lord, id);
      },
    },
  ],

  heroGear(lord, hero) {
    const wardrobe = lord.of(feathers);
    const wing = wardrobe.wings.all.find(({ w }) => w === hero);
    return wing
      ? { bonuses: wingBonuses(lord.tables, wardrobe, wing), charms: [{ id: wing.sks, level: 1 }], wings: wing.i }
      : { bonuses: [] };
  },
};

const inDepot = { fid: '', pos: 0 } as const;

/** Gives the lord new wings or a new soul, and returns the record of which he is told. */
export function gainFeather(lord: Lord, id: number): WingRecord | SoulRecord | undefined {
  const { tables } = lord;
  const wardrobe = lord.of(feathers);
  if (tables.row('feather_soul', id)) {
    const soul = soulRecord(tables, wardrobe.souls.add(newSoul(id)));
    lord.change('usl', [soul]);
    return soul;
  }
  // An id in neither table adds nothing and tells nothing.
  if (!tables.row('feather_base', id)) return undefined;
  const wing = wingRecord(tables, wardrobe, wardrobe.wings.add(rollWing(tables, id, lord.realm.chance)));
  lord.change('ufea', [wing]);
  return wing;
}

/** The records of wings and souls, for a reply. */
export const told = (lord: Lord, wings: readonly Wing[], souls: readonly Soul[] = []): FeatherUpdate => ({
  fs: wings.map((wing) => wingRecord(lord.tables, lord.of(feathers), wing)),
  ss: souls.map((soul) => soulRecord(lord.tables, soul)),
});

/** The same where the souls of these wings have changed, and their wearers with them. */
function refitted(lord: Lord, wings: readonly Wing[], souls: readonly Soul[]): FeatherUpdate {
  refit(lord, ...wings.map(({ w }) => w));
  return told(lord, wings, souls);
}

/**
 * The checks come before the first change, so a refused request leaves the souls where they were.
 * Say a soul moves from wing A into socket 2 of wing B, where another sits: the other goes to the
 * depot, the reply holds both wings and both souls, and the wearers of both wings are refitted.
 */
function fitSoul(lord: Lord, soul: Soul, wing: Wing, pos: number): FeatherUpdate {
  const { tables } = lord;
  const wardrobe = lord.of(feathers);
  const fitted = soulsIn(wardrobe, wing);
  const { attr, type } = soulBonus(tables, soul);
  const isAlike = (other: AttrValue) => other.attr === attr && other.type === type;
  if (!socketsOf(tables.number('feather_base', wing.i, 'slot')).includes(pos)) refuse(Reason.unknown);
  // A wing takes one soul for each pair of attribute and type. That also refuses a soul already in
  // this wing, since it is alike to itself, and one alike to the soul that it would replace.
  if (fitted.some((other) => isAlike(soulBonus(tables, other)))) refuse(Reason.alreadyDone);
  // Read before `fid` is overwritten, as the wing that is left must be refitted as well.
  const left = soul.fid ? [wardrobe.wings.get(soul.fid)] : [];
  const replaced = fitted.filter((other) => other.pos === pos).map((other) => assign(other, inDepot));
  assign(soul, { fid: wing.u, pos });
  return refitted(lord, [wing, ...left], [soul, ...replaced]);
}
