export const regexExp = { email: /^[^\s@]+@(?:[^\s@.]+\.)+[^\s@.]{2,}$/ } as const;
