import { ItemUtils } from '#common/items/ItemUtils.ts';
import { formatStock } from '#common/text/numbers.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { TalentSkillType } from '#framework/ids/TalentSkillType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { HeroConst } from '#modules/hero/hero/HeroConst.ts';
import { AvatarConfig } from '../AvatarConfig.ts';
import { AvatarConst } from '../AvatarConst.ts';
import type { AvatarController } from '../AvatarController.ts';
import { ResExchangeViewSkin } from './ResExchangeViewSkin.ts';

/** A piece of a hero, which pieces of others can become. */
export interface WantedPiece {
  readonly pieceId: number;
  readonly heroId: number;
}

interface PieceOffer extends WantedPiece {
  /** Pieces of others that one takes. */
  readonly price: number;
}

const short = formatStock;

/**
 * Changes one thing into another: a talent does it with resources, at its own rates; without one, pieces of other heroes
 * become the wanted piece. The player chooses how many he wants to get.
 */
export class ResExchangeView extends viewOf(ResExchangeViewSkin)<AvatarController> {
  private talent: number | undefined;
  private rates: Readonly<Record<number, number>> = {};
  private piece: PieceOffer | undefined;
  /** What is given and what is got; 0 until it is chosen. */
  private ids = { left: 0, right: 0 };

  protected override childrenCreated(): void {
    this.leftGrp.on('tap', () => this.tapSide('left'));
    this.rightGrp.on('tap', () => this.tapSide('right'));
    this.count.on('change', this.showCount, this);
    this.count.on('tap', this.explain, this);
    this.exchangeBtn.on('tap', this.exchange, this);
  }

  override open(talent?: number, rates: Readonly<Record<number, number>> = {}, piece?: PieceOffer): void {
    super.open();
    this.talent = talent;
    this.rates = rates;
    this.piece = piece;
    this.ids = { left: 0, right: piece?.pieceId ?? 0 };
    this.dlg.title = App.tr(piece ? 20897 : 10247);
    this.refresh();
  }

  override updateByModel(): void {
    this.refresh();
  }

  // ---- rules ----

  private get isReady(): boolean {
    return this.ids.left > 0 && this.ids.right > 0;
  }

  private rateOf(id: number): number | undefined {
    if (!this.piece) return this.rates[id];
    return id === this.piece.pieceId ? 1 : this.piece.price;
  }

  /** How much of the resource `to` an amount of `from` is worth; 0 if one of them has no rate. */
  private convert(amount: number, from: number, to: number): number {
    return (amount / (this.rateOf(from) ?? Number.NaN)) * (this.rateOf(to) ?? Number.NaN) || 0;
  }

  private get most(): number {
    const { left, right } = this.ids;
    if (!this.isReady) return 0;
    const worth = Math.floor(this.convert(ItemUtils.getItemCount(left), left, right));
    return this.piece ? worth : Math.min(AvatarConfig.getExchangeMax(left), worth);
  }

  // ---- what is shown ----

  private refresh(): void {
    const { left, right } = this.ids;
    for (const [id, icon, item, pick] of [
      [left, this.leftIcon, this.leftItemGrp, this.leftPickGrp],
      [right, this.rightIcon, this.rightItemGrp, this.rightPickGrp],
    ] as const) {
      item.visible = id > 0;
      pick.visible = id === 0;
      if (id) icon.update(id);
    }
    const { most } = this;
    this.limitLb.text = this.isReady ? App.tr(10248, short(most)) : App.tr(10294);
    assign(this.count, { most, value: 0, touchEnabled: true, touchChildren: this.isReady });
    this.showCount();
  }

  private showCount(): void {
    const { left, right } = this.ids;
    const got = this.count.value;
    const given = this.isReady ? this.convert(got, right, left) : 0;
    this.leftLb.text = App.tr(1661, short(ItemUtils.getItemCount(left) - given));
    this.rightLb.text = App.tr(1661, short(ItemUtils.getItemCount(right) + got));
    this.exchangeBtn.enabled = got > 0;
  }

  // ---- taps ----

  private tapSide(side: 'left' | 'right'): void {
    if (this.piece && side === 'right') return;
    if (this.ids[side]) this.choose(side, 0);
    else {
      const accept = (id: number) => this.choose(side, id);
      if (this.piece) App.ViewManager.open(ViewConst.SelectedPieceView, accept, this.piece);
      else App.ViewManager.open(ViewConst.SelectedResView, accept);
    }
  }

  /** False for what stands on the other side. */
  private choose(side: 'left' | 'right', id: number): boolean {
    const other = side === 'left' ? this.ids.right : this.ids.left;
    if (id && id === other) return false;
    this.ids[side] = id;
    this.refresh();
    return true;
  }

  private explain(): void {
    if (!this.isReady) say(10294);
  }

  private exchange(): void {
    const { left: exFrom, right: exTo } = this.ids;
    const { value } = this.count;
    if (this.piece) {
      this.applyControllerFunc(ControllerConst.Hero, HeroConst.HERO_FRAGMENT_EXCHANGE_REQ, exFrom, value, exTo);
    } else if (this.talent) {
      const exNum = Math.floor(this.convert(value, exTo, exFrom));
      const { RESEXCHANGE: talentSkill } = TalentSkillType;
      this.applyFunc(AvatarConst.AVATAR_TALENT_USE_REQ, this.talent, { talentSkill, exFrom, exTo, exNum });
    }
  }
}
