/*
 * Lays out the head of a foe's popup from top to bottom: portrait and names beside two round
 * buttons, a panel for position and travel time, a heading, and a row of drops. FoeCard fills the
 * parts by their names and moves some of them.
 */
import { avatarIcon } from '#common/heads/nodes.ts';
import { CommIconRender } from '#common/items/icons/CommIconRender.ts';
import { ListDirection } from '#common/lists/ListDirection.ts';
import { commonList } from '#common/lists/nodes.ts';
import { tapGroup } from '#common/nodes.ts';
import { frame } from '#engine/layout/furniture/place.ts';
import { type Place, skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';

/**
 * FoeCard reckons the row's width from the same two numbers: 3 drops take 3 * (96 + 12) - 12 =
 * 312.
 */
export const [dropSide, dropGap] = [96, 12];

/** A small round button. */
export const medal = <const Name extends string>(name: Name, icon: string, place: Place) =>
  tapGroup(
    name,
    { ...place, width: 60, height: 60 },
    image({ source: 'ui/medal-night', at: [4, 4, 52] }),
    image({ source: icon, at: [14, 12, 32] }),
  );

/**
 * The drops start at 248 and are 96 high, which ends exactly at the card's 344. Their list has no
 * width here because FoeCard sets it on each refresh, and centerX keeps a short row in the middle.
 */
export const FoeCardSkin = skin(
  { width: 524, height: 344 },
  avatarIcon('icon', { at: [0, 0, 96] }),
  label('nameLb', { at: [112, 0, 412, 32], look: 'h' }),
  label('lvLb', { at: [112, 34, 270, 26], look: 's muted' }),
  label('powerLb', { at: [112, 64, 270, 32], look: 'b' }),
  medal('shareBtn', 'icon/share', { right: 72, top: 26 }),
  label({ right: 72, top: 82, width: 60, height: 22, look: 'c x muted', text: tr(3170) }),
  medal('collectBtn', 'icon/star', { right: 0, top: 26 }),
  label({ right: 0, top: 82, width: 60, height: 22, look: 'c x muted', text: tr(3152) }),
  group(
    { at: [0, 110, 524, 80] },
    frame('ui/field'),
    image({ source: 'icon/map', at: [16, 10, 28] }),
    label('posLb', { at: [54, 10, 260, 28] }),
    image({ source: 'icon/hourglass', at: [16, 42, 28] }),
    label('moveTimeLb', { at: [54, 42, 260, 28] }),
  ),
  group({ at: [0, 202, 524, 36] }, frame('ui/heading'), label('dropTipLb', { at: [40, 0, 484, 36], look: 'b' })),
  commonList('itemGroup', {
    row: CommIconRender,
    direction: ListDirection.horizontal,
    gap: dropGap,
    itemWidth: dropSide,
    itemHeight: dropSide,
    centerX: 0,
    top: 248,
    height: dropSide,
  }),
);
