let moment = 0;

/** Changes, questions and answers are counted together, which tells their order. */
export const nextMoment = () => ++moment;
