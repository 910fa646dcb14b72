import { BrandOutlineButton } from '@/ui/buttons/BrandOutlineButton';
import { BrandPrimaryButton } from '@/ui/buttons/BrandPrimaryButton';
import { BrandInput } from '@/ui/inputs/BrandInput';
import { AuthScaffold } from '@/ui/screen/AuthScaffold';

export function SignInPage({ onBack }: { onBack: () => void }) {
  return (
    <AuthScaffold
      tag="Welcome back"
      headline="Log in"
      subhead="Your people, your shops and your money in one place."
      onBackPress={onBack}
    >
      <BrandInput label="Email" placeholder="you@example.com" />
      <BrandPrimaryButton title="Continue" onPress={onBack} />
      <BrandOutlineButton title="Create an account" onPress={onBack} />
    </AuthScaffold>
  );
}
