import { IconViewType } from '#common/heads/IconViewType.ts';
import { avatarIcon } from '#common/heads/nodes.ts';
import type { TallRow } from '#common/lists/AdaptationList2.ts';
import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { rowOf } from '#engine/scroll/ItemRenderer.ts';
import { App } from '#framework/App.ts';
import type { LeagueHBattleVo } from '../war/LeagueHBattleVo.ts';
import { halfWidth, headPlace, playEntrance, rest } from './entrance.ts';

/** A battle in a list. Its attacker stands on the left. */
export interface BattleEntry
  extends TallRow,
    Omit<LeagueHBattleVo, 'rps' | 'isTx' | 'getRpId' | 'refreshItemDataByService'> {
  /** The list is that of the whole war: it also tells which alliance is out. */
  readonly isOfAll: boolean;
  /** Names of both lords. */
  readonly attacker: string;
  readonly defender: string;
  /** Opens the report. */
  look(): unknown;
  /** True once, if the battle has just been fought. */
  takeEntrance(): boolean;
}

const half = <const Side extends 'atk' | 'def'>(side: Side) => {
  const isLeft = side === 'atk';
  const text = isLeft ? 106 : 20;
  const look = isLeft ? '' : ' r';
  const head = { ...headPlace[side], width: 75, height: 75 };
  return group(
    `${side}Gp` as const,
    { x: isLeft ? 0 : halfWidth, y: 0, width: halfWidth, height: 134 },
    avatarIcon(`${side}Icon` as const, head),
    avatarIcon(`${side}Flash` as const, { ...head, tint: 0xff0000, visible: false }),
    image(`${side}ResultImg` as const, { at: [isLeft ? 2 : 184, 92, 96] }),
    label(`${side}StreakLb` as const, { at: [text, 94, 156, 28], look: `b${look}` }),
    label(`${side}NameLb` as const, { at: [text, 4, 156, 28], look: `b${look}` }),
    label(`${side}LeagueLb` as const, { at: [text, 31, 156, 22], look: `s muted${look}` }),
    label(`${side}TroopsLb` as const, { at: [text, 53, 156, 22], look: `s${look}` }),
    label(`${side}ServerLb` as const, { at: [text, 75, 156, 22], look: `s muted${look}` }),
  );
};

const clash = {
  source: 'icon/swords',
  centerX: 0,
  y: 34,
  width: 46,
  height: 46,
  anchorX: '50%',
  anchorY: '50%',
} as const;

const LeagueHegemonyBattleItemSkin = skin(
  { width: 564 },
  rowPanel({}),
  group('sidesGp', { left: 0, right: 0, top: 0, height: 134 }, half('atk'), half('def')),
  image('flagImg1', clash),
  image('flagImg2', { ...clash, alpha: 0 }),
  label('placeLb', { left: 12, right: 12, top: 136, height: 28, look: 'c s b' }),
  label('winnerLb', { left: 12, right: 12, top: 164, height: 28, look: 'c b' }),
);

/** Who fought whom, and how it ended. A tap opens the report. */
export class LeagueHegemonyBattleItem extends rowOf(LeagueHegemonyBattleItemSkin)<BattleEntry> {
  override touchEnabled = true;

  protected override childrenCreated(): void {
    this.on('tap', () => this.data.look());
  }

  protected override dataChanged(): void {
    const { data } = this;
    const { w, al, dl, asn, dsn, ai, di, aw, dw, an, dn, at, dt, atr, dtr } = data;
    const hasWon = w === 1;
    this.showSide('atk', hasWon, { head: ai, frame: aw, name: data.attacker, league: al, server: asn });
    this.showSide('def', !hasWon, { head: di, frame: dw, name: data.defender, league: dl, server: dsn });
    this.atkTroopsLb.markup = troopsLeft(atr, at);
    this.defTroopsLb.markup = troopsLeft(dtr, dt);
    this.showResult('atk', hasWon, an);
    this.showResult('def', !hasWon, dn);
    this.showLines();
    rest(this);
    if (data.takeEntrance()) playEntrance(this, hasWon);
  }

  private showSide(
    side: 'atk' | 'def',
    hasWon: boolean,
    lord: { head: number; frame: number; name: string; league: string; server: string },
  ): void {
    for (const icon of [this[`${side}Icon`], this[`${side}Flash`]])
      icon.update(lord.head, lord.frame, IconViewType.ROLE, false, undefined, true);
    this[`${side}Icon`].setIconGray(!hasWon);
    this[`${side}NameLb`].text = lord.name;
    this[`${side}LeagueLb`].text = lord.league;
    this[`${side}ServerLb`].text = lord.server;
  }

  private showResult(side: 'atk' | 'def', hasWon: boolean, streak: number): void {
    const isStreak = hasWon && streak > 1;
    this[`${side}ResultImg`].source = isStreak ? 'v1_font_ls_png' : hasWon ? 'v1_font_sl_png' : 'v1_font_sb_png';
    this[`${side}StreakLb`].text = isStreak ? `×${streak}` : '';
  }

  private showLines(): void {
    const { isOfAll, ql, al, dl, rk, fln } = this.data;
    const [first, second] = ql === 1 ? [al, dl] : [dl, al];
    this.placeLb.text = isOfAll && ql ? App.tr(5476, first, second, rk) : '';
    this.winnerLb.text = isOfAll && ql && fln ? App.tr(5487, fln) : '';
  }
}

/** In percent with one decimal, cut off. Markup. */
function troopsLeft(left: number, total: number): string {
  const share = total > 0 ? Math.floor((left / total) * 1000) / 10 : 0;
  return App.tr(left > 0 ? 5480 : 5488, share);
}
