import { App } from '#framework/App.ts';
import { MissionType } from '#framework/ids/MissionType.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { AvatarUtil } from '#modules/avatar/profile/AvatarUtil.ts';
import { MissionConfig } from '#modules/mission/mission/MissionConfig.ts';
import { PlotConfig } from '#modules/mission/plot/PlotConfig.ts';
import { AnnouncementType } from '../ChatConst.ts';

export interface Banner {
  readonly msg: string;
  readonly t: AnnouncementType;
  /** The task or target of which it tells. */
  readonly task?: readonly [id: number, kind: MissionType];
}

interface Kind {
  readonly word: number;
  readonly t: AnnouncementType;
  readonly system?: number;
  rowOf(task: number): { readonly describe?: string; readonly mode?: number } | undefined;
}

const tasks: Kind = { word: 5530, t: AnnouncementType.MainMission, rowOf: MissionConfig.getBase };
const kinds: Readonly<Record<MissionType, Kind>> = {
  [MissionType.Mian]: tasks,
  [MissionType.Side]: tasks,
  [MissionType.Daily]: {
    word: 5512,
    t: AnnouncementType.DailyMission,
    system: SystemId.dailyQuests,
    rowOf: MissionConfig.getDaily,
  },
  [MissionType.Achi]: {
    word: 5523,
    t: AnnouncementType.AchiMission,
    system: SystemId.achievements,
    rowOf: MissionConfig.getAchi,
  },
  [MissionType.Plot]: {
    word: 5529,
    t: AnnouncementType.PlotMission,
    rowOf(target) {
      const row = PlotConfig.getTagInfo(target);
      return row && { describe: row.describe, mode: row.type };
    },
  },
};

/** Conditions that are met by a battle which the player has yet to see. */
const battleModes = [3, 84];

const isOpen = (system: number | undefined) => system === undefined || AvatarUtil.getIsSysOpen(system, false);

/** Nothing for tasks that are not announced. `waits`: it must not give away how a battle ends. */
export function bannerOf(task: number, type: MissionType): { banner: Banner; waits: boolean } | undefined {
  const kind = kinds[type];
  if (!isOpen(SystemId.questTipsInChat) || !MissionConfig.isTipsType(type) || !isOpen(kind.system)) return undefined;
  const { describe = '', mode = 0 } = kind.rowOf(task) ?? {};
  const msg = App.tr(5528, App.tr(kind.word), describe);
  return { banner: { msg, t: kind.t, task: [task, type] }, waits: battleModes.includes(mode) };
}
