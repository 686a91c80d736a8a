import { App } from '#framework/App.ts';
import { ItemIconRenderer } from '../items/icons/ItemIconRenderer.ts';
import { readable } from '../text/templates.ts';
import { RewardPopup } from './RewardPopup.ts';

type Grid = Parameters<RewardPopup['showGrid']>[0];

interface Rewards {
  readonly list: Grid['cells'];
  readonly title: string;
  /** Markup. */
  readonly tips: string;
  /** The rewards are taken already. */
  readonly hasGet?: boolean;
  /** The rewards are also taken when the popup is closed otherwise. */
  readonly get?: boolean;
  readonly handler?: () => unknown;
  /** Absent: `ItemIconRenderer`. */
  readonly render?: Grid['render'];
}

/** Rewards of a whole run. Other modes show theirs in it, too. */
export class BloodWarFinishRewardView extends RewardPopup {
  private rewards!: Rewards;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.dlg.setCloseHandler(() => {
      App.ViewManager.closeView(this);
      if (this.rewards.get) this.rewards.handler?.();
    });
  }

  override open(rewards: Rewards): void {
    super.open();
    this.rewards = rewards;
    const { list, title, tips, hasGet = false, render = ItemIconRenderer } = rewards;
    this.dlg.title = title;
    this.topLb.textFlow = readable(tips);
    this.botLb.visible = false;
    this.sureBtn.label = App.tr(hasGet ? 10107 : 7463);
    this.sureBtn.enabled = !hasGet;
    this.showGrid({ cells: list, render });
  }

  protected confirm(): void {
    this.rewards.handler?.();
  }
}
