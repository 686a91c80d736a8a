import type { OpenRow } from '#modules/avatar/profile/config/rows.ts';

/** What the player is shown of a system that has just opened. With a `desc` it is still closed, and that says what opens it. */
export type PreviewRow = Pick<OpenRow, 'name' | 'icon'> & Partial<Pick<OpenRow, 'icon2' | 'desc' | 'open' | 'guide'>>;
