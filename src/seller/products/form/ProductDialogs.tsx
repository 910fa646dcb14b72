/*
 * Draws the dialogs that follow a save: those for refusals, and the question whether to add
 * variants to the product just created. All state comes from the product editor; only the answer
 * to the question is handled here.
 */
import { getPack } from '@/i18n/usePack';
import { goBack, replace } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { RefusalDialogs } from '@/seller/embed/RefusalDialogs';
import { toast } from '@/ui/toast';

import { AddVariantModel } from './AddVariantModel';
import { productFormTexts } from './productFormTexts';
import type { useProductEditor } from './useProductEditor';

interface Props {
  editor: ReturnType<typeof useProductEditor>;
  /** As `RefusalDialogs` takes it. */
  keepsDraft: boolean;
}

/** What the answers to a save open. */
export function ProductDialogs({ editor, keepsDraft }: Props) {
  const { createdId, refusals, variantPrompt } = editor;

  function handleYesAction() {
    const texts = getPack(productFormTexts);
    // Without an id there is nothing to add variants to, so a toast says so and the question stays
    // open.
    if (!createdId) return toast.show(texts.noProductId);
    variantPrompt.close();
    // Replaces the form instead of stacking on top of it, so going back does not return to a
    // product that has already been created.
    replace(screens.addVariant, { productId: createdId, scr: 1 });
    toast.show(texts.addingVariants);
  }

  return (
    <>
      <RefusalDialogs keepsDraft={keepsDraft} refusals={refusals} />
      <AddVariantModel isVisible={variantPrompt.visible} No={goBack} Yes={handleYesAction} />
    </>
  );
}
