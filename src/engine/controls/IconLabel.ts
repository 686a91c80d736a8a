import { assign } from '../assign.ts';
import { Group } from '../display/Group.ts';
import { Image } from '../display/Image.ts';
import { Label } from '../display/Label.ts';

/** A picture and a text beside it: a price, a time that is left, an amount. */
export class IconLabel extends Group {
  /** Takes no room while there is none. */
  private readonly picture = this.add(assign(new Image(), { width: 28, visible: false }));
  private readonly words = this.add(new Label());

  constructor() {
    super();
    this.flow = 'row';
    this.gap = 6;
    this.cross = 'center';
  }

  get icon(): string {
    return this.picture.source;
  }
  set icon(name: string) {
    this.picture.source = name;
    this.picture.visible = name !== '';
  }
  set iconSize(width: number) {
    this.picture.width = width;
  }

  get text(): string {
    return this.words.text;
  }
  set text(text: string | number) {
    this.words.text = text;
  }
  set look(words: string) {
    this.words.look = words;
  }
}
