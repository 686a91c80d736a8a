import { rowPanel } from '#engine/layout/furniture/lists.ts';
import { skin } from '#engine/layout/node.ts';
import { group, image, label } from '#engine/layout/nodes.ts';
import { tr } from '#engine/layout/texts.ts';
import { avatarRankItem } from './nodes.ts';

/** What a rank takes: a caption with its value below. */
const need = <const Name extends string>(name: Name, at: number, caption: string) =>
  group(
    { at: [178 + 128 * at, 10, 122, 52] },
    label({ at: [0, 0, 122, 24], look: 's muted', text: caption }),
    label(name, { at: [0, 24, 122, 26], look: 'b' }),
  );

/** One attribute that a rank brings. */
const gain = <const Name extends 'attr1' | 'attr2' | 'attr3'>(name: Name, at: number) =>
  group(
    `${name}Grp`,
    { at: [178 + 128 * at, 66, 122, 52] },
    label(`${name}NameLb`, { at: [0, 0, 122, 24], look: 's muted' }),
    image(`${name}Img`, { at: [0, 25, 24] }),
    label(`${name}Lb`, { at: [28, 24, 94, 26], look: 'good b' }),
  );

export const AvatarRankDetailSkin = skin(
  { width: 564, height: 128 },
  rowPanel('ground'),
  avatarRankItem('rankItem', { at: [10, 12] }),
  need('meritLb', 0, tr(10223)),
  need('levelLb', 1, tr(10224)),
  need('placesLb', 2, tr(10225)),
  gain('attr1', 0),
  gain('attr2', 1),
  gain('attr3', 2),
);
