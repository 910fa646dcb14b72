/*
 * Offers the options menu of a product, with a visit to its store and a report. Choosing the
 * report opens a sheet, and the text entered there is sent together with the product's id.
 */
import { Product } from '@/core/api/Product';
import { usePack } from '@/i18n/usePack';
import { type MenuAction, OptionsMenu } from '@/market/OptionsMenu';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { productStrings } from '@/market/product/productStrings';
import { reportSubmit } from '@/market/store/report/reportSubmit';
import { BlockProductModel } from '@/market/store/report/ZibboReportSheet';
import { openStore } from '@/navigation/openStore';
import { useSheet } from '@/ui/overlays/useSheet';

export function ProductMenu({ product: { id, storeId } }: { product: ProductRecord }) {
  const strings = usePack(productStrings);
  const report = useSheet();
  // A product without a store id gets no store entry, and the report is then the only action.
  const storeActions: MenuAction[] = storeId
    ? [
        {
          key: 'visitStore',
          label: strings.visitStore,
          icon: 'shopping-bag',
          onSelect: () => openStore(storeId),
        },
      ]
    : [];

  // Binds the product's id and the report call, so that the sheet has to supply nothing but the
  // text. The result of reportSubmit is handed back to the sheet.
  const send = (text: string) => reportSubmit(Product.reportProduct, id, text);

  return (
    <>
      <OptionsMenu
        actions={[
          ...storeActions,
          {
            key: 'reportProduct',
            label: strings.reportProduct,
            icon: 'flag',
            danger: 'outlined',
            onSelect: report.open,
          },
        ]}
      />
      <BlockProductModel id={id} isVisible={report.visible} onPressCancle={report.close} onPress={send} />
    </>
  );
}
