import { definePack } from '@/i18n/definePack';

/** Every other language reads English. */
export const sellerGateStrings = definePack(
  {
    en: {
      title: 'Open your account to start selling',
      body: 'To sell on Zibbo you need a verified Zwiventa account. Get paid securely and manage everything in one app.\n\n• Personal account: up to {n} products.\n• Business account: unlimited products.',
      personal: 'Open personal account',
      business: 'Open business account',
      later: 'Not now',
      incomplete: 'Complete your account verification to start selling.',
      review: "We're checking your details. You can create your store as soon as your account is approved.",
      rejected: 'Your account verification was not approved.',
      suspended: "Your account is suspended: you can't sell for now. Please contact support.",
      complete: 'Complete verification',
      limitTitle: "You've reached the {n}-product limit",
      limitBody:
        'With a personal account you can sell up to {n} products. Open a business account to list unlimited products.',
      kybReview:
        "Your business account is under review: you can keep selling your {n} products but can't add more until it's approved.",
      counter: '{c} of {n} products',
      grace: 'Open your Zwiventa account by {d} to keep selling on Zibbo.',
    },
    it: {
      title: 'Apri il tuo account per iniziare a vendere',
      body: 'Per vendere su Zibbo ti serve un account Zwiventa verificato. Ricevi i pagamenti in sicurezza e gestisci tutto in un’unica app.\n\n• Account personale: fino a {n} prodotti.\n• Account business: prodotti illimitati.',
      personal: 'Apri account personale',
      business: 'Apri account business',
      later: 'Non ora',
      incomplete: 'Completa la verifica del tuo account per iniziare a vendere.',
      review:
        'Stiamo controllando i tuoi dati. Potrai creare il tuo negozio appena l’account sarà approvato.',
      rejected: 'La verifica del tuo account non è stata approvata.',
      suspended: 'Il tuo account è sospeso: per ora non puoi vendere. Contatta l’assistenza.',
      complete: 'Completa la verifica',
      limitTitle: 'Hai raggiunto il limite di {n} prodotti',
      limitBody:
        'Con un account personale puoi vendere fino a {n} prodotti. Apri un account business per metterne in vendita quanti vuoi.',
      kybReview:
        'Il tuo account business è in verifica: puoi continuare a vendere i tuoi {n} prodotti, ma non aggiungerne altri finché non sarà approvato.',
      counter: '{c} di {n} prodotti',
      grace: 'Apri il tuo account Zwiventa entro il {d} per continuare a vendere su Zibbo.',
    },
    es: {
      title: 'Abre tu cuenta para empezar a vender',
      body: 'Para vender en Zibbo necesitas una cuenta Zwiventa verificada. Cobra con seguridad y gestiona todo en una sola app.\n\n• Cuenta personal: hasta {n} productos.\n• Cuenta de empresa: productos ilimitados.',
      personal: 'Abrir cuenta personal',
      business: 'Abrir cuenta de empresa',
      later: 'Ahora no',
      incomplete: 'Completa la verificación de tu cuenta para empezar a vender.',
      review: 'Estamos revisando tus datos. Podrás crear tu tienda en cuanto se apruebe tu cuenta.',
      rejected: 'La verificación de tu cuenta no se ha aprobado.',
      suspended: 'Tu cuenta está suspendida: por ahora no puedes vender. Contacta con el soporte.',
      complete: 'Completar la verificación',
      limitTitle: 'Has alcanzado el límite de {n} productos',
      limitBody:
        'Con una cuenta personal puedes vender hasta {n} productos. Abre una cuenta de empresa para publicar productos sin límite.',
      kybReview:
        'Tu cuenta de empresa está en revisión: puedes seguir vendiendo tus {n} productos, pero no añadir más hasta que se apruebe.',
      counter: '{c} de {n} productos',
      grace: 'Abre tu cuenta Zwiventa antes del {d} para seguir vendiendo en Zibbo.',
    },
    fr: {
      title: 'Ouvre ton compte pour commencer à vendre',
      body: 'Pour vendre sur Zibbo, il te faut un compte Zwiventa vérifié. Reçois tes paiements en sécurité et gère tout dans une seule app.\n\n• Compte personnel : jusqu’à {n} produits.\n• Compte professionnel : produits illimités.',
      personal: 'Ouvrir un compte personnel',
      business: 'Ouvrir un compte professionnel',
      later: 'Pas maintenant',
      incomplete: 'Termine la vérification de ton compte pour commencer à vendre.',
      review:
        'Nous vérifions tes informations. Tu pourras créer ta boutique dès que ton compte sera approuvé.',
      rejected: 'La vérification de ton compte n’a pas été approuvée.',
      suspended: 'Ton compte est suspendu : tu ne peux pas vendre pour l’instant. Contacte l’assistance.',
      complete: 'Terminer la vérification',
      limitTitle: 'Tu as atteint la limite de {n} produits',
      limitBody:
        'Avec un compte personnel, tu peux vendre jusqu’à {n} produits. Ouvre un compte professionnel pour en proposer sans limite.',
      kybReview:
        'Ton compte professionnel est en cours de vérification : tu peux continuer à vendre tes {n} produits, mais pas en ajouter avant son approbation.',
      counter: '{c} produits sur {n}',
      grace: 'Ouvre ton compte Zwiventa avant le {d} pour continuer à vendre sur Zibbo.',
    },
  },
  { limited: true },
);
