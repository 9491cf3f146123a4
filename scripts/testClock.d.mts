export function testStart(): number;
export function startClock(start: number, passed?: () => number): () => void;
