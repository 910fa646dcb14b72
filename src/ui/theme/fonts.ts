/** The faces that `loadFonts` registers. Name a weight by its face, never by `fontWeight`. */
export const fonts = {
  Anton: 'Anton-Regular',
  PoppinsRegular: 'Poppins-Regular',
  PoppinsItalic: 'Poppins-Italic',
  PoppinsMedium: 'Poppins-Medium',
  PoppinsSemiBold: 'Poppins-SemiBold',
  PoppinsBold: 'Poppins-Bold',
  InterRegular: 'Inter-Regular',
  InterMedium: 'Inter-Medium',
  InterSemiBold: 'Inter-SemiBold',
  InterBold: 'Inter-Bold',
  Mono: 'JetBrainsMono-Regular',
  Primary: 'Raleway-Regular',
  PrimaryBold: 'Raleway-Bold',
} as const;

export type FontFace = (typeof fonts)[keyof typeof fonts];
