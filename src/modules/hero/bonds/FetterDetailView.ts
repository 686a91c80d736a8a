import { fitWindow } from '#common/dialogs/fitWindow.ts';
import { fingerTapped, fingerWaitsAt } from '#common/guide.ts';
import { button, commonDlg } from '#common/nodes.ts';
import { say } from '#common/tips/say.ts';
import { assign } from '#engine/assign.ts';
import { slot } from '#engine/controls/nodes.ts';
import { windowButtons, windowMiddle } from '#engine/layout/furniture/feet.ts';
import { skin } from '#engine/layout/node.ts';
import { group, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { rowGroup } from '#engine/scroll/nodes.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import type { HeroController } from '../HeroController.ts';
import type { FetterVo } from '../hero/records/FetterVo.ts';
import { ItemAttrChange } from '../widgets/ItemAttrChange.ts';
import { ItemFetterHeroView } from './ItemFetterHeroView.ts';
import { lightBond, raiseBond } from './ItemFetterView.ts';

const FetterDetailSkin = skin(
  { width: '100%', height: '100%' },
  commonDlg(
    'dlg',
    { title: tr(10148) },
    windowMiddle(
      'midGrp',
      {},
      group(
        { width: 524, height: 96 },
        slot('iconSlot', { at: [0, 0, 96] }),
        label('nameLb', { at: [112, 4, 412, 34], look: 'h' }),
        label({ at: [112, 42, 412], look: 's muted lines', text: tr(10077) }),
      ),
      rowGroup('attrList', { row: ItemAttrChange, flow: 'column', width: 524, rowWidth: 524, gap: 6 }),
      label('needLb', { width: 524, height: 24, look: 'c s muted', text: tr(10084) }),
      rowGroup('memberList', { row: ItemFetterHeroView, flow: 'column', gap: 6, width: 524 }),
    ),
    windowButtons(button('actionBtn')),
  ),
);

/** A bond: what its next level brings, and whom and how many stars that needs. */
export class FetterDetailView extends viewOf(FetterDetailSkin)<HeroController> {
  private shown = { hid: 0, fetterId: 0 };

  protected override childrenCreated(): void {
    this.actionBtn.on('tap', this.raise, this);
    fingerWaitsAt(this.actionBtn, 'fetter_break_btn');
    this.dlg.setCloseNewGudie('fetter_close_btn');
  }

  override open(shown: { readonly hid: number; readonly fetterId: number }): void {
    super.open();
    this.shown = shown;
    this.updateByModel();
  }

  private get bond(): FetterVo | undefined {
    return this.controller.model.getHeroById(this.shown.hid)?.getFetterByFetterId(this.shown.fetterId);
  }

  override updateByModel(): void {
    const { bond } = this;
    if (!bond) return;
    lightBond(this, this.shown.hid, bond, () => this.iconSlot);
    const target = bond.getTarget();
    assign(this.iconSlot, { rank: Math.min(bond.level, 5), icon: bond.icon });
    this.nameLb.text = bond.name;
    const nextValues = target?.getFetterAtts();
    this.attrList.data = bond.getFetterAtts().map(({ icon, name, val }, at) => {
      const now = bond.isActivited ? val : 0;
      return { icon, text: name, now, next: nextValues ? `+${(nextValues[at]?.val ?? 0) - now}` : App.tr(10047) };
    });
    const members = target ? this.controller.model.getFetterHeros(target) : [];
    this.memberList.data = members.map((member) => ({ ...member, stars: target?.upgrade ?? 0 }));
    for (const part of [this.needLb, this.memberList]) part.visible = !!target;
    // Grey, it still sends: the server says who is lacking.
    assign(this.actionBtn, { label: App.tr(bond.isActivited ? 10034 : 10044), grey: !bond.canReachTarget() });
    fitWindow(this.dlg, this.midGrp);
  }

  private raise(): void {
    const { bond } = this;
    if (!bond) return;
    if (!bond.getTarget()) say(10090);
    else {
      raiseBond(this.shown.hid, bond);
      fingerTapped('fetter_break_btn');
    }
  }
}
