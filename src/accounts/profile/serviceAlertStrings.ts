/*
 * Texts of the alert that requireCompleteProfileForService shows when a profile is unfinished, in
 * seven languages with the same four keys. The go text labels the button that opens the profile
 * form, and later the one that cancels.
 */
import { definePack } from '@/i18n/definePack';

/**
 * The body names the three things isProfileComplete checks, photo, name and username, so a change
 * to that rule touches each language here. The English go text is also what leaving.test.tsx
 * presses.
 */
export const serviceAlertStrings = definePack(
  {
    en: {
      title: 'Complete your profile',
      body: "Add a profile photo, your name and a username to use Corvanta's services.",
      go: 'Complete profile',
      later: 'Not now',
    },
    it: {
      title: 'Completa il tuo profilo',
      body: 'Aggiungi foto profilo, nome e username per usare i servizi di Corvanta.',
      go: 'Completa profilo',
      later: 'Non ora',
    },
    es: {
      title: 'Completa tu perfil',
      body: 'Añade una foto de perfil, tu nombre y un nombre de usuario para usar los servicios de Corvanta.',
      go: 'Completar perfil',
      later: 'Ahora no',
    },
    fr: {
      title: 'Complétez votre profil',
      body: "Ajoutez une photo de profil, votre nom et un nom d'utilisateur pour utiliser les services Corvanta.",
      go: 'Compléter le profil',
      later: 'Plus tard',
    },
    ru: {
      title: 'Заполните профиль',
      body: 'Добавьте фото профиля, имя и имя пользователя, чтобы пользоваться сервисами Corvanta.',
      go: 'Заполнить профиль',
      later: 'Не сейчас',
    },
    hi: {
      title: 'अपनी प्रोफ़ाइल पूरी करें',
      body: 'Corvanta की सेवाओं का उपयोग करने के लिए प्रोफ़ाइल फ़ोटो, नाम और यूज़रनेम जोड़ें।',
      go: 'प्रोफ़ाइल पूरी करें',
      later: 'अभी नहीं',
    },
    cn: {
      title: '完善你的资料',
      body: '添加头像、姓名和用户名，即可使用 Corvanta 的各项服务。',
      go: '完善资料',
      later: '暂不',
    },
  },
  { limited: true },
);
