import { Component, withSkin } from '#engine/layout/Component.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import type { FightVo } from '../records/FightVo.ts';
import type { ReportMsg } from '../records/ReportMsg.ts';
import { type RallyFight, RallyFightItem } from './RallyFightItem.ts';

const MailReportTeamAttackSkin = skin(
  { width: 564, flow: 'column', gap: 8 },
  group(
    { width: 564, height: 47 },
    frame('ui/panel-dark'),
    label('lbJgf', { at: [20, 0, 240, 47], look: 'night b', text: tr(7477) }),
    label('lbFsf', { at: [304, 0, 240, 47], look: 'night r b', text: tr(7478) }),
  ),
  group('listGp', { width: 564, flow: 'column', gap: 10 }),
);

/**
 * What a lord has left after a fight counts against the most with which he began any fight on that side; in a team war
 * against what he began this very fight with.
 */
export function rallyRows(rp: ReportMsg, blo: boolean, fromShare: boolean, isTeam = false): RallyFight[] {
  const fights = rp.getFightTop() ?? [];
  const sideOf = (fight: FightVo, side: 'off' | 'defe') => {
    const start = (one: FightVo) => (side === 'off' ? one.getAtkTroops() : one.getDefTroops());
    const avo = fight[side];
    const counted = isTeam ? [fight] : fights.filter((one) => one[side].id === avo.id);
    const most = Math.max(...counted.map(start));
    const left = start(fight) - (side === 'off' ? fight.getAtkLose() : fight.getDefLose());
    return { troops: most ? left / most : 0, name: avo.n, avo };
  };
  return fights.map((fight, index) => ({
    win: fight.w,
    time: fight.t,
    atk: sideOf(fight, 'off'),
    def: sideOf(fight, 'defe'),
    blo,
    rp,
    index,
    fromShare,
  }));
}

/** The fights of a rally, one below the other; with a row of its own those of a team's battle. */
export class MailReportTeamAttackView extends withSkin(Component, MailReportTeamAttackSkin) {
  constructor(report: ReportMsg, isOwnAttack: boolean, fromShare: boolean, TeamRow?: typeof RallyFightItem) {
    super();
    this.make();
    const Row = TeamRow ?? RallyFightItem;
    for (const row of rallyRows(report, isOwnAttack, fromShare, !!TeamRow)) this.listGp.add(new Row()).data = row;
  }
}
