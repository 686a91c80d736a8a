import { SkeletonEx } from '#framework/animation/SkeletonEx.ts';

/** An effect on the map. Its object may scroll out of view before it has loaded, which is nothing to warn of. */
export class MapEffect extends SkeletonEx {
  protected override tooLate(): void {}
}
