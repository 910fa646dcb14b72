/*
 * Sends the account requests to the main API: registration, sign-in by password, Apple or Google,
 * email verification, password reset and deletion. The methods keep no state, so the caller
 * carries emails, codes and tokens from one step to the next.
 */
import { mainApi } from '@/core/http/apiClient';

import { EndPoints } from './EndPoints';

interface SocialSignIn {
  fcmToken?: string;
  referCode?: string;
}

export const Auth = {
  register: (registration: object) => mainApi.post(EndPoints.register, registration),
  login: (credentials: { email: string; password: string }) => mainApi.post(EndPoints.login, credentials),
  // The Apple token travels as `token` and the Google one as `googleToken`, so the two bodies are
  // not interchangeable.
  createUserApple: (body: SocialSignIn & { token: string; isApp: boolean }) =>
    mainApi.post(EndPoints.appleLogin, body),
  googlelogin: (body: SocialSignIn & { googleToken: string; email?: string }) =>
    mainApi.post(EndPoints.googleLogin, body),

  resendOTP: (body: { email: string }) => mainApi.post(EndPoints.resendOTP, body),
  verifyEmailByOTP: (body: { email: string; verifyEmailCode: string }) =>
    mainApi.post(EndPoints.verifyEmailByOTP, body),

  forgotPassword: (body: { email: string }) => mainApi.post(EndPoints.forgotPassword, body),
  verifyotp: (body: { email: string; otp: string }) => mainApi.post(EndPoints.verifyotp, body),
  // Takes neither email nor code, so the caller must already hold the `resetPasswordToken`.
  resetpassword: (body: { newPassword: string; resetPasswordToken: string }) =>
    mainApi.post(EndPoints.resetpassword, body),

  /** Deletes whoever is signed in, so it must come before the sign-out. */
  deleteAccount: () => mainApi.delete(EndPoints.deleteAccount),
};
