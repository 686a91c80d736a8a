import { ItemConfig } from '#common/items/ItemConfig.ts';
import { EffectAwardView } from '#common/rewards/EffectAwardView.ts';
import { assign } from '#engine/assign.ts';
import { App } from '#framework/App.ts';
import type { Drawn } from '../messages.ts';
import { type DrawKind, RecruitTypes } from '../RecruitConst.ts';
import { nextDraw } from './nextDraw.ts';

/** Turns over what a draw has brought, and offers the same draw again. Events and devices open it for theirs too. */
export class RecruitAwardView extends EffectAwardView {
  private type: DrawKind = RecruitTypes.Recruit1;

  override open(kind: DrawKind = RecruitTypes.Recruit1, { lotterOb = [], show = [] }: Drawn = {}): void {
    const drawn = lotterOb.flatMap(({ hid, ob }) => (hid ? { k: hid, v: 1 } : (ob ?? [])));
    const entries = kind === RecruitTypes.Recruit5 ? [...drawn, ...show] : drawn;
    this.type = kind;
    super.open(entries.map(({ k, v }) => ({ item: { id: k, c: v } })));
    this.updateByModel();
  }

  /** Tokens may be bought and coins changed while it is open. */
  override updateByModel(): void {
    const { label, line, item, isLacking, dot = false, bonus } = nextDraw(this.type);
    assign(this.itemImg, { visible: !!item, source: item ? ItemConfig.getItemIcon(item) : '' });
    assign(this.tokenLb, { look: isLacking ? 'night b bad' : 'night b', markup: line });
    assign(this.operateBtn, { label: App.tr(label), dot });
    this.buyTipLb.text = bonus ? App.tr(10158, ItemConfig.getItemName(bonus.id), bonus.c) : '';
  }

  override onClickBtn(): void {
    nextDraw(this.type).again();
  }
}
