/*
 * Holds the texts for the stores a user helps to run, in eight languages, and hands them to
 * `definePack` as one pack. Each language has the same five keys, so a new text has to be added to
 * all of them.
 */
import { definePack } from '@/i18n/definePack';

/**
 * Chinese stands under `cn`, not under the ISO code `zh`. The tone differs by language: French
 * says "tu" and Russian "вы", which new texts should follow.
 */
export const teamStoresStrings = definePack({
  en: {
    teamStoresTitle: 'Stores you manage',
    teamRoleManager: 'Manager',
    teamRoleSeller: 'Seller',
    addpro: 'Add product',
    teamSales: 'Sales',
  },
  it: {
    teamStoresTitle: 'Negozi che gestisci',
    teamRoleManager: 'Manager',
    teamRoleSeller: 'Venditore',
    addpro: 'Aggiungi prodotto',
    teamSales: 'Vendite',
  },
  es: {
    teamStoresTitle: 'Tiendas que gestionas',
    teamRoleManager: 'Gestor',
    teamRoleSeller: 'Vendedor',
    addpro: 'Añadir producto',
    teamSales: 'Ventas',
  },
  fr: {
    teamStoresTitle: 'Boutiques que tu gères',
    teamRoleManager: 'Gérant',
    teamRoleSeller: 'Vendeur',
    addpro: 'Ajouter un produit',
    teamSales: 'Ventes',
  },
  ru: {
    teamStoresTitle: 'Магазины, которыми вы управляете',
    teamRoleManager: 'Менеджер',
    teamRoleSeller: 'Продавец',
    addpro: 'Добавить товар',
    teamSales: 'Продажи',
  },
  hi: {
    teamStoresTitle: 'आपके संभाले स्टोर',
    teamRoleManager: 'मैनेजर',
    teamRoleSeller: 'विक्रेता',
    addpro: 'प्रोडक्ट जोड़ें',
    teamSales: 'बिक्री',
  },
  cn: {
    teamStoresTitle: '你管理的店铺',
    teamRoleManager: '经理',
    teamRoleSeller: '销售员',
    addpro: '添加商品',
    teamSales: '销售',
  },
  ar: {
    teamStoresTitle: 'متاجر تديرها',
    teamRoleManager: 'مدير',
    teamRoleSeller: 'بائع',
    addpro: 'إضافة منتج',
    teamSales: 'المبيعات',
  },
});
