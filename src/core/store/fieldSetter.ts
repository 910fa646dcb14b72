import type { PayloadAction } from '@reduxjs/toolkit';

/** For one slice, builds the handlers that put an action's payload into a field, whole. */
export function fieldSetter<State>() {
  return <Field extends keyof State>(field: Field) =>
    (state: State, action: PayloadAction<State[Field]>) => {
      state[field] = action.payload;
    };
}
