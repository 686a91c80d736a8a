/*
 * Lends out images, labels and groups and takes them back for the next user. Parts are reset when
 * they are returned, not when they are lent: a push method first undoes what is special to its
 * kind, where there is such a thing, and then hands over to the common push, which detaches the
 * part, drops its listeners and restores its defaults.
 */
import { assign } from '#engine/assign.ts';
import { Group } from '#engine/display/Group.ts';
import { Image } from '#engine/display/Image.ts';
import { Label } from '#engine/display/Label.ts';
import type { Part } from '#engine/display/Part.ts';
import { Log } from '#engine/Log.ts';
import { ObjectPool } from '#framework/kit/ObjectPool.ts';

/** What the last user may have changed. */
const asNew = {
  x: 0,
  y: 0,
  left: undefined,
  right: undefined,
  top: undefined,
  bottom: undefined,
  centerX: undefined,
  centerY: undefined,
  width: undefined,
  height: undefined,
  anchorX: 0,
  anchorY: 0,
  scale: 1,
  rotation: 0,
  alpha: 1,
  tint: 0xffffff,
  grey: false,
  visible: true,
  touchEnabled: undefined,
  inLayout: true,
} as const;

/**
 * The caller must let go of the part afterwards, since a later pop may hand the same object to
 * another user.
 */
function push(part: Part, name: string): void {
  part.removeFromParent();
  part.offAll();
  assign(part, asNew);
  if (!ObjectPool.push(part)) Log.error(`push${name} error`);
}

/** Parts for rows that are built again and again. */
export const pools = {
  popImage(source?: string): Image {
    const image = ObjectPool.pop(Image);
    if (source !== undefined) image.source = source;
    return image;
  },
  pushImage(image: Image): void {
    image.source = '';
    push(image, 'Image');
  },

  popLabel(text?: string | number): Label {
    const label = ObjectPool.pop(Label);
    if (text !== undefined) label.text = text;
    return label;
  },
  pushLabel: (label: Label): void => push(label, 'Label'),

  popGroup: (): Group => ObjectPool.pop(Group),
  pushGroup(group: Group): void {
    // Only empties the group: children that came from a pool have to be pushed on their own.
    group.removeAll();
    assign(group, { flow: 'free', gap: 0, padding: 0 });
    push(group, 'Group');
  },

  /** Numbers in a font of their own are labels with a look. */
  popBmpLab: (text?: string | number): Label => pools.popLabel(text),
  pushBmpLab(label: Label): void {
    // These labels share the pool of the plain ones, so a look left on them would turn up in the
    // next popLabel.
    assign(label, { look: '', text: '' });
    push(label, 'BmpLab');
  },
};
