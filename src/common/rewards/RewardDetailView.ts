import { App } from '#framework/App.ts';
import { ItemIconRenderer } from '../items/icons/ItemIconRenderer.ts';
import '../items/icons/ItemIconRenderer.ts';
import { RewardPopup } from './RewardPopup.ts';

type Grid = Parameters<RewardPopup['showGrid']>[0];

interface Rewards {
  readonly title?: string;
  readonly list: Grid['cells'];
  /** Absent: `ItemIconRenderer`. */
  readonly render?: Grid['render'];
  readonly handler: () => unknown;
  readonly isShip?: boolean;
}

/** Rewards that wait. It stays open until whoever opened it has them. */
export class RewardDetailView extends RewardPopup {
  /** The window belongs to the ship, and closes when it leaves. */
  isShip = false;
  private handler: (() => unknown) | undefined;

  override open({ title = App.tr(10618), list, render = ItemIconRenderer, handler, isShip = false }: Rewards): void {
    super.open();
    this.handler = handler;
    this.isShip = isShip;
    this.dlg.title = title;
    this.sureBtn.label = App.tr(7463);
    this.topLb.visible = false;
    this.botLb.visible = false;
    this.showGrid({ cells: list, render });
  }

  protected override confirm(): void {
    this.handler?.();
  }
}
