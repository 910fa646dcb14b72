import type { Draft, PayloadAction } from '@reduxjs/toolkit';

/** For one slice, builds the handlers that put an action's payload into a field, whole. */
export function fieldSetter<State extends object>() {
  return <Field extends keyof State>(field: Field) =>
    (state: Draft<State>, action: PayloadAction<State[Field]>) => {
      Object.assign(state, { [field]: action.payload });
    };
}
