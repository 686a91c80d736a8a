/*
 * Decides what the card at the head of a scout's report says and what the attack button does.
 * `scoutedCard` gives the scout himself for a notice, and otherwise the target, whose details
 * `cardByKind` takes from the report or from the target's configured row. `attackScouted` goes
 * through its conditions in a fixed order and ends in one message, one view or nothing.
 */
import { product } from '#common/text/decimals.ts';
import { formatCount } from '#common/text/numbers.ts';
import { say } from '#common/tips/say.ts';
import { escapeMarkup } from '#engine/text/markup.ts';
import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { attackOn } from '#modules/world/world/mapObjects.ts';
import { myLeagueId } from '#modules/world/world/neighbours.ts';
import type { ViewDotMsg } from '#modules/world/world/records/ViewDotMsg.ts';
import { getDotOwnerType } from '#modules/world/world/rules/owners.ts';
import { OwnerType } from '#modules/world/world/WorldEnums.ts';
import { isSite, nameAndLevel, rowOfTarget, siteCard, type TargetCard } from '../../../fights/TargetCard.ts';
import type { ReportMsg } from '../../../records/ReportMsg.ts';
import { RpTargetType } from '../../../records/RpTargetType.ts';
import { openFormation } from '../frame/openFormation.ts';

/** What a scout's report shows of each kind of target, and how that is attacked. */

/** Only a rally can attack it. */
export const needsRally = (kind: RpTargetType | undefined): boolean => attackOn(kind as ViewDotType) === 'rally';

/** `target` is what stands on the scouted tile by now. Watchtowers and depots can't be attacked. */
export function attackScouted(kind: RpTargetType | undefined, target: ViewDotMsg | undefined): void {
  const owner = target && getDotOwnerType(target);
  const attack = attackOn(kind as ViewDotType);
  // The order matters. A rally target sends a player without a league to join one even if the tile
  // is empty by now. Who owns the tile is asked only for targets that need no rally, and a kind
  // without any attack falls through without a message.
  if (needsRally(kind) && !myLeagueId()) App.ViewManager.open(ViewConst.LeagueJoin);
  else if (!target) say(3617);
  else if (attack === 'rally') App.ViewManager.open(ViewConst.TeamAttack, target);
  else if (owner === OwnerType.Me) say(3836);
  else if (owner === OwnerType.Alliance) say(3835);
  else if (attack) openFormation(attack, target);
}

/**
 * Without a league name that empty value itself is returned, so no line is made around nothing.
 */
const leagueLine = (league: string): string => league && App.tr(7488, escapeMarkup(league));

export function scoutedCard(report: ReportMsg): TargetCard {
  // A notice describes who came, so its name, league and side are the sender's, and bonus and kind
  // don't count.
  if (report.getCo())
    return {
      name: nameAndLevel(report.getSn(), report.getSlv()),
      league: leagueLine(report.getSln()),
      side: Number(report.getSic()),
    };
  const gain = report.getBuff();
  // A gain of 0, or none, has no line. The sign picks the text, and rounding goes down: 0.15 gives
  // 15%, while -0.155 becomes -15.5 and then -16%.
  const bonus = gain ? App.tr(gain > 0 ? 7458 : 7459, `${Math.floor(product(gain, 100))}%`) : undefined;
  // The card of the kind is spread last, so its fields win over the league and the bonus set here.
  return { league: leagueLine(report.getLeageueName()), bonus, ...cardByKind(report) };
}

function cardByKind(report: ReportMsg): TargetCard {
  const [kind, row] = [report.getTargetType(), rowOfTarget(report)];
  const name = nameAndLevel(report.getTn(), report.getTlv());
  if (kind === RpTargetType.PLAYER) return { name, side: Number(report.getTic()) };
  if (kind === RpTargetType.LEAGUEHOME)
    return {
      ...siteCard(report),
      produce: App.tr(3619, formatCount(report.getP()), formatCount(row?.buildvalue ?? 0)),
    };
  if (isSite(report)) return siteCard(report);
  // Monsters are named by their row: the head of the page would be bare without a line.
  const ofRow = row?.level ? nameAndLevel(row.name, row.level) : row?.name;
  // These two kinds take name and level from the report. All others left here take them from their
  // row, without a level when the row has none or 0.
  const isNamed = kind === RpTargetType.ZHANGJIAO || kind === RpTargetType.SNOW;
  return { name: isNamed ? name : ofRow, picture: row?.icon };
}
