import { availableParallelism } from 'node:os';
import { Worker } from 'node:worker_threads';
import { build } from 'vite';

const DAYS = 10_000;
const MOST_SHOWN = 3;
/** In one thread: apps that were ended leave things behind, and those of all days would fill its memory. */
const DAYS_A_THREAD = 250;
const FOLDER = 'dist/storm';

/** Plays random days in Node.js, on all cores; with a seed, that one day, step by step. */
export async function storm({ say, seed }) {
  await build({
    configFile: 'vite.config.ts',
    logLevel: 'warn',
    publicDir: false,
    build: { ssr: 'bench/storm.ts', outDir: FOLDER, rolldownOptions: { output: { codeSplitting: false } } },
  });
  // Other days each time.
  const first = Math.ceil(Math.random() * 1e9);
  const seeds = seed ? [Number(seed)] : Array.from({ length: DAYS }, (_, i) => first + i);
  const days = [];
  const playOn = async () => {
    while (seeds.length > 0) days.push(...(await play(seeds.splice(0, DAYS_A_THREAD))));
  };
  await Promise.all(Array.from({ length: availableParallelism() }, playOn));
  days.sort((a, b) => a.seed - b.seed);

  const failed = days.filter(({ problem }) => problem);
  const count = (kind) => failed.filter(({ problem }) => problem.kind === kind).length;
  const faults = days.flatMap((day) => Object.values(day.faults)).reduce((sum, times) => sum + times, 0);
  say('stormy days played, faults met', `${days.length}, ${faults}`);
  say('records lost, doubled, mixed', `${count('lost')}, ${count('doubled')}, ${count('mixed')}`);
  for (const day of seed ? days : failed.slice(0, MOST_SHOWN)) {
    console.log(`\n${day.steps.join('\n')}\n${day.problem?.what ?? 'All is as it should be.'}`);
  }
  for (const day of failed) console.log(`\nnpm run bench -- storm ${day.seed}: ${day.problem.what}`);
}

/** Plays these days in a thread of its own. */
function play(seeds) {
  return new Promise((resolve, reject) => {
    const days = [];
    new Worker(new URL(`../${FOLDER}/storm.js`, import.meta.url), { workerData: seeds })
      .on('message', (day) => days.push(day))
      .on('error', reject)
      .on('exit', () => resolve(days));
  });
}
