/**
 * The axis along which `PageView` and `EmojiPageView` place and move their pages.
 */
export const PageViewScrollType = { horizontal: 1, vertical: 2 } as const;
export type PageViewScrollType = (typeof PageViewScrollType)[keyof typeof PageViewScrollType];
