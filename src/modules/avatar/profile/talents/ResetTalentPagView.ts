import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import { formatStock } from '#common/text/numbers.ts';
import { App } from '#framework/App.ts';
import { viewOf } from '#framework/view/BaseUiView.ts';
import { AvatarConfig } from '../AvatarConfig.ts';
import type { AvatarController } from '../AvatarController.ts';
import { ResetTalentPagSkin } from './ResetTalentPagSkin.ts';
import { TalentOp } from './TalentPage.ts';

/** Asks before a page of talents is emptied or activated, with the price. It goes when the server has agreed. */
export class ResetTalentPagView extends viewOf(ResetTalentPagSkin)<AvatarController> {
  private confirm: (() => unknown) | undefined;
  private operation: TalentOp = TalentOp.RESET;
  private page = 0;

  protected override childrenCreated(): void {
    this.cancelBtn.on('tap', () => App.ViewManager.closeView(this));
    this.okBtn.on('tap', () => this.confirm?.());
  }

  override open(confirm?: () => unknown, owner?: unknown, operation: TalentOp = TalentOp.RESET, page = 0): void {
    super.open();
    this.confirm = confirm?.bind(owner);
    this.operation = operation;
    this.page = page;
    this.refresh();
  }

  override updateByModel(): void {
    this.refresh();
  }

  private refresh(): void {
    const isReset = this.operation === TalentOp.RESET;
    const { id, c } = isReset ? AvatarConfig.getTalentResetConsume() : AvatarConfig.getTalentActConsume();
    this.tipLb.text = isReset ? App.tr(10347) : this.question();
    this.okBtn.label = App.tr(isReset ? 1219 : 10363);
    this.costIcon.update(id);
    this.costNameLb.text = ItemConfig.getItemName(id);
    this.costLb.text = App.tr(10349, formatStock(c));
    this.costLb.look = getItemCount(id) < c ? 'night h r bad' : 'night h r gilt';
  }

  private question(): string {
    const active = this.controller.model.getCurTalentPage();
    return active ? App.tr(10348, this.page + 1, active.pIdx + 1) : App.tr(10350, this.page + 1);
  }
}
