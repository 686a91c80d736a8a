import type { ProtoType } from '#framework/ids/ProtoType.ts';
import type { Empty, MessageBody, Reward } from '#framework/net/Messages.ts';
import type { AttrValue } from '#modules/equip/attributes/AttrLabelView.ts';
import type { RowOf } from '#resource/tables/src/ids/columns.ts';
import type { GoalName } from '#resource/tables/src/ids/goals.ts';
import type { Handlers } from './handlers.ts';
import type { Lord } from './Lord.ts';
import type { Realm } from './Realm.ts';
import type { Amount } from './Tables.ts';

export type MessageName = keyof typeof ProtoType;
export type RequestName = Extract<MessageName, `${string}_REQ`>;
/** Replies that also come unasked. */
type UnaskedReply = 'CAMPCONFRONTATIONACT_JOINCAMP_RES' | 'TREASURE_LOAD_HELP_RES';
export type PushName = Exclude<MessageName, `${string}_REQ` | `${string}_RES`> | UnaskedReply;
type Reply<Name> = Name extends `${infer Base}_REQ` ? OrNothing<MessageBody<`${Base}_RES`>> : never;
// biome-ignore lint/suspicious/noConfusingVoidType: a handler whose reply is empty need not return anything
type OrNothing<Body> = Body extends Empty ? Body | void : Body;

/** Each handler returns the reply's body or ends with `refuse(…)`. */
export type Requests = { [Name in RequestName]?: (lord: Lord, body: MessageBody<Name>) => Reply<Name> };

/** What a module of the game does on the server. `State` is its part of a lord: `lord.of(module)` gives it. */
export interface GameModule<State = undefined> {
  /** Makes its part of a lord when somebody first asks for it: mind `lord.situation`. */
  state?: (lord: Lord) => State;

  /** What answers its requests, made by `handlers({ … })`. Changes of the record and the bag are told by themselves. */
  requests?: Handlers;

  /**
   * The seconds in which something of his ends: works, boosts, rents. Each of them is lived through in its time, also while he is
   * away: `settle` is called then, and does what follows.
   */
  ends?: (lord: Lord) => Iterable<number>;

  /**
   * Brings the lord up to `lord.now`. Called before and after every request of his, every minute while he plays, and in each second
   * that some module `ends` something in.
   */
  settle?: (lord: Lord) => void;

  /** Both for what all lords of a server share, such as a ranking that ends: none of them is settled for it. */
  realmEnds?: (realm: Realm) => Iterable<number>;
  settleRealm?: (realm: Realm) => void;

  /** His client loads its data, after a login or a lost connection: pushes what no request asks for. */
  loaded?: (lord: Lord) => void;

  /** It is midnight, and `lord.day` still the old day: what he has not claimed goes to him with `postUnclaimed`. */
  dayEnds?: (lord: Lord) => void;

  /** A day begins, whether he is there or away. */
  newDay?: (lord: Lord) => void;

  /** The first moment of a day in which he plays: for what comes only then, such as days of logins and friends' gifts. */
  playsToday?: (lord: Lord) => void;

  /** His level has risen: tells what waited for it. */
  newLevel?: (lord: Lord, before: number) => void;

  /** His VIP level has risen: tells what it changes in something that has begun before. */
  newVipLevel?: (lord: Lord) => void;

  /** He has joined an alliance: tells him what is not loaded then. */
  joinsAlliance?: (lord: Lord) => void;

  /** He leaves his alliance, or is made to: gives him back what it has of his. He still belongs to it meanwhile. */
  leavesAlliance?: (lord: Lord) => void;

  /** A made-up member leaves the lord's alliance, or is made to: his armies that are with the lord go home. */
  allyLeaves?: (lord: Lord, member: number) => void;

  /** Ids of the item space that the module keeps itself: heroes, gear, buffs … */
  holds?: readonly Holding[];

  /**
   * A product was paid for with money: its row of channel 0, in cents, and the day on which it was ordered. Returns what it has
   * brought him.
   */
  bought?: (lord: Lord, product: RowOf<'recharge_base'>, day: number) => Reward[];

  /** Whether it sells that product, and the lord has had as many as he may: another payment would bring nothing. */
  isSoldOut?: (lord: Lord, product: RowOf<'recharge_base'>) => boolean;

  /**
   * The goals of tasks and story for which it answers: how far the lord is, or 'counted' for what its handlers report with
   * `lord.did(…)`.
   */
  goals?: { readonly [Name in GoalName]?: Goal };

  /**
   * Shares by which it strengthens the lord now: rows of `buff_base`. Each holds as long as a module names it, and counts once
   * however many do.
   */
  lasting?: (lord: Lord) => readonly number[];

  /** What its gear gives to a hero. When that changes, call `refit` of `equip/wearing.ts`. */
  heroGear?: (lord: Lord, hero: number) => HeroGear;

  /** What its gear gives to whichever hero fights at a position of the formation. */
  positionGear?: (lord: Lord, position: number) => readonly AttrValue[];

  /** What it adds to the output of all plots, as a share of 1. */
  output?: (lord: Lord) => number;

  /** What it adds to the lord's combat power. */
  power?: (lord: Lord) => number;
}

// biome-ignore lint/suspicious/noExplicitAny: modules with states of every kind lie in one list
export type AnyModule = GameModule<any>;

/** `about` is the goal's building, post, level …; 0 if it has none. */
export type Goal = 'counted' | ((lord: Lord, about: number) => number);

/** A skill of a relic or of wings: a row of `skill_effect`. */
export interface CharmLevel {
  readonly id: number;
  readonly level: number;
}

export interface HeroGear {
  /** Plain amounts are added first; shares multiply the sum. */
  readonly bonuses: readonly AttrValue[];
  readonly charms?: readonly CharmLevel[];
  /** The id of the wings that his figure shows. */
  readonly wings?: number;
}

export interface Holding {
  /** First and last id. */
  ids: readonly [from: number, to: number];
  /** The lord has gained so many of it; below 0 he has paid them. */
  gain: (lord: Lord, id: number, amount: number) => void;
  /** He can have only one: what comes in place of another. */
  another?: (lord: Lord, id: number) => Amount | undefined;
  /** How many he has. Without it nothing of the kind can be paid with. */
  count?: (lord: Lord, id: number) => number;
}
