import { BaseButton } from '#common/buttons/BaseButton.ts';
import { assign } from '#engine/assign.ts';
import { IconLabel } from '#engine/controls/IconLabel.ts';

/** Sends the army. Below its word stands how long that takes. */
export class SendButton extends BaseButton {
  private readonly clock = this.add(
    assign(new IconLabel(), { icon: 'icon/hourglass', iconSize: 22, gap: 4, align: 'center', visible: false }),
  );

  set time(text: string) {
    this.clock.text = text;
    this.clock.visible = text !== '';
    this.invalidate();
  }

  protected override stateChanged(): void {
    super.stateChanged();
    if (this.clock) this.clock.look = this.enabled && !this.grey ? 'gold b s' : 'off b s';
  }

  protected override wordHeight(height: number): number {
    return this.clock.visible ? 32 : super.wordHeight(height);
  }

  protected override arranged(width: number, height: number): void {
    super.arranged(width, height);
    this.clock.arrange(6, this.pressed ? 31 : 28, width - 12, 24);
  }
}
