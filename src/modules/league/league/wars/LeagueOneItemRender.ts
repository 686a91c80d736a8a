import type { AvatarIconView } from '#common/heads/AvatarIconView.ts';
import { IconViewType } from '#common/heads/IconViewType.ts';
import { avatarIcon } from '#common/heads/nodes.ts';
import { tapGroup } from '#common/nodes.ts';
import { DateUtils } from '#common/time/DateUtils.ts';
import type { Label } from '#engine/display/Label.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { modelOf } from '#framework/modelOf.ts';
import type { CityWarMsg } from '#modules/world/world/records/CityWarMsg.ts';
import { goToWar } from './closing.ts';
import { isOurAttack } from './sides.ts';
import { WarClock } from './WarClock.ts';
import { showWarSide, warHead } from './warHead.ts';

/** A war of the alliance, with the milliseconds that it had left when it was listed. */
export interface WarEntry {
  readonly wid: number;
  readonly cd: number;
}

const LeagueOneItemSkin = skin(
  { width: '100%', height: 150 },
  rowPanel({}),
  warHead('cdLb'),
  avatarIcon('ourHead', { at: [14, 58, 74, 74] }),
  label('ourLeagueLb', { at: [102, 44, 136, 24], look: 'x muted' }),
  label('ourNameLb', { at: [102, 68, 136, 46], look: 's b middle' }),
  tapGroup('ourPosGp', { at: [98, 104, 144, 46] }, label('ourPosLb', { at: [4, 10, 136, 26], look: 's link' })),
  image('medalImg', { at: [240, 62, 64] }),
  image({ source: 'icon/swords', at: [251, 73, 42] }),
  avatarIcon('foeHead', { at: [456, 58, 74, 74] }),
  label('foeLeagueLb', { at: [306, 44, 136, 24], look: 'r x muted' }),
  label('foeNameLb', { at: [306, 68, 136, 46], look: 'r s b middle' }),
  tapGroup('foePosGp', { at: [302, 104, 144, 46] }, label('foePosLb', { at: [4, 10, 136, 26], look: 'r s link' })),
);

interface Side {
  readonly league: string | undefined;
  readonly name: string | undefined;
  readonly lv: number | undefined;
  readonly x: number;
  readonly y: number;
  readonly icon: number | string | undefined;
  readonly frame: number | undefined;
  readonly npc?: number | undefined;
}

const attackerOf = ({ sC, sn, slv, sx, sy, sa, sat, snpc }: CityWarMsg): Side => ({
  league: sC,
  name: sn,
  lv: slv,
  x: sx,
  y: sy,
  icon: sa,
  frame: sat,
  npc: snpc,
});
const defenderOf = ({ dC, dn, dlv, tx, ty, da, dat }: CityWarMsg): Side => ({
  league: dC,
  name: dn,
  lv: dlv,
  x: tx,
  y: ty,
  icon: da,
  frame: dat,
});

/** An attack of one army: the alliance's own lord on the left, red while he attacks and blue while he defends. */
export class LeagueOneItemRender extends rowOf(LeagueOneItemSkin)<WarEntry> {
  private places: readonly [ours: Side, foe: Side] | undefined;
  private readonly clock = new WarClock(this, (left) => {
    this.cdLb.text = App.tr(5127, DateUtils.formatByType(left, 1));
  });

  protected override childrenCreated(): void {
    this.ourPosGp.on('tap', () => this.places && goToWar(this.places[0].x, this.places[0].y));
    this.foePosGp.on('tap', () => this.places && goToWar(this.places[1].x, this.places[1].y));
  }

  protected override dataChanged(): void {
    const war = modelOf(ControllerConst.League)?.cityWars?.get(this.data.wid);
    if (!war) return;
    const attacks = isOurAttack(war);
    const sides = [attackerOf(war), defenderOf(war)] as const;
    const [ours, foe] = attacks ? sides : [sides[1], sides[0]];
    this.name = `war${war.wid}`;
    this.places = [ours, foe];
    showWarSide(this, attacks);
    this.medalImg.source = attacks ? 'ui/medal-red' : 'ui/medal-lake';
    showSide(ours, this.ourHead, this.ourLeagueLb, this.ourNameLb, this.ourPosLb);
    showSide(foe, this.foeHead, this.foeLeagueLb, this.foeNameLb, this.foePosLb);
    this.clock.start(war.getCd());
  }
}

function showSide(side: Side, head: AvatarIconView, league: Label, name: Label, place: Label): void {
  if (side.npc !== undefined) head.setNpcIconByNpcID(side.npc);
  else head.update(Number(side.icon ?? 1), side.frame, IconViewType.ROLE);
  league.text = side.league ? App.tr(5303, side.league) : '';
  // Forts have no level.
  name.text = side.lv ? App.tr(5129, side.name ?? '', side.lv) : App.tr(5303, side.name ?? '');
  place.text = App.tr(5128, side.x, side.y);
}
