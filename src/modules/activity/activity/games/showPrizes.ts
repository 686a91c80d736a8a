import { App } from '#framework/App.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import type { Reward } from '#framework/net/Messages.ts';
import type { OpenedWith } from '#framework/view/Screens.ts';

type Words = Omit<OpenedWith<typeof ViewConst.RewardShowView>[0], 'renderData'>;

/** What a game can bring, in a popup with these words. */
export const showPrizes = (prizes: readonly Reward[], words: Words): void =>
  void App.ViewManager.open(ViewConst.RewardShowView, {
    ...words,
    renderData: prizes.map(({ k: id, v: c }) => ({ item: { id, c }, showNum: true, showName: true, color: true })),
  });
