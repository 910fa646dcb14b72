export const isObject = (value: unknown): value is object => typeof value === 'object' && value !== null;

export const isArray = (value: unknown): value is unknown[] => Array.isArray(value);

export const isNonEmptyArray = (value: unknown): boolean => isArray(value) && value.length > 0;

export const isEmptyArray = (value: unknown): boolean => isArray(value) && value.length === 0;

export const isNonEmptyString = (value: unknown): value is string =>
  typeof value === 'string' && value !== '';

export const isEmptyString = (value: unknown): value is '' => value === '';
