import axios from 'axios';

/** Requests outside the session: no token, no language, no default time limit, and no reaction to a 401 or an account switch. */
export const plainHttp = axios.create();
