import { tapGroup } from '#common/nodes.ts';
import { formatTime } from '#common/time/format.ts';
import { SecondTick } from '#common/time/SecondTick.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { frame, whole } from '#engine/layout/furniture/place.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import type { RowGroup } from '#engine/scroll/RowGroup.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { CityWarMsg, WareMsg } from '#modules/world/world/records/CityWarMsg.ts';
import { goToWar } from './closing.ts';
import type { WarEntry } from './LeagueOneItemRender.ts';
import { LeagueWarAvaItemRender, type WarPlace, WarSlot } from './LeagueWarAvaItemRender.ts';
import { isOurAttack, leaderFirst, showTarget } from './sides.ts';
import { WarClock } from './WarClock.ts';

const slots = {
  row: LeagueWarAvaItemRender,
  left: 10,
  right: 10,
  height: 62,
  flow: 'row',
  touchEnabled: false,
} as const;

const LeagueMoreItemSkin = skin(
  { width: '100%', height: 356 },
  tapGroup(
    'cardGp',
    whole,
    rowPanel({}),
    image('sideImg', { left: 5, right: 5, top: 5, height: 30 }),
    label('cdLb', { left: 10, right: 10, top: 5, height: 30, look: 'c lit s' }),
    group({ at: [14, 44, 112, 104] }, frame('ui/field'), image('targetImg', { centerX: 0, centerY: 0, height: 92 })),
    label('leagueLb', { at: [140, 44, 400, 24], look: 's muted' }),
    label('nameLb', { at: [140, 68, 400, 30], look: 'b' }),
    label('etLb', { at: [272, 112, 280, 26], look: 'r s' }),
    label('topLb', { at: [14, 154, 536, 26], look: 's b' }),
    rowGroup('topGp', { ...slots, top: 182 }),
    label('emptyLb', { at: [14, 182, 450, 62], look: 's muted' }),
    label('bottomLb', { at: [14, 250, 536, 26], look: 's b' }),
    rowGroup('bottomGp', { ...slots, top: 280 }),
  ),
  tapGroup('posGp', { at: [134, 98, 140, 52] }, label('posLb', { at: [6, 12, 130, 28], look: 's link' })),
);

const [room, size] = [544, 62];
/** Defenders whom nobody has seen. */
const unseen = 6;

/** A few heads stand side by side; many overlap, so that all are in view. */
function fill(row: RowGroup<WarPlace>, places: readonly WarPlace[]): void {
  row.gap = Math.min(6, places.length > 1 ? (room - size * places.length) / (places.length - 1) : 0);
  row.data = [...places];
}

/** A rally of the alliance, or against it: its target, and the armies of both sides. */
export class LeagueMoreItemRender extends rowOf(LeagueMoreItemSkin)<WarEntry> {
  private readonly clock = new WarClock(this, (left) => {
    this.cdLb.text = App.tr(this.war?.ws === 0 ? 5131 : 5132, formatTime(left / 1000));
  });
  /** For so long the attackers see the defenders. */
  private readonly sight = new SecondTick(this, () => this.watchSight());

  private get war(): CityWarMsg | undefined {
    return modelOf(ControllerConst.League)?.cityWars?.get(this.data.wid);
  }

  protected override childrenCreated(): void {
    this.cardGp.on('tap', () => App.ViewManager.open(ViewConst.leagueWarMore, this.data.wid));
    this.posGp.on('tap', () => this.war && goToWar(this.war.tx, this.war.ty));
  }

  protected override dataChanged(): void {
    const { war } = this;
    this.sight.stop();
    if (!war) return;
    const attacks = isOurAttack(war);
    this.name = `war${war.wid}`;
    this.sideImg.source = attacks ? 'ui/bar-fill-red' : 'ui/bar-fill-lake';
    this.leagueLb.text = war.dC ? App.tr(5303, war.dC) : '';
    this.nameLb.text = war.dlv ? App.tr(5129, war.dn ?? '', war.dlv) : App.tr(5303, war.dn ?? '');
    this.posLb.text = App.tr(5128, war.tx, war.ty);
    showTarget(this.targetImg, war, 0.7);

    const attackers = places(war.swms, war.sid);
    const joins = attacks && war.swms.length < (war.sgn ?? 0);
    fill(this.bottomGp, joins ? [...attackers, { leader: 0, jiaru: WarSlot.attack }] : attackers);
    this.bottomLb.text = war.sn ? App.tr(5130, war.sn, war.swms.length) : '';
    this.etLb.visible = attacks;
    if (attacks) this.sight.start();
    else this.showDefenders(war, false);
    this.clock.start(war.getCd());
  }

  private watchSight(): void {
    const { war } = this;
    const left = war?.getEt() ?? 0;
    this.etLb.text = left > 0 ? App.tr(5133, formatTime(left / 1000)) : App.tr(5134);
    this.etLb.look = left > 0 ? 'r s good' : 'r s bad';
    if (left <= 0) this.sight.stop();
    if (war) this.showDefenders(war, left <= 0);
  }

  private showDefenders(war: CityWarMsg, isHidden: boolean): void {
    const known = places(war.dwms, war.did);
    const isAbsent = war.dwms.length === 0 && !isHidden;
    const free = !isHidden && !isOurAttack(war) && war.dwms.length < (war.dgn ?? 0);
    const others = unseen - Number(known.some(({ leader }) => leader === 1));
    const more = Array.from(
      { length: isHidden ? others : Number(free) },
      (): WarPlace => ({
        ...{ leader: 0, jiaru: isHidden ? WarSlot.hidden : WarSlot.defend },
      }),
    );
    fill(this.topGp, [...known, ...more]);
    this.emptyLb.text = isAbsent ? App.tr(5167) : '';
    // Beside the free place, if there is one.
    this.emptyLb.left = free ? 88 : 14;
    this.topLb.text = war.dn ? App.tr(5130, war.dn, isHidden ? '?' : war.dwms.length) : '';
  }
}

const places = (armies: readonly WareMsg[], leader: number | undefined): WarPlace[] =>
  leaderFirst(armies, leader).map((wareMsg) => ({
    ...{ leader: wareMsg.aid === leader ? 1 : 0, jiaru: WarSlot.army, wareMsg },
  }));
