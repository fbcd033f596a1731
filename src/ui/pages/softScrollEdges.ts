/** Content fades out under a header and runs freely to the bottom. */
export const softScrollEdges = { top: 'soft', bottom: 'hidden' } as const;
