import { registerClasses } from '#engine/classes.ts';
import { Group } from '#engine/display/Group.ts';

/** Holds views. It takes no touches itself. The view manager knows some layers by their names. */
export class BaseUiLayer extends Group {
  constructor(name: string) {
    super();
    Object.assign(this, { name, width: '100%', height: '100%', touchEnabled: false });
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
    Object.assign(this, {
      width: '100%',
      height: '87.96875%',
      top: '3.4375%',
      bottom: '8.59375%',
      touchEnabled: false,
    });
  }
}

registerClasses({ BaseUiLayer, BaseSpriteLayer, BasePanelLayer });
