const NAME = /^corvanta-ai-(.+)\.mp4$/;

export const aiVideoName = (jobId: string) => `corvanta-ai-${jobId}.mp4`;

/** The job that made a stored video. The server answers posts and stories without it, but keeps the names of their files. */
export const aiVideoJobOf = (filename = '') => NAME.exec(filename)?.[1];
