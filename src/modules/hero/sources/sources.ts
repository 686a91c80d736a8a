import type { Drop } from '#common/items/drops.ts';
import { getItemCount } from '#common/items/held.ts';
import { ItemConfig } from '#common/items/ItemConfig.ts';
import type { ItemLink } from '#common/items/itemLinks.ts';
import { ShowUtils } from '#common/jumps/ShowUtils.ts';
import { say } from '#common/tips/say.ts';
import { TipsConfig } from '#common/tips/TipsConfig.ts';
import { App } from '#framework/App.ts';
import { BuildId } from '#framework/ids/BuildId.ts';
import { ChapterKind } from '#framework/ids/ChapterKind.ts';
import { ControllerConst } from '#framework/ids/ControllerConst.ts';
import { ItemLinkType } from '#framework/ids/ItemLinkType.ts';
import { ViewConst } from '#framework/ids/ViewConst.ts';
import { ViewMapingIndex } from '#framework/ids/ViewMapingIndex.ts';
import { controllerOf } from '#framework/modelOf.ts';
import type { WantedPiece } from '#modules/avatar/profile/exchange/ResExchangeView.ts';
import { BuildConfig } from '#modules/build/build/BuildConfig.ts';
import type { PostVo } from '#modules/modes/campaign/records/PostVo.ts';
import { HeroConfig } from '../hero/HeroConfig.ts';

/** A place where an item comes from, as its row shows it. */
export interface Source {
  readonly name: string;
  /** Markup. */
  readonly line: string;
  /** An item, or a plain picture with a number on it. */
  readonly item?: number;
  readonly icon?: string;
  readonly number?: string;
  readonly drops?: readonly Drop[];
  /** Above the button. */
  readonly note?: string;
  /** Text id. */
  readonly button: number;
  go(): void;
}

const kindLines: Readonly<Record<number, number>> = {
  [ChapterKind.NORMAL]: 10185,
  [ChapterKind.ELITE]: 10186,
  [ChapterKind.TRIAL]: 10187,
};

const closeGuide = () => App.ViewManager.close(ViewConst.GetItemGuideView);

/** The guide stays open below, for the player to come back to. */
const ofPost = (post: PostVo): Source => ({
  name: post.name,
  line: App.tr(kindLines[post.type] ?? 10185, post.chapterId % 100),
  icon: post.icon,
  number: post.numStr,
  drops: post.getDropItems(),
  button: 10062,
  go() {
    const campaign = controllerOf(ControllerConst.Battle);
    if (post.isLocked) say(1515);
    else if (post.isPassed) campaign?.openSweepPostView(post, campaign.getSweepNeedItem());
    else campaign?.openPostDetailViewById(post.id);
  },
});

function ofScreen(screen: number): Source {
  const { name = '', content = '', icon = '' } = TipsConfig.getInterface(screen) ?? {};
  const go = () => {
    closeGuide();
    if (screen === ViewMapingIndex.RecruitHero) App.ViewManager.close(ViewConst.HeroNotRecruitedDetail);
    ShowUtils.jumpToDlg(screen);
  };
  return { name, line: content, icon, button: 10062, go };
}

const ofItem = (item: number): Source => ({
  name: ItemConfig.getItemName(item),
  line: ItemConfig.getItemData(item)?.desc ?? '',
  item,
  note: App.tr(10176, getItemCount(item)),
  button: 10236,
  go() {
    closeGuide();
    App.ViewManager.open(ViewConst.ItemUseView, item);
  },
});

const ofWharf = (link: readonly string[]): Source => ({
  name: BuildConfig.getBaseById(BuildId.WHARF)?.name ?? '',
  line: '',
  icon: 'icon/ship',
  button: 10062,
  go() {
    ShowUtils.jump(link);
    App.ViewManager.goHome();
  },
});

const ofExchange = (piece: WantedPiece): Source => ({
  name: App.tr(20900),
  line: App.tr(20901),
  item: piece.pieceId,
  button: 20896,
  go() {
    closeGuide();
    const price = Math.trunc(Number(HeroConfig.getInitValueByKey('exchange')));
    App.ViewManager.open(ViewConst.ResExchangeView, undefined, undefined, { ...piece, price });
  },
});

const byKind: Readonly<Record<ItemLinkType, (param: ItemLink['param']) => Source>> = {
  [ItemLinkType.CHAPTER]: ofPost,
  [ItemLinkType.VIEW]: ofScreen,
  [ItemLinkType.USEITEM]: ofItem,
  [ItemLinkType.WHARF]: ofWharf,
  [ItemLinkType.PIECE]: ofExchange,
};

/** “Get More” on the Feast's own page leads to the other ways. */
const isHere = ({ linkType, param }: ItemLink): boolean =>
  linkType === ItemLinkType.VIEW &&
  param === ViewMapingIndex.EatChicken &&
  App.ViewManager.isOpen(ViewConst.EatChicken);

export const sourcesOf = (item: number, exchange: WantedPiece | undefined): Source[] => [
  ...(exchange ? [ofExchange(exchange)] : []),
  ...ItemConfig.getItemLinkedParam(item).flatMap((link) => (isHere(link) ? [] : byKind[link.linkType](link.param))),
];
