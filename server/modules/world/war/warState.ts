import type { ReportRecord } from '#modules/mail/records/wire.ts';
import type { CityWarUpdate } from '#modules/world/world/messages.ts';
import { SysCityWarReportType, SysCityWarState } from '#modules/world/world/WorldEnums.ts';
import type { GameModule } from '../../../core/GameModule.ts';
import type { Lord } from '../../../core/Lord.ts';
import { secondsUntil } from '../Agenda.ts';
import type { Place } from '../land/Place.ts';
import { worldOf } from '../surroundings.ts';
import type { Siege } from './Siege.ts';

/** Seconds of a war, and of the peace until the next one: together an hour. */
export const [warTime, peaceTime] = [50 * 60, 10 * 60];

/** The merit that each kind of lord has won when he first comes. */
const meritAtFirst = { new: 0, mid: 30_000, poor: 9000, rich: 70_000 } as const;

interface WarReport {
  readonly record: ReportRecord;
  /** The alliances and lords who fought. */
  readonly lids: number[];
  readonly aids: number[];
}

/** A lord's war for the system cities. */
interface War {
  isOn: boolean;
  /** When the war ends, or the peace; in seconds like `lord.now`. Absent until he first asks. */
  until: number | undefined;
  merit: number;
  /** The reward for his merit: 1 waits, 2 is taken. */
  reward: 0 | 1 | 2;
  /** The oldest first. Those of others are made up when he first reads them. */
  reports: WarReport[];
  hasOthersReports: boolean;
  readonly sieges: Map<Place, Siege>;
  /** What he has open: the list of reports, the battleground of a city. */
  readsReports: boolean;
  watches: number | undefined;
}

export const warState: GameModule<War> = {
  state({ situation }) {
    const merit = meritAtFirst[situation];
    return {
      isOn: true,
      until: undefined,
      merit,
      reward: merit > 0 ? 1 : 0,
      sieges: new Map(),
      reports: [],
      hasOthersReports: false,
      readsReports: false,
      watches: undefined,
    };
  },
};

export const warOf = (lord: Lord): War => lord.of(warState);

/** Seconds left of the war; 0 in peace. */
export const warLeft = (lord: Lord): number => (warOf(lord).isOn ? secondsUntil(warOf(lord).until ?? 0) : 0);

/** So many battles of others are told of in each war. */
export const othersBattles = 4;

export function reportsIn(lord: Lord, list: SysCityWarReportType): WarReport[] {
  const alliance = worldOf(lord).alliance?.id ?? 0;
  return warOf(lord).reports.filter(
    ({ lids, aids }) =>
      list === SysCityWarReportType.ALL ||
      (list === SysCityWarReportType.ALLIANCE ? lids.includes(alliance) : aids.includes(lord.record.id)),
  );
}

export function warUpdateOf(lord: Lord): CityWarUpdate {
  const { isOn, until = 0, reward, hasOthersReports } = warOf(lord);
  const [srv, leg, meb] = Object.values(SysCityWarReportType).map((list) => reportsIn(lord, list).length);
  return {
    s: isOn ? SysCityWarState.open : SysCityWarState.preview,
    cd: warLeft(lord),
    tc: secondsUntil(until),
    prs: reward,
    lrs: 0,
    srv: srv + (hasOthersReports ? 0 : othersBattles),
    leg,
    meb,
  };
}
