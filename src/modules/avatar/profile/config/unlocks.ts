import { toPair } from '#common/cells/pairs.ts';
import { Toast } from '#common/tips/Toast.ts';
import { App } from '#framework/App.ts';
import { BuildCell } from '#framework/ids/BuildCell.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { SysOpenKind } from '#framework/ids/SysOpenKind.ts';
import { SystemId } from '#framework/ids/SystemId.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { OpenRow } from './rows.ts';
import { derived, grouped, lord, player } from './tables.ts';

/** What opens systems. */

const rows = (): OpenRow[] => Object.values(player.open);

const conditionOf = ({ condition }: OpenRow): { kind: number; limit: number } | undefined => {
  if (!condition) return undefined;
  const { k: kind, v: limit } = toPair(condition);
  return { kind, limit };
};

interface SysOpenCondition {
  readonly sysOpenKind: number;
  readonly agr: number;
  readonly tip: string;
}

/** Nothing for a system that is open to everybody. */
export function getSysOpenCondition(system: number | undefined): SysOpenCondition | undefined {
  const row = system ? player.open[system] : undefined;
  const condition = row && conditionOf(row);
  return condition && { sysOpenKind: condition.kind, agr: condition.limit, tip: row.skill };
}

const byKind = derived(() => {
  const entries = rows().flatMap((data) => {
    const condition = conditionOf(data);
    return condition ? [{ ...condition, data }] : [];
  });
  return grouped(
    entries.sort((a, b) => a.limit - b.limit),
    ({ kind }) => kind,
  );
});

/** What opens at exactly this number, and the next thing after it. */
export function getOpenInfo(kind: number, reached: number): { data: OpenRow; limit: number }[] {
  const entries = (byKind().get(kind) ?? []).filter(({ limit }) => limit >= reached);
  const next = entries.findIndex(({ limit }) => limit > reached);
  return entries.slice(0, next < 0 ? undefined : next + 1).map(({ data, limit }) => ({ data, limit }));
}

/** What to announce when this has been reached. */
export const getUnlockdata = (kind: number, reached: number | undefined): OpenRow | undefined =>
  rows().find((row) => {
    const condition = conditionOf(row);
    return row.icon && condition?.kind === kind && condition.limit === reached;
  });

/** Whether passing a stage of the campaign opens the system. */
export function getIsUnlock(system: number, post: number): boolean {
  const condition = getSysOpenCondition(system);
  return condition?.sysOpenKind === SysOpenKind.POST && condition.agr === post;
}

export const getOpenDataByOrder = (order: number): OpenRow | undefined => rows().find((row) => row.order === order);

/** The next system that the player can look forward to. */
export const getPrevieOrder = (): OpenRow | undefined =>
  rows()
    .filter(({ order }) => order)
    .sort((a, b) => a.order - b.order)
    .find(({ id }) => !getIsSysOpen(id, false));

/** Whether the player is so far, by kinds of conditions (`SysOpenKind`). */
export const isReached: Readonly<Record<number, (limit: number, system: number) => boolean>> = {
  [SysOpenKind.ROLE]: (level) => (lord()?.lv ?? 0) >= level,
  [SysOpenKind.PALACE]: (level) =>
    (modelOf(ControllerConst.Build)?.getBuildByCell(BuildCell.PALACE)?.level ?? 0) >= level,
  [SysOpenKind.MISSION]: (quest) => modelOf(ControllerConst.Mission)?.isFinishMission(quest) ?? false,
  [SysOpenKind.CHAPTER]: (chapter) => modelOf(ControllerConst.Plot)?.isOpenChatper(chapter) ?? false,
  [SysOpenKind.POST](post, system) {
    const stage = modelOf(ControllerConst.Battle)?.getPostDataById(post);
    // This offer rewards a victory; all else opens with the stage.
    return system === SystemId.firstTopUpOffer ? !!stage?.isPassed : stage?.isLocked === false;
  },
};

/**
 * Whether a system (`SystemId`) is open to the player. `showTip`: he has tapped something that leads there, so he is told what it
 * needs, and the tutorial's finger doesn't come back to it.
 */
export function getIsSysOpen(system: number | undefined, showTip = true): boolean {
  const condition = getSysOpenCondition(system);
  if (!condition || (isReached[condition.sysOpenKind]?.(condition.agr, system ?? 0) ?? true)) return true;
  if (showTip) {
    Toast.showTipsDownToUp(condition.tip);
    App.NewGuideManager?.toldWhyClosed();
  }
  return false;
}
