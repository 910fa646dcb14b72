/*
 * The form for a new store and for changes to one that exists. The route's parameters decide
 * which: with a store it is an edit, without one a new store. useStoreEditor holds the fields and
 * their problems, useDriveSettings the courier settings, and the page joins the two behind the
 * save button in the header. Courier settings that were changed go first, and the store follows
 * once they are through.
 */
import { useEffect } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { requireCompleteProfileForService } from '@/accounts/profile/requireCompleteProfileForService';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { CategoryPicker } from '@/market/catalogue/categories/CategoryPicker';
import { currencySupport } from '@/market/catalogue/storeTokens';
import { useSellerStores } from '@/market/store/useSellerStores';
import { goBack } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { sb } from '@/seller/kit/sb';
import { useDriveSettings } from '@/seller/stores/drive/useDriveSettings';
import { ZibboDriveStoreSection } from '@/seller/stores/drive/ZibboDriveStoreSection';
import { FormCard, FormTitle } from '@/seller/stores/form/FormCard';
import { FormDropdownCurrency } from '@/seller/stores/form/FormDropdownCurrency';
import { StoreChips } from '@/seller/stores/form/StoreChips';
import { ZibboSellerAddStoreFormHeaderComponent } from '@/seller/stores/form/ZibboSellerAddStoreFormHeaderComponent';
import { ZibboSellerMediaInputComponent } from '@/seller/stores/form/ZibboSellerMediaInputComponent';
import { ZibboSellerTextInputComponent } from '@/seller/stores/form/ZibboSellerTextInputComponent';
import { Dropdown } from '@/ui/inputs/Dropdown';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { FieldProblems } from '@/ui/inputs/FieldProblems';
import { Text, View } from '@/ui/primitives';
import { Form } from '@/ui/screen/Form';
import { FormScrollView } from '@/ui/screen/FormScrollView';

import { OriginBlock } from './OriginBlock';
import { storeEditorStrings } from './storeEditorStrings';
import { DESCRIPTION_LENGTH, NAME_LENGTH, SHIPPING_METHODS, STATUSES } from './StoreForm';
import { useStoreEditor } from './useStoreEditor';

/**
 * The id of the entry that stands for copying from no store. It must count as false, since the
 * dropdown's handler tests the id to tell this entry from a real store.
 */
const NO_SOURCE = '';

/** Opens a store, or changes the one that it was opened with. */
export function ZibbosSellerAddStorePage() {
  const insets = useSafeAreaInsets();
  const mainStrings = useStrings();
  const strings = usePack(storeEditorStrings);
  // The page can be opened without parameters, hence the empty object. `opened` is then undefined,
  // which means a new store.
  const { data: opened } = useRouteParams(screens.addstore) ?? {};
  // Empty until the seller's stores have loaded. The dropdown to copy shipping from stays away
  // until then, and for a seller who has no store yet.
  const { data: stores = [] } = useSellerStores();
  // The record in the loaded list is preferred to the one that came with the route, which may be
  // older. The latter fills in while the list loads or when the store is not in it. For a new
  // store there is no id to find, so both sides give undefined.
  const store = stores.find(({ id }) => id === opened?.id) ?? opened;
  // `fields` has the problems by name, and the names in the frames below must match them, or a
  // problem would have no place to show. `form` has the values as they are being edited.
  const { form, fields, change, openImagePicker, callAddNewStore, saving } = useStoreEditor(store);

  // The courier settings have a button of their own, but who changed them means them as well.
  const drive = useDriveSettings(store?.id ?? '');
  // The store is passed on as the step after the courier settings, so it is not saved when those
  // fail or lack a pickup point, and the seller can correct them on this page. The fields of the
  // store are checked first: with a new radius but an empty name, no courier settings are sent,
  // and callAddNewStore is called directly. That is also the way when the courier settings are
  // unchanged.
  const saveAll = () =>
    drive.hasChanged && fields.check() ? drive.save(callAddNewStore) : callAddNewStore();

  // Runs once, when the page opens. A seller whose profile is not complete enough is sent back at
  // once, before filling in a form.
  useEffect(() => {
    if (!requireCompleteProfileForService()) goBack();
  }, []);

  // Both submissions are given to the header and to the form, since one press on save may run them
  // in turn. Copying shipping is offered for a new store only. The origin and the courier settings
  // are each saved under the store's id, so their cards, 7 and 8, wait until the store exists. The
  // courier section draws its title through `renderTitle` to carry on the numbering, and wraps its
  // fields in problems of its own, so a missing pickup point is kept apart from the problems of
  // the store.
  return (
    <View style={[sb.screen, { paddingTop: insets.top }]}>
      <ZibboSellerAddStoreFormHeaderComponent
        headerTitleText={store ? strings.editStore : strings.newStore}
        saveLabelText={mainStrings.save}
        busy={saving.busy || drive.saving.busy}
        onNavigateBack={goBack}
        onSaveForm={saveAll}
      />
      <Form sending={[saving, drive.saving]} title={form.name || strings.newStore}>
        <FieldProblems value={fields.shown}>
          <FormScrollView contentContainerStyle={{ paddingTop: 8, paddingBottom: insets.bottom + 40 }}>
            <FormCard number={1} title={strings.pictureSection}>
              <FieldFrame required field="picture" label={strings.picture}>
                <ZibboSellerMediaInputComponent
                  label={strings.picture}
                  clickHereLabelText={strings.changePicture}
                  selectedImage={form.selectedImage}
                  storeDataPrev={store}
                  disclaimers={[strings.pictureHint]}
                  openImagePicker={openImagePicker}
                />
              </FieldFrame>
            </FormCard>
            <FormCard number={2} title={strings.detailsSection}>
              <ZibboSellerTextInputComponent
                required
                field="name"
                label={strings.name}
                placeholder={strings.namePlaceholder}
                maxLength={NAME_LENGTH}
                value={form.name}
                onChangeText={(name) => change({ name })}
              />
              <ZibboSellerTextInputComponent
                required
                field="description"
                multiline
                textAlignVertical="top"
                label={strings.description}
                placeholder={strings.descriptionPlaceholder}
                maxLength={DESCRIPTION_LENGTH}
                value={form.description}
                onChangeText={(description) => change({ description })}
              />
            </FormCard>
            <FormCard number={3} title={strings.categorySection}>
              <FieldFrame field="category">
                <CategoryPicker
                  selectedId={form.categoryId}
                  strings={mainStrings}
                  onSelect={({ id }) => change({ categoryId: id })}
                />
              </FieldFrame>
            </FormCard>
            <FormCard number={4} title={strings.paymentSection}>
              <FieldFrame required field="tokens" label={strings.tokens}>
                <FormDropdownCurrency
                  brand
                  label={strings.tokens}
                  selected={form.acceptedToken}
                  items={currencySupport}
                  strings={mainStrings}
                  onValueChange={(acceptedToken) => change({ acceptedToken })}
                />
              </FieldFrame>
            </FormCard>
            <FormCard number={5} title={strings.shippingSection}>
              <StoreChips
                chips={SHIPPING_METHODS}
                selected={form.shipping}
                onChipPress={(shipping) => change({ shipping })}
              />
              <Text style={sb.meta}>{strings.shippingHint}</Text>
              {!store && stores.length > 0 && (
                <Dropdown
                  label={strings.copyFrom}
                  placeholder={strings.copyFrom}
                  data={[{ id: NO_SOURCE, name: strings.copyNone }, ...stores]}
                  labelField="name"
                  valueField="id"
                  value={form.copyStoreShipmentId?.Store?.id}
                  onChange={({ id }) => change({ copyStoreShipmentId: id ? { Store: { id } } : undefined })}
                />
              )}
            </FormCard>
            <FormCard number={6} title={strings.statusSection}>
              <FieldFrame field="status">
                <StoreChips
                  chips={STATUSES}
                  selected={form.status}
                  onChipPress={(status) => change({ status })}
                />
              </FieldFrame>
            </FormCard>
            {store && (
              <>
                <FormCard number={7} title={strings.originSection}>
                  <OriginBlock store={store} />
                </FormCard>
                <ZibboDriveStoreSection
                  drive={drive}
                  renderTitle={(title) => <FormTitle number={8} title={title} />}
                />
              </>
            )}
          </FormScrollView>
        </FieldProblems>
      </Form>
    </View>
  );
}
