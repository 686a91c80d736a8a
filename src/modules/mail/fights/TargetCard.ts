import { formatStock } from '#common/text/numbers.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import type { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { dotRowOf } from '#modules/world/world/mapObjects.ts';
import type { ReportMsg } from '../records/ReportMsg.ts';
import { isKind } from '../records/RpTargetType.ts';

/** What the head of a report says of its target. The lines are markup. */
export interface TargetCard {
  readonly name?: string | undefined;
  readonly league?: string | undefined;
  readonly produce?: string | undefined;
  readonly bonus?: string | undefined;
  /** A site or a building. */
  readonly picture?: string | undefined;
  /** A lord's portrait, or the picture of monsters. */
  readonly side?: number | { readonly icon: string } | undefined;
}

export const nameAndLevel = (name: string, level: number): string => App.tr(7421, escapeMarkup(name), level);

export const rowOfTarget = (report: ReportMsg) => dotRowOf(report.getTargetType() as ViewDotType, report.getTargetId());

export const isSite = (report: ReportMsg): boolean =>
  isKind(report.getTargetType(), 'MINE', 'LEAGUEHOME', 'LEAGUETOWL', 'LEAGUEMINE', 'LEAGUEDEPOT');

/** A resource site or a building of an alliance, with what it yields. */
export function siteCard(report: ReportMsg): TargetCard {
  const row = isSite(report) ? rowOfTarget(report) : undefined;
  const [name, level] = [report.getTn(), report.getTlv()];
  return {
    // The buildings of alliances have no level.
    name: name && (level > 0 ? nameAndLevel(name, level) : escapeMarkup(name)),
    picture: row?.icon,
    produce: row?.crop ? App.tr(7423, formatStock(row.crop)) : undefined,
  };
}
