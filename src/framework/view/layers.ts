import { Group } from '#engine/display/Group.ts';

/** Holds views. It takes no touches itself. The view manager knows some layers by their names. */
export class BaseUiLayer extends Group {
  constructor(name: string) {
    super();
    this.name = name;
    this.width = '100%';
    this.height = '100%';
    this.touchEnabled = false;
  }
}

/** Lies above all UI layers, for what is placed by hand. */
export class BaseSpriteLayer extends Group {
  override touchEnabled = false;
}

/** The room between the upper and the lower bar. */
export class BasePanelLayer extends Group {
  constructor() {
    super();
    this.width = '100%';
    this.height = '87.96875%';
    this.top = '3.4375%';
    this.bottom = '8.59375%';
    this.touchEnabled = false;
  }
}
