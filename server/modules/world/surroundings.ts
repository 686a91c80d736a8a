import type { Point } from '#framework/kit/MathUtils.ts';
import type { Bookmark } from '#modules/world/world/records/wire.ts';
import type { GameModule } from '../../core/GameModule.ts';
import type { Lord } from '../../core/Lord.ts';
import { Agenda } from './Agenda.ts';
import type { FieldArmy } from './armies/FieldArmy.ts';
import { beatenAtFirst, firstHome, landRound } from './land/home.ts';
import type { Land } from './land/Land.ts';
import type { Alliance, Place } from './land/Place.ts';
import type { March } from './March.ts';

/** Each lord has a world of his own: all others in it are made up. */
class Surroundings {
  readonly agenda: Agenda;
  /** The start tile of his city. */
  home: Point;
  /** The alliance's module sets it. One of `alliances` makes its lords and its land his. */
  alliance: Alliance | undefined;
  /** Where he lived when he joined it. What it has built stands there, also after a move. */
  seat: Point;
  /** The highest rebels that he has beaten, and the rows whose first reward he has. */
  beaten: number;
  readonly firstKills: number[];
  /** When a foe last came to one of his armies that stand guard, or will. */
  lastRaid = 0;
  /** Steps of the story whose rebels have come. */
  readonly storyRebels: number[] = [];
  bookmarks: Bookmark[] = [];
  /** His alliance hears when one of his rallies fills, sets out or ends. */
  warsChanged = () => {};
  /** Whether he looks at the map, and at which tile. */
  isWatching = false;
  looksAt: Point | undefined;
  /** Everybody's, and his own armies. */
  readonly marches = new Map<number, March>();
  readonly armies = new Map<number, FieldArmy>();
  #map: { land: Land; city: Place } | undefined;

  constructor(private readonly lord: Lord) {
    this.agenda = new Agenda(lord);
    this.home = this.seat = firstHome(lord);
    this.beaten = beatenAtFirst[lord.situation];
    this.firstKills = Array.from({ length: this.beaten }, (_, at) => at + 1);
  }

  get land(): Land {
    return this.#laidOut().land;
  }

  /** His city on the map. */
  get city(): Place {
    return this.#laidOut().city;
  }

  /** Only when it is asked for: most sessions of tests never leave the city. */
  #laidOut() {
    this.#map ??= landRound(this.lord, this.home, this.beaten);
    return this.#map;
  }
}

export const surroundings: GameModule<Surroundings> = {
  state: (lord) => new Surroundings(lord),
  settle(lord) {
    const world = lord.of(surroundings);
    // Nobody looks at the map by now: his neighbours need not march through the hours in which he is away.
    if (!lord.hasPage) world.isWatching = false;
    world.agenda.catchUp();
  },
  /** What his armies have done since he left still counts for that day, up to its last second. */
  dayEnds: (lord) => lord.asOf(lord.now - 1, () => surroundings.settle?.(lord)),
};

export const worldOf = (lord: Lord): Surroundings => lord.of(surroundings);
