import { Fill } from '../display/Fill.ts';
import { Group } from '../display/Group.ts';
import { Image } from '../display/Image.ts';
import { Label } from '../display/Label.ts';
import type { Size } from '../display/Part.ts';
import { Control } from './Control.ts';
import type { Dot } from './RedDot.ts';

export interface TabChoice {
  readonly index: number;
  /** The tab stays closed, and the old one open. */
  refuse(): void;
}

declare module '../display/Part.ts' {
  interface PartEvents {
    /** The player tapped another tab, which is not open yet. */
    choose: TabChoice;
  }
}

class Tab extends Control {
  private readonly picture = this.add(new Image());
  readonly word = this.add(new Label());

  set open(open: boolean) {
    this.picture.source = open ? 'ui/tab-on' : 'ui/tab-off';
    this.word.look = open ? 'c b' : 'c b night muted';
  }

  protected override arranged(width: number, height: number): void {
    this.picture.arrange(0, 0, width, height);
    this.word.arrange(4, 4, width - 8, 44);
  }
}

const gap = 2;

/** Tabs that share the width. The line below them is opened by the active one. */
export class TabBar extends Group {
  private tabs: readonly Tab[] = [];
  private readonly line = this.add(new Fill('#a86a1f'));
  private active = 0;
  private marks: readonly (Dot | undefined)[] = [];

  get labels(): readonly string[] {
    return this.tabs.map((tab) => tab.word.text);
  }
  set labels(labels: readonly string[]) {
    for (const tab of this.tabs.slice(labels.length)) tab.destroy();
    this.tabs = labels.map((label, index) => {
      const tab = this.tabs[index] ?? this.newTab(index);
      tab.word.text = label;
      return tab;
    });
    this.selectedIndex = Math.min(this.active, Math.max(0, labels.length - 1));
    this.dots = this.marks;
  }

  /** The marks of all tabs in their order; numbers from ten on are shown as "9+". */
  get dots(): readonly (Dot | undefined)[] {
    return this.marks;
  }
  set dots(dots: readonly (Dot | undefined)[]) {
    this.marks = dots;
    for (const [index, tab] of this.tabs.entries()) {
      const dot = dots[index];
      tab.dot = typeof dot === 'number' && dot > 9 ? '9+' : dot;
    }
  }

  setDot(index: number, dot: Dot): void {
    this.dots = this.tabs.map((_, at) => (at === index ? dot : this.marks[at]));
  }

  get selectedIndex(): number {
    return this.active;
  }
  set selectedIndex(index: number) {
    this.active = index;
    for (const [at, tab] of this.tabs.entries()) tab.open = at === index;
    // The line lies over all tabs but the open one.
    this.add(this.line);
    const open = this.tabs[index];
    if (open) this.add(open);
    this.invalidate();
  }

  private newTab(index: number): Tab {
    const tab = this.add(new Tab());
    tab.on('tap', () => this.choose(index));
    return tab;
  }

  private choose(index: number): void {
    if (index === this.active) return;
    let refused = false;
    this.emit('choose', {
      index,
      refuse: () => {
        refused = true;
      },
    });
    if (refused) return;
    this.selectedIndex = index;
    this.emit('change');
  }

  protected override measureContent(): Size {
    return { width: 572, height: 54 };
  }

  protected override arranged(width: number): void {
    const each = Math.floor((width - (this.tabs.length - 1) * gap) / this.tabs.length);
    for (const [index, tab] of this.tabs.entries()) {
      tab.arrange(index * (each + gap), 0, each, index === this.active ? 54 : 50);
    }
    this.line.arrange(-4, 50, width + 8, 3);
  }
}
