import { type Award, isHero } from '#common/rewards/EffectAwardItem.ts';
import { EffectAwardView } from '#common/rewards/EffectAwardView.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import { takeTen } from '../draws.ts';
import type { Drawn } from '../messages.ts';
import { type DrawKind, RecruitTypes } from '../RecruitConst.ts';
import { notesOfDrawn, notesOfOffered } from './drawnHeroes.ts';
import { nextDraw } from './nextDraw.ts';

/** Left edges of the two buttons. */
const [near, far] = [38, 332];

function awardsOf({ lotterOb = [], extraOb = [] }: Drawn): Award[] {
  const notes = notesOfDrawn(
    lotterOb.flatMap(({ hid }) => hid ?? []),
    extraOb,
  ).values();
  return lotterOb.flatMap(({ hid, ob }): Award[] => {
    if (hid) return [{ item: { id: hid, c: 1 }, ...notes.next().value }];
    return ob ? [{ item: { id: ob.k, c: ob.v } }] : [];
  });
}

function offersOf({ show = [] }: Drawn): Award[] {
  const notes = notesOfOffered(show.flatMap(({ k }) => (isHero(k) ? k : []))).values();
  return show.map(({ k, v }) => ({ item: { id: k, c: v }, ...(isHero(k) && notes.next().value) }));
}

/** Turns over what a draw has brought, and offers the same draw again. Events and devices open it for theirs too. */
export class RecruitAwardView extends EffectAwardView {
  private type: DrawKind = RecruitTypes.Recruit1;

  override open(kind: DrawKind = RecruitTypes.Recruit1, drawn: Drawn = {}): void {
    const isOffer = kind === RecruitTypes.Recruit5;
    this.type = kind;
    super.open([...awardsOf(drawn), ...(isOffer ? offersOf(drawn) : [])]);
    this.showOwner(isOffer);
    this.updateByModel();
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    // He may also decide later: the tavern keeps what it has offered.
    this.rectBg.on('tap', () => this.isOffer && this.btnGp.visible && super.closeSelf());
  }

  private get isOffer(): boolean {
    return this.type === RecruitTypes.Recruit5;
  }

  override closeSelf(): void {
    if (this.isOffer) takeTen(() => super.closeSelf());
    else super.closeSelf();
  }

  /** What the trial shows is the lord's only when he takes it. */
  private showOwner(isOffer: boolean): void {
    this.ribbonImg.source = `festival/ribbon-${isOffer ? 'grey' : 'red'}`;
    this.titleLb.text = isOffer ? App.tr('要收下吗') : App.tr('全部归你');
    this.confirmBtn.label = App.tr(isOffer ? 10121 : 10143);
    this.gongxiniBgImg1.source = isOffer ? '' : 'ui/rays';
    assign(this.ownerLb, { visible: isOffer, text: App.tr('尚未归你') });
    this.showTipLb = isOffer;
    this.tipLb.text = App.tr('再抽则这十件作废');
    assign(this.operateBtn, { colour: isOffer ? 'blue' : 'gold', left: isOffer ? near : far } as const);
    assign(this.confirmBtn, { colour: isOffer ? 'gold' : 'blue', left: isOffer ? far : near } as const);
  }

  /** Tokens may be bought and coins changed while it is open. */
  override updateByModel(): void {
    const { label, price, dot = false, isOver = false, bonus } = nextDraw(this.type);
    assign(this.operateBtn, { label, dot, grey: isOver });
    this.showCost(price);
    this.showBonus(bonus);
  }

  override onClickBtn(): void {
    nextDraw(this.type).again();
  }
}
