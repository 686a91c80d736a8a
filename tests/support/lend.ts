import { onTestFinished } from 'vitest';

/** As much of it as the test needs. */
type Lent<Member> = Member | Partial<Member>;

/** Gives something that all tests share other members until the test ends: `lend(later, { BuildConfig: … })`. */
export function lend<Target extends object>(
  target: Target,
  members: { [Name in keyof Target]?: Lent<Target[Name]> },
): void {
  const before = Object.fromEntries(Object.keys(members).map((name) => [name, target[name as keyof Target]]));
  Object.assign(target, members);
  onTestFinished(() => void Object.assign(target, before));
}
