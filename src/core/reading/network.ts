import threadCode from 'onnxruntime-web/ort-wasm-simd-threaded.mjs?url';
import { env, InferenceSession, type Tensor } from 'onnxruntime-web/wasm';
import { StateController } from '~/core/container/StateController';
import { readingFiles } from './readingFiles';

/** In pages of 64 kB: 512 MB, several times what the largest photo takes. */
const MOST_MEMORY = 8_192;

// The runtime has no setting for it, and wants room to grow to 4 GB, which iPhones refuse before iOS 18.
const { Memory } = WebAssembly;
WebAssembly.Memory = class extends Memory {
  constructor({ maximum = MOST_MEMORY, ...wanted }: WebAssembly.MemoryDescriptor) {
    super({ ...wanted, maximum: Math.min(maximum, MOST_MEMORY) });
  }
};

env.wasm.wasmPaths = { wasm: readingFiles.runtime.address };
env.wasm.numThreads = 1;
// Browsers allow more only to pages that no other site has a hold on: see src/sw.ts. The rest of the phone is the
// camera's.
if (crossOriginIsolated) {
  env.wasm.wasmPaths.mjs = threadCode;
  env.wasm.numThreads = Math.min(3, Math.ceil(navigator.hardwareConcurrency / 2));
}

/**
 * How far a network is rearranged before it runs. It takes the large ones a third of their loading, and they gain
 * nothing by it; the one for faces then needs a third less time.
 */
type Rearranging = 'disabled' | 'all';

interface Output {
  readonly data: Float32Array;
  readonly dims: readonly number[];
}

type Network = (input: Tensor) => Promise<Output>;

/** Rises with each step that a slow phone takes seconds for. One picture takes many. */
export const steps = new StateController(0);

export function network(address: string): Network {
  const run = branchedNetwork(address, 'disabled');
  return async (input) => (await run(input))[0]!;
}

/** For a network with several outputs: gives them in its own order. It loads with the first input. */
export function branchedNetwork(
  address: string,
  graphOptimizationLevel: Rearranging,
): (input: Tensor) => Promise<Output[]> {
  let loading: Promise<InferenceSession> | undefined;
  return async (input) => {
    steps.state++;
    // It has something to say about every model.
    loading ??= InferenceSession.create(address, { graphOptimizationLevel, logSeverityLevel: 3 });
    const session = await loading;
    steps.state++;
    const outputs = await session.run({ [session.inputNames[0]!]: input });
    return session.outputNames.map((name) => {
      const { data, dims } = outputs[name]!;
      return { data: data as Float32Array, dims };
    });
  };
}
