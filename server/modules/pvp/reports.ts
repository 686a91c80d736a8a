import type { Lord } from '../../core/Lord.ts';

const most = 30;

/** Leaves a lord his newest reports. His page keeps all that come while it is open: until he has gone, none is taken away. */
export function dropOldReports({ hasPage }: Lord, newestFirst: unknown[]): void {
  if (!hasPage) newestFirst.splice(most);
}
