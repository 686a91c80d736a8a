import { defineConfig } from 'vitest/config';
import { BaseSequencer, type TestSpecification } from 'vitest/node';
import { testClient } from './tools/build/testClient.ts';

/** Tests that start clients or servers. Some play through hours of the game's time. */
const whole = ['tests/**/*.test.ts', 'src/{modules,common}/**/*.test.ts', 'server/{core,modules}/**/*.test.ts'];
/** One mocks a module, which works nowhere else; one counts all that is loaded. */
const alone = ['src/framework/sound/sound.test.ts', 'src/engine/resource/Memory.test.ts'];

/** The longest first: one that begins last is waited for alone. Without results of an earlier run, vitest goes by size. */
const longest = ['mission/laterLessons', 'tests/tries', 'tests/prices', 'mission/firstHour'];
const rankOf = ({ project, moduleId }: TestSpecification): number => {
  const at = longest.findIndex((name) => moduleId.includes(`/${name}.test.ts`));
  return project.name === 'whole client' && at >= 0 ? at : longest.length;
};

class LongestFirst extends BaseSequencer {
  /** Each project stays in one piece: another one's worker would load the client anew. */
  override async sort(files: TestSpecification[]): Promise<TestSpecification[]> {
    const sorted = await super.sort(files);
    const projects = [...new Set(sorted.map(({ project }) => project))];
    return projects.flatMap((project) =>
      sorted.filter((file) => file.project === project).sort((a, b) => rankOf(a) - rankOf(b)),
    );
  }
}

/**
 * Loading what is tested takes longer than most tests. So the files of one worker share it: what a test lends to a shared
 * object it must take back.
 */
export default defineConfig({
  test: {
    restoreMocks: true,
    isolate: false,
    sequence: { sequencer: LongestFirst },
    projects: [
      {
        extends: true,
        plugins: [testClient()],
        test: {
          name: 'whole client',
          include: whole,
          exclude: ['tests/browser/**'],
          testTimeout: 60_000,
          hookTimeout: 60_000,
          setupFiles: ['tests/support/eachFile.ts'],
          server: { deps: { external: [/build\/cache\/tests\//] } },
        },
      },
      {
        extends: true,
        test: {
          name: 'units',
          include: ['{src,server,tools}/**/*.test.ts', 'resource/*/src/**/*.test.ts'],
          exclude: [...whole, ...alone],
          // Beside seven others that are busy, one may wait for long.
          testTimeout: 60_000,
        },
      },
      { extends: true, test: { name: 'alone', include: alone, isolate: true } },
      {
        extends: true,
        test: { name: 'browser', include: ['tests/browser/**/*.test.ts'], testTimeout: 180_000, hookTimeout: 180_000 },
      },
    ],
  },
});
