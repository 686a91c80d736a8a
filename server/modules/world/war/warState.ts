import { clock } from '#engine/clock.ts';
import type { ReportRecord } from '#modules/mail/records/wire.ts';
import type { CityWarUpdate } from '#modules/world/world/messages.ts';
import { SysCityWarReportType, SysCityWarState } from '#modules/world/world/WorldEnums.ts';
import type { GameModule } from '../../../core/GameModule.ts';
import type { Lord } from '../../../core/Lord.ts';
import type { Realm } from '../../../core/Realm.ts';
import { perRealm } from '../../chat/people.ts';
import type { Term } from '../../chat/rank.ts';
import { secondsUntil } from '../Agenda.ts';
import type { Place } from '../land/Place.ts';
import { worldOf } from '../surroundings.ts';
import type { Siege } from './Siege.ts';

/** Seconds of a war, and from one to the next. */
export const warTime = 50 * 60;
const hour = 3600;
/** Seconds for which a lord can read of his own fights. */
const day = 24 * hour;
/** When the first war began: with the first lord. */
const firstWar = perRealm(() => Math.floor(clock.date() / 1000));

/** The war in which a second lies, or the next one. */
export function warAt(second: number, realm: Realm): Term {
  const first = firstWar(realm);
  const start = first + hour * Math.ceil((second + 1 - first - warTime) / hour);
  return { start, end: start + warTime };
}

interface WarReport {
  readonly record: ReportRecord;
  /** The alliances and lords who fought. */
  readonly lids: number[];
  readonly aids: number[];
}

/** A report of the lord's own fight. Once he has been there to read it, it stays until `until`. */
type OwnFight = WarReport & { until?: number };

/** A lord's war for the system cities. */
interface War {
  isOn: boolean;
  /** When the war ends, or the peace; in seconds like `lord.now`. Absent until he first asks. */
  until: number | undefined;
  merit: number;
  /** The alliances for which he has earned it, by their ids. */
  readonly foughtFor: Set<number>;
  /** His place in the last war. Its reward: 1 waits, 2 is taken. */
  place: number;
  reward: 0 | 1 | 2;
  /** Reports of this war, and the lord's own of earlier ones, the oldest first. */
  reports: WarReport[];
  ownFights: OwnFight[];
  readonly sieges: Map<Place, Siege>;
  /** The city whose battleground he has open. */
  watches: number | undefined;
}

export const warState: GameModule<War> = {
  state: ({ now, realm }) => ({
    isOn: warAt(now, realm).start <= now,
    until: undefined,
    merit: 0,
    foughtFor: new Set(),
    place: 0,
    reward: 0,
    sieges: new Map(),
    reports: [],
    ownFights: [],
    watches: undefined,
  }),

  settle(lord) {
    if (!lord.send) return;
    const war = warOf(lord);
    for (const fight of war.ownFights) fight.until ??= lord.now + day;
    war.ownFights = war.ownFights.filter(({ until = 0 }) => until > lord.now);
  },
};

export const warOf = (lord: Lord): War => lord.of(warState);

/** Seconds left of the war; 0 in peace. */
export const warLeft = (lord: Lord): number => (warOf(lord).isOn ? secondsUntil(warOf(lord).until ?? 0) : 0);

export function reportsIn(lord: Lord, list: SysCityWarReportType): WarReport[] {
  const { reports, ownFights } = warOf(lord);
  if (list === SysCityWarReportType.PERSONAL) return ownFights;
  const alliance = worldOf(lord).alliance?.id ?? 0;
  return reports.filter(({ lids }) => list === SysCityWarReportType.ALL || lids.includes(alliance));
}

export function warUpdateOf(lord: Lord): CityWarUpdate {
  const { isOn, until = 0, reward } = warOf(lord);
  const [srv, leg, meb] = Object.values(SysCityWarReportType).map((list) => reportsIn(lord, list).length);
  return {
    s: isOn ? SysCityWarState.open : SysCityWarState.preview,
    cd: warLeft(lord),
    tc: secondsUntil(until),
    prs: reward,
    lrs: 0,
    srv,
    leg,
    meb,
  };
}
