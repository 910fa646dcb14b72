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
  'Pick a brand and a value, then pay from your balance.':
    'Choisis une marque et un montant, puis paie avec ton solde.',
  'Gift cards': 'Cartes cadeaux',
  'Buying a card': 'Acheter une carte',
  'Help center': 'Centre d’aide',
  'How can we help?': 'Comment t’aider ?',
  'Search a question': 'Rechercher une question',
  "No answers found. Write to us and we'll reply.": 'Aucune réponse trouvée. Écris-nous, on te répondra.',
  Topics: 'Thèmes',
  "Didn't find your answer?": 'Tu n’as pas trouvé ta réponse ?',
  'Contact support': 'Contacter l’assistance',
};
