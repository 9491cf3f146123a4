/** How sure the server is of what it saw on a photo. */
export type RecognitionConfidence = 'high' | 'medium' | 'low';

export const RecognitionConfidence = {
  from: (value: unknown): RecognitionConfidence => (value === 'high' || value === 'medium' ? value : 'low'),
};
