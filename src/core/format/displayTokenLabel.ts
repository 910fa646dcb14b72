/** Older routes call vCVQ "QVR", or leave it unnamed. */
export const displayTokenLabel = (token?: string | null) =>
  !token || /^v?qvr$/i.test(token) ? 'vCVQ' : token;
