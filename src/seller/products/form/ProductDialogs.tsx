import { useLanguage } from '@/i18n/appLanguage';
import { getPack } from '@/i18n/usePack';
import { extraScreens } from '@/navigation/extraScreens';
import { goBack, navigate, replace } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { SellerGateModal } from '@/seller/gate/SellerGateModal';
import { OriginAddressSheet } from '@/seller/stores/origin/OriginAddressSheet';
import { toast } from '@/ui/toast';

import { AddVariantModel } from './AddVariantModel';
import { productFormTexts } from './productFormTexts';
import { StorePendingSheet } from './StorePendingSheet';
import type { useProductEditor } from './useProductEditor';

interface Props {
  editor: ReturnType<typeof useProductEditor>;
  storeId?: string;
  storeName?: string;
  /** Of the store that waits for its review. */
  pendingName?: string;
}

/** What the answers to a save open. */
export function ProductDialogs({ editor, storeId, storeName, pendingName }: Props) {
  const lang = useLanguage();
  const { createdId, gate, gateDialog, originSheet, pendingSheet, variantPrompt } = editor;

  function handleYesAction() {
    const texts = getPack(productFormTexts);
    if (!createdId) return toast.show(texts.noProductId);
    variantPrompt.close();
    replace(screens.addVariant, { productId: createdId, scr: 1 });
    toast.show(texts.addingVariants);
  }

  return (
    <>
      <StorePendingSheet
        {...pendingSheet.props}
        storeName={pendingName}
        onOpenStores={() => pendingSheet.closeThen(() => navigate(screens.stores))}
      />
      <OriginAddressSheet {...originSheet.props} storeId={storeId} storeName={storeName} />
      <SellerGateModal
        {...gate}
        visible={gateDialog.visible}
        onClose={gateDialog.close}
        lang={lang}
        onOpenAccount={(open) => {
          gateDialog.close();
          navigate(extraScreens.corvantaBank, { from: 'seller', open });
        }}
      />
      <AddVariantModel isVisible={variantPrompt.visible} No={goBack} Yes={handleYesAction} />
    </>
  );
}
