/**
 * Provides the French help texts, selected by "fr" and keyed by the English source text.
 * Apostrophes in the values are the curly kind, which also lets them stand inside single-quoted
 * strings; a straight one would end the string early. The keys mix both kinds, curly in "don’t
 * need" and straight in "Didn't find", and these are different characters to a string comparison,
 * so copy a key rather than retype it. The text says "tu" throughout and puts a space before
 * question marks and colons. "Recharger" appears both as the "Top up" label and in the answer that
 * tells the reader to choose it.
 */
export const HELP_FR = {
  'How do I change my name or photo?': 'Comment changer mon nom ou ma photo ?',
  'Edit your profile. A new photo is saved at once; your name when you tap Save.':
    'Modifie ton profil. La photo est enregistrée aussitôt, le nom quand tu touches Enregistrer.',
  'Edit profile': 'Modifier le profil',
  'How do I make my account private?': 'Comment rendre mon compte privé ?',
  'Turn on Private account in the settings. New followers then need your approval.':
    'Active Compte privé dans les paramètres. Les nouveaux abonnés auront besoin de ton accord.',
  'Open settings': 'Ouvrir les paramètres',
  'Can I use another language?': 'Puis-je changer de langue ?',
  'Yes, there are eight. Switching to or from Arabic needs a restart.':
    'Oui, il y en a huit. Passer à l’arabe ou le quitter demande un redémarrage.',
  'Choose a language': 'Choisir la langue',
  'What is CorvAI?': 'Qu’est-ce que CorvAI ?',
  'Our assistant. Ask it about the app in your own words.':
    'Notre assistant. Pose-lui tes questions sur l’appli.',
  'Try it': 'Essayer',
  'Your account': 'Ton compte',
  'Profile, privacy and language': 'Profil, confidentialité et langue',
  'Who can see my posts?': 'Qui voit mes publications ?',
  'You choose: everyone, your friends or only you. Set the default in the post settings.':
    'Tu choisis : tout le monde, tes amis ou toi seul. Règle ce choix dans les paramètres des publications.',
  'How do I block someone?': 'Comment bloquer quelqu’un ?',
  'Open the menu on their profile and choose Block. You can undo it at any time.':
    'Ouvre le menu de son profil et choisis Bloquer. Tu peux annuler à tout moment.',
  'Blocked accounts': 'Comptes bloqués',
  'How do I get fewer notifications?': 'Comment recevoir moins de notifications ?',
  'Turn off the kinds you don’t need, or mute them all.':
    'Désactive celles dont tu n’as pas besoin, ou coupe-les toutes.',
  'Can I make a video with AI?': 'Puis-je créer une vidéo avec l’IA ?',
  'Yes, in the video studio. Such videos are labelled as made with AI.':
    'Oui, dans le studio vidéo. Elles sont signalées comme créées par IA.',
  'Posts and people': 'Publications et personnes',
  'Sharing on Fennik': 'Partager sur Fennik',
  'How do I keep a product for later?': 'Comment garder un produit pour plus tard ?',
  'Tap its heart, and it waits in your wishlist.': 'Touche le cœur : il t’attend dans tes favoris.',
  Wishlist: 'Favoris',
  'Can I pay with my balance?': 'Puis-je payer avec mon solde ?',
  'Yes. Choose it at checkout when it covers the total.': 'Oui. Choisis-le au paiement s’il couvre le total.',
  'Shopping on Zibbo': 'Achats sur Zibbo',
  'Finding and paying': 'Trouver et payer',
  'How do I add money?': 'Comment ajouter de l’argent ?',
  'Open Corvanta Pay and choose Top up. The methods depend on your country.':
    'Ouvre Corvanta Pay et choisis Recharger. Les moyens dépendent de ton pays.',
  'Top up': 'Recharger',
  'What is the recovery phrase?': 'Qu’est-ce que la phrase de récupération ?',
  'The words that restore your wallet. Keep them on paper and tell nobody, not even us.':
    'Les mots qui restaurent ton portefeuille. Garde-les sur papier et ne les donne à personne, même à nous.',
  'Balance and wallet': 'Solde et portefeuille',
  'Your money': 'Ton argent',
  'How do I buy a gift card?': 'Comment acheter une carte cadeau ?',
  'Pick a value, then pay from your balance.': 'Choisis un montant, puis paie avec ton solde.',
  'Gift cards': 'Cartes cadeaux',
  'Buying a card': 'Acheter une carte',
  'How do I change my e-mail address?': 'Comment changer mon adresse e-mail ?',
  'We send one code to your current address and one to the new one. Enter both, then log in again.':
    'Nous envoyons un code à ton adresse actuelle et un à la nouvelle. Saisis les deux, puis reconnecte-toi.',
  'Can I use more than one account?': 'Puis-je utiliser plusieurs comptes ?',
  'Yes, up to five on one phone. Add them and switch between them in the menu.':
    'Oui, jusqu’à cinq par téléphone. Ajoute-les et passe de l’un à l’autre dans le menu.',
  'I forgot my PIN. What now?': 'J’ai oublié mon PIN. Que faire ?',
  'After three wrong tries you can ask for a code by e-mail. Set a new password with it, and the lock is removed.':
    'Après trois erreurs, tu peux demander un code par e-mail. Choisis alors un nouveau mot de passe, et le verrou est retiré.',
  'How do I delete my account?': 'Comment supprimer mon compte ?',
  'At the very end of the menu. Your profile, posts and stories are then no longer visible.':
    'Tout en bas du menu. Ton profil, tes publications et tes stories ne seront plus visibles.',
  'How long does a story last?': 'Combien de temps dure une story ?',
  '24 hours. Add it to a highlight to keep it on your profile.':
    '24 heures. Mets-la à la une pour la garder sur ton profil.',
  'How do I report a post?': 'Comment signaler une publication ?',
  'Open the post’s menu, choose Report and pick a reason.':
    'Ouvre le menu de la publication, choisis Signaler et indique un motif.',
  'Can others see that I read their message?': 'Les autres voient-ils que j’ai lu leur message ?',
  'Yes, unless you turn off read receipts in the settings.':
    'Oui, sauf si tu désactives les confirmations de lecture dans les paramètres.',
  'How do I pin, edit or delete a message?': 'Comment épingler, modifier ou supprimer un message ?',
  'Hold the message to see what you can do with it. To reply, swipe it sideways.':
    'Maintiens le message pour voir les actions. Pour répondre, fais-le glisser sur le côté.',
  'How do I place an order?': 'Comment passer commande ?',
  'Put products in your cart, choose an address and the shipping, then pay. You see the total before you confirm.':
    'Mets les produits dans ton panier, choisis l’adresse et la livraison, puis paie. Le total s’affiche avant de confirmer.',
  'Where are my invoices?': 'Où sont mes factures ?',
  'At the end of the settings. Each one opens as a PDF that you can save or share.':
    'En bas des paramètres. Chacune s’ouvre en PDF, à enregistrer ou à partager.',
  'Can I take back money that I sent?': 'Puis-je annuler un envoi d’argent ?',
  'No. Check the recipient and the amount before you confirm.':
    'Non. Vérifie le destinataire et le montant avant de confirmer.',
  'Where can I see what I paid and received?': 'Où voir ce que j’ai payé et reçu ?',
  'Your statement lists every movement of your balance, and you can export it.':
    'Ton relevé liste chaque mouvement de ton solde, et tu peux l’exporter.',
  Chats: 'Discussions',
  'Messages and privacy': 'Messages et confidentialité',
  Open: 'Ouvrir',
  'Help center': 'Centre d’aide',
  'How can we help?': 'Comment t’aider ?',
  'Search a question': 'Rechercher une question',
  "No answers found. Write to us and we'll reply.": 'Aucune réponse trouvée. Écris-nous, on te répondra.',
  Topics: 'Thèmes',
  "Didn't find your answer?": 'Tu n’as pas trouvé ta réponse ?',
  'Contact support': 'Contacter l’assistance',
};
