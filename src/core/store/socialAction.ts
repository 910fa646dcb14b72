/** Like `createAction`, for the social actions, which carry their argument in `data`. */
export function socialAction<Data = void>(type: string) {
  return Object.assign((data: Data) => ({ type, data }), { type });
}
