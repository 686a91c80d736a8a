import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewDotType } from '#framework/ids/ViewDotType.ts';
import { loadedModel, lordRecord } from '#tests/support/models.ts';
import { whileStandingIn } from '#tests/support/standIn.ts';
import type { Openings } from '#tools/gallery/openings.ts';
import { ViewDotMsg } from '../records/ViewDotMsg.ts';
import type { DotRecord } from '../records/wire.ts';

const world = () => loadedModel(ControllerConst.World);

const near = (record: Omit<DotRecord, 'x' | 'y'>): [ViewDotMsg] => [
  new ViewDotMsg({ x: world().x + 4, y: world().y + 3, ...record }, 0),
];

/** Rebels `above` levels higher than the highest that the lord has beaten. */
const rebels = (above: number) => near({ t: ViewDotType.rebel, tid: Math.max(1, world().getKilledRebelLv() + above) });

/** Beaten rebels as a lord sees them of whom this is true: VIP level, orders. He is himself again when the popup shows. */
const seenWith = (lord: { readonly v?: number; readonly shas?: number }) => ({
  args: () => rebels(0),
  after() {
    const record = lordRecord();
    const { v, shas } = record;
    assign(record, lord);
    App.ViewManager.open(ViewConst.RebelView, ...rebels(0));
    assign(record, { v, shas });
  },
});

const chief = (extCd: number) => near({ t: ViewDotType.rebelBoss, tid: 3, extCd });

const openShareMenu = () => {
  const view = App.ViewManager.getOpenView(ViewConst.RebelView);
  view?.shareMenu.showFor({ x: 1, y: 1 }, view.card.shareBtn);
};

/** As a member of an alliance sees it. The popup stands still afterwards, since the alliance is only lent. */
function asMember(extCd: number): void {
  const view = App.ViewManager.getOpenView(ViewConst.RebelBossView);
  whileStandingIn(ControllerConst.League, { getLeague: () => ({ id: 1 }) }, () => view?.open(...chief(extCd)));
  App.TimerManager.removeAll(view);
}

export const openings: Openings = {
  RebelView: () => rebels(1),
  'RebelView.beaten': seenWith({ v: 4, shas: 48 }),
  'RebelView.tooStrong': () => rebels(3),
  'RebelView.fewOrders': seenWith({ shas: 1 }),
  'RebelView.lowVip': seenWith({ v: 0 }),
  'RebelView.share': { args: () => rebels(0), after: openShareMenu },
  RebelBossView: () => chief(5400),
  'RebelBossView.leaving': () => chief(30),
  'RebelBossView.member': { args: () => chief(5400), after: () => asMember(5400) },
  'RebelBossView.memberTooLate': { args: () => chief(30), after: () => asMember(30) },
};
