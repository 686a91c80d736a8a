import { tapGroup } from '#common/nodes.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import { SecondTick } from '#common/time/SecondTick.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { whole } from '#engine/layout/furniture/place.ts';
import { type LayoutNode, skin } from '#engine/layout/node.ts';
import { fill, group, image, label } from '#engine/layout/nodes.ts';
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
import { showWarSide, warHead } from './warHead.ts';

const room = 350;

const army = <const Side extends 'attack' | 'defend', const Children extends readonly LayoutNode[]>(
  side: Side,
  ...children: Children
) =>
  group(
    `${side}Gp` as const,
    { left: 184, width: room, height: 88 },
    label(`${side}Lb` as const, { at: [0, 0, room, 24] }),
    rowGroup(`${side}Row` as const, {
      row: LeagueWarAvaItemRender,
      at: [0, 26, room, 62],
      gap: 5,
      flow: 'row',
      touchEnabled: false,
    }),
    ...children,
  );

const LeagueMoreItemSkin = skin(
  { width: '100%', height: 268 },
  tapGroup(
    'cardGp',
    whole,
    rowPanel({}),
    warHead('cdLb'),
    group({ at: [12, 48, 156, 104] }, image('targetImg', { centerX: 0, centerY: 0, height: 100 })),
    label('leagueLb', { at: [12, 152, 156, 22], look: 'c x muted' }),
    label('nameLb', { at: [12, 174, 156, 46], look: 'c s b middle' }),
    fill({ at: [174, 54, 2, 198], colour: '#a86a1f', alpha: 0.35 }),
    army('attack'),
    fill({ at: [184, 140, 346, 2], colour: '#a86a1f', alpha: 0.35 }),
    army('defend', label('emptyLb', { at: [0, 26, room, 62], look: 's muted' })),
    label('etLb', { at: [184, 236, room, 24] }),
  ),
  tapGroup('posGp', { at: [12, 214, 156, 46] }, label('posLb', { at: [0, 10, 156, 26], look: 'c s link' })),
);

/** Places that a row has, and marks for defenders whom nobody has seen. */
const most = 6;

/** Of more armies than fit the last place tells the number. A free place, or a mark for the unseen, stays at the end. */
function showArmies(row: RowGroup<WarPlace>, places: readonly WarPlace[]): void {
  const armies = places.filter(({ jiaru }) => jiaru === WarSlot.army);
  const others = places.slice(armies.length);
  const seen = most - 1 - others.length;
  const more = { leader: 0, jiaru: WarSlot.more, more: armies.length - seen } as const;
  row.data = places.length > most ? [...armies.slice(0, seen), more, ...others] : [...places];
}

/** A rally of the alliance, or against it: its target, and the armies of both sides. */
export class LeagueMoreItemRender extends rowOf(LeagueMoreItemSkin)<WarEntry> {
  private readonly clock = new WarClock(this, (left) => {
    this.cdLb.text = App.tr(this.war?.ws === 0 ? 5131 : 5132, DateUtils.formatByType(left, 1));
  });
  /** Counts down the time for which the attackers see the defenders. */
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
    showWarSide(this, attacks);
    // The own side stands above.
    [this.attackGp.top, this.defendGp.top] = attacks ? [46, 146] : [146, 46];
    this.attackLb.look = attacks ? 's b good' : 's b bad';
    this.defendLb.look = attacks ? 's b bad' : 's b good';
    this.leagueLb.text = war.dC ? App.tr(5303, war.dC) : '';
    this.nameLb.text = war.dlv ? App.tr(5129, war.dn ?? '', war.dlv) : App.tr(5303, war.dn ?? '');
    this.posLb.text = App.tr(5128, war.tx, war.ty);
    showTarget(this.targetImg, war, 0.7);

    const attackers = places(war.swms, war.sid);
    const joins = attacks && war.swms.length < (war.sgn ?? 0);
    showArmies(this.attackRow, joins ? [...attackers, { leader: 0, jiaru: WarSlot.attack }] : attackers);
    this.attackLb.text = war.sn ? App.tr(5130, war.sn, war.swms.length) : '';
    this.etLb.visible = attacks;
    if (attacks) this.sight.start();
    else this.showDefenders(war, false);
    this.clock.start(war.getCd());
  }

  private watchSight(): void {
    const { war } = this;
    const left = war?.getEt() ?? 0;
    this.etLb.text = left > 0 ? App.tr(5133, DateUtils.formatByType(left, 1)) : App.tr(5134);
    this.etLb.look = left > 0 ? 'x good' : 'x bad';
    if (left <= 0) this.sight.stop();
    if (war) this.showDefenders(war, left <= 0);
  }

  private showDefenders(war: CityWarMsg, isHidden: boolean): void {
    const known = places(war.dwms, war.did);
    const isAbsent = war.dwms.length === 0 && !isHidden;
    const free = !isHidden && !isOurAttack(war) && war.dwms.length < (war.dgn ?? 0);
    const more = Array.from(
      { length: isHidden ? Math.max(1, most - known.length) : Number(free) },
      (): WarPlace => ({ leader: 0, jiaru: isHidden ? WarSlot.hidden : WarSlot.defend }),
    );
    showArmies(this.defendRow, [...known, ...more]);
    this.emptyLb.text = isAbsent ? App.tr(5167) : '';
    // Beside the free place, if there is one.
    this.emptyLb.left = free ? 74 : 0;
    this.defendLb.text = war.dn ? App.tr(5130, war.dn, isHidden ? '?' : war.dwms.length) : '';
  }
}

const places = (armies: readonly WareMsg[], leader: number | undefined): WarPlace[] =>
  leaderFirst(armies, leader).map((wareMsg) => ({
    leader: wareMsg.aid === leader ? 1 : 0,
    jiaru: WarSlot.army,
    wareMsg,
  }));
