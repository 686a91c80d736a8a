import type { ViewList } from '#framework/view/Screens.ts';

export const views: ViewList = [];
