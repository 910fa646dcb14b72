import { useIsFocused } from '@react-navigation/native';

import { StatusBar } from '@/ui/primitives';
import { BrandHeader } from '@/ui/screen/BrandHeader';

import { BannerCategory } from './BannerCategory';

interface Props {
  title?: string;
  /** The back action; one step back unless given. */
  isBackData?: () => void;
  /** The picture banner in place of the plain row. */
  showMainPage?: boolean;
}

export function HeaderHelpCenter({ title, isBackData, showMainPage }: Props) {
  const isFocused = useIsFocused();
  const Header = showMainPage ? BannerCategory : BrandHeader;

  return (
    <>
      {isFocused && <StatusBar hidden />}
      <Header title={title?.trim()} onBack={isBackData} />
    </>
  );
}
