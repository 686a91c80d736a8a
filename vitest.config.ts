import { defineConfig } from 'vitest/config';

/** Tests that start whole clients share one instance of it: loading it anew for each file would cost seconds. */
const whole = ['tests/**/*.test.ts', 'src/modules/**/*.test.ts', 'src/common/**/*.test.ts'];

export default defineConfig({
  test: {
    experimental: { fsModuleCache: true },
    // Tests that share an instance must not find each other's spies.
    restoreMocks: true,
    projects: [
      {
        extends: true,
        test: {
          name: 'whole client',
          include: whole,
          exclude: ['tests/browser/**'],
          isolate: false,
          setupFiles: ['tests/support/platform.ts'],
        },
      },
      { extends: true, test: { name: 'units', include: ['{src,server,tools}/**/*.test.ts'], exclude: whole } },
      {
        extends: true,
        test: { name: 'browser', include: ['tests/browser/**/*.test.ts'], testTimeout: 60_000, hookTimeout: 60_000 },
      },
    ],
  },
});
