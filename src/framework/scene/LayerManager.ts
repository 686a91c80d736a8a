import { BaseUiLayer } from '../view/layers.ts';

/** The layers, from the lowest to the highest. There is one of each; a scene puts those that it uses on the stage. */
export class LayerManager {
  /** The maps. */
  static GAME = new BaseUiLayer('GAME');
  /** The bars of the city and the world, which stay open from scene to scene. */
  static FIXED_UI = new BaseUiLayer('FIXED_UI');
  static UI_Main = new BaseUiLayer('UI_Main');
  static UI_Popup = new BaseUiLayer('UI_Popup');
  static UI_Tips = new BaseUiLayer('UI_Tips');
  static UI_Tips_Top = new BaseUiLayer('UI_Tips_Top');
  /** The tutorial's. It puts a `BaseGuideLayer` in this one's place when it is loaded. */
  static GUIDE = new BaseUiLayer('GUIDE');
}
