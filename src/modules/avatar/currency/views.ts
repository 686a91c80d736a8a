import { ViewConst } from '#framework/ids/ViewConst.ts';
import { LayerManager } from '#framework/scene/LayerManager.ts';
import type { ViewList } from '#framework/view/Screens.ts';
import { CurrencyConversionView } from './CurrencyConversionView.ts';

declare module '#framework/view/Screens.ts' {
  interface Screens {
    [ViewConst.CurrencyConversion]: CurrencyConversionView;
  }
}

const { UI_Popup } = LayerManager;

export const views: ViewList = [[ViewConst.CurrencyConversion, { CurrencyConversionView }, UI_Popup]];
