import type { CommonDlgSkin, PopupDlgSkin, WidePopupDlgSkin } from './CommonDlgSkin.ts';
import type { CountLineSkin, CountPanelSkin } from './CountChooserSkin.ts';
import type { BasePanelSkin } from './FullDlgSkin.ts';

// The build writes the layouts of this folder into "gameUi.json". They are plain data, so they name no classes.
declare module '#engine/layout/skins.ts' {
  interface Theme {
    BasePanelSkin: typeof BasePanelSkin;
    CommonDlgSkin: typeof CommonDlgSkin;
    PopupDlgSkin: typeof PopupDlgSkin;
    WidePopupDlgSkin: typeof WidePopupDlgSkin;
    CountLineSkin: typeof CountLineSkin;
    CountPanelSkin: typeof CountPanelSkin;
  }
}
