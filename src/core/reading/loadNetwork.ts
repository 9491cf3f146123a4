import { env, InferenceSession, type Tensor } from 'onnxruntime-web/wasm';
import { readingFiles } from './readingFiles';

env.wasm.wasmPaths = { wasm: readingFiles.runtime.address };
// Web views rarely allow more.
env.wasm.numThreads = 1;

export type Network = (input: Tensor) => Promise<{ readonly data: Float32Array; readonly dims: readonly number[] }>;

export async function loadNetwork(address: string): Promise<Network> {
  const session = await InferenceSession.create(address);
  const [input, output] = [session.inputNames[0]!, session.outputNames[0]!];
  return async (tensor) => {
    const { data, dims } = (await session.run({ [input]: tensor }))[output]!;
    return { data: data as Float32Array, dims };
  };
}
