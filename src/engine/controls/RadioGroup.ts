import { Emitter } from '../Emitter.ts';
import type { Toggle } from './Toggle.ts';

/** Joins toggles of which exactly one is on. They may stand anywhere. `change` carries the index that the player chose. */
export class RadioGroup extends Emitter<{ change: number }> {
  readonly options: readonly Toggle[];

  constructor(...options: Toggle[]) {
    super();
    this.options = options;
    for (const [index, option] of options.entries()) {
      option.staysOn = true;
      option.on('change', () => this.choose(index), this);
    }
    this.selectedIndex = Math.max(0, this.selectedIndex);
  }

  get selectedIndex(): number {
    return this.options.findIndex((option) => option.selected);
  }
  set selectedIndex(index: number) {
    for (const [at, option] of this.options.entries()) option.selected = at === index;
  }

  private choose(index: number): void {
    this.selectedIndex = index;
    this.emit('change', index);
  }
}
