import { assign } from '#engine/assign.ts';
import type { Button } from '#engine/controls/Button.ts';
import { checkBox } from '#engine/controls/nodes.ts';
import { RadioGroup } from '#engine/controls/RadioGroup.ts';
import type { Toggle } from '#engine/controls/Toggle.ts';
import { group } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

/** The cause that is sent for each box. */
const causes = [1, 2, 3, 4, 0];

const reason = <const Name extends string>(name: Name, at: number) =>
  checkBox(name, { label: tr(1030 + at), look: 'b', at: [(at % 2) * 268, Math.floor(at / 2) * 52, 256, 48] });

/** The five reasons of a report, 152 high. */
export const reasonBoxes = (top: number) =>
  group(
    { at: [34, top, 524, 152] },
    reason('cb0', 0),
    reason('cb1', 1),
    reason('cb2', 2),
    reason('cb3', 3),
    reason('cb4', 4),
  );

/** Lets the player choose one reason. The button is dead until he has. */
export class ReasonChoice {
  private readonly boxes: RadioGroup;

  constructor(private readonly form: Record<`cb${0 | 1 | 2 | 3 | 4}`, Toggle> & { sureBtn: Button }) {
    this.boxes = new RadioGroup(form.cb0, form.cb1, form.cb2, form.cb3, form.cb4);
    this.boxes.on('change', () => assign(form.sureBtn, { enabled: true }));
  }

  clear(): void {
    this.boxes.selectedIndex = -1;
    this.form.sureBtn.enabled = false;
  }

  get cause(): number {
    return causes[this.boxes.selectedIndex] ?? 0;
  }
}
