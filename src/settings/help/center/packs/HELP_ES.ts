/**
 * Holds the Spanish help texts, reached under "es" with the English sentence as key. One English
 * text has one translation here, so a short key such as "Open" reads "Abrir" wherever that text is
 * used. The wording addresses the reader as "tú" and follows usage in Spain ("vídeo", "monedero"),
 * which new entries should keep. Answers name controls by their Spanish labels: "elige Recargar"
 * has to match the value of "Top up", and "favoritos" the value of "Wishlist". "Chats" equals its
 * key on purpose of meaning, since the word is the same in both languages, and still counts as a
 * translation.
 */
export const HELP_ES = {
  'How do I change my name or photo?': '¿Cómo cambio mi nombre o mi foto?',
  'Edit your profile. A new photo is saved at once; your name when you tap Save.':
    'Edita tu perfil. La foto se guarda al instante; el nombre, al tocar Guardar.',
  'Edit profile': 'Editar perfil',
  'How do I make my account private?': '¿Cómo hago privada mi cuenta?',
  'Turn on Private account in the settings. New followers then need your approval.':
    'Activa Cuenta privada en los ajustes. Los nuevos seguidores necesitarán tu aprobación.',
  'Open settings': 'Abrir ajustes',
  'Can I use another language?': '¿Puedo usar otro idioma?',
  'Yes, there are eight. Switching to or from Arabic needs a restart.':
    'Sí, hay ocho. Cambiar al árabe o desde él requiere reiniciar.',
  'Choose a language': 'Elegir idioma',
  'What is CorvAI?': '¿Qué es CorvAI?',
  'Our assistant. Ask it about the app in your own words.':
    'Nuestro asistente. Pregúntale por la app con tus palabras.',
  'Try it': 'Probar',
  'Your account': 'Tu cuenta',
  'Profile, privacy and language': 'Perfil, privacidad e idioma',
  'Who can see my posts?': '¿Quién ve mis publicaciones?',
  'You choose: everyone, your friends or only you. Set the default in the post settings.':
    'Tú eliges: todos, tus amigos o solo tú. Fija la opción habitual en los ajustes de publicación.',
  'How do I block someone?': '¿Cómo bloqueo a alguien?',
  'Open the menu on their profile and choose Block. You can undo it at any time.':
    'Abre el menú de su perfil y elige Bloquear. Puedes deshacerlo cuando quieras.',
  'Blocked accounts': 'Cuentas bloqueadas',
  'How do I get fewer notifications?': '¿Cómo recibo menos notificaciones?',
  'Turn off the kinds you don’t need, or mute them all.':
    'Desactiva las que no necesites o siléncialas todas.',
  'Can I make a video with AI?': '¿Puedo crear un vídeo con IA?',
  'Yes, in the video studio. Such videos are labelled as made with AI.':
    'Sí, en el estudio de vídeo. Se marcan como creados con IA.',
  'Posts and people': 'Publicaciones y personas',
  'Sharing on Fennik': 'Compartir en Fennik',
  'How do I keep a product for later?': '¿Cómo guardo un producto?',
  'Tap its heart, and it waits in your wishlist.': 'Toca el corazón y quedará en tus favoritos.',
  Wishlist: 'Favoritos',
  'Can I pay with my balance?': '¿Puedo pagar con mi saldo?',
  'Yes. Choose it at checkout when it covers the total.': 'Sí. Elígelo al pagar si cubre el total.',
  'Shopping on Zibbo': 'Compras en Zibbo',
  'Finding and paying': 'Buscar y pagar',
  'How do I add money?': '¿Cómo añado dinero?',
  'Open Corvanta Pay and choose Top up. The methods depend on your country.':
    'Abre Corvanta Pay y elige Recargar. Los métodos dependen de tu país.',
  'Top up': 'Recargar',
  'What is the recovery phrase?': '¿Qué es la frase de recuperación?',
  'The words that restore your wallet. Keep them on paper and tell nobody, not even us.':
    'Las palabras que restauran tu monedero. Guárdalas en papel y no se las digas a nadie, ni a nosotros.',
  'Balance and wallet': 'Saldo y monedero',
  'Your money': 'Tu dinero',
  'How do I buy a gift card?': '¿Cómo compro una tarjeta regalo?',
  'Pick a value, then pay from your balance.': 'Elige un importe y paga con tu saldo.',
  'Gift cards': 'Tarjetas regalo',
  'Buying a card': 'Comprar una tarjeta',
  'How do I change my e-mail address?': '¿Cómo cambio mi correo?',
  'We send one code to your current address and one to the new one. Enter both, then log in again.':
    'Enviamos un código a tu correo actual y otro al nuevo. Escribe ambos y vuelve a iniciar sesión.',
  'Can I use more than one account?': '¿Puedo usar más de una cuenta?',
  'Yes, up to five on one phone. Add them and switch between them in the menu.':
    'Sí, hasta cinco en un teléfono. Añádelas y cambia entre ellas en el menú.',
  'I forgot my PIN. What now?': 'Olvidé mi PIN. ¿Qué hago?',
  'After three wrong tries you can ask for a code by e-mail. Set a new password with it, and the lock is removed.':
    'Tras tres intentos fallidos puedes pedir un código por correo. Crea con él una contraseña nueva y se quitará el bloqueo.',
  'How do I delete my account?': '¿Cómo elimino mi cuenta?',
  'At the very end of the menu. Your profile, posts and stories are then no longer visible.':
    'Al final del menú. Tu perfil, tus publicaciones y tus historias dejarán de verse.',
  'How long does a story last?': '¿Cuánto dura una historia?',
  '24 hours. Add it to a highlight to keep it on your profile.':
    '24 horas. Destácala para conservarla en tu perfil.',
  'How do I report a post?': '¿Cómo denuncio una publicación?',
  'Open the post’s menu, choose Report and pick a reason.':
    'Abre el menú de la publicación, elige Denunciar e indica el motivo.',
  'Can others see that I read their message?': '¿Los demás ven que leí su mensaje?',
  'Yes, unless you turn off read receipts in the settings.':
    'Sí, salvo que desactives las confirmaciones de lectura en los ajustes.',
  'How do I pin, edit or delete a message?': '¿Cómo fijo, edito o elimino un mensaje?',
  'Hold the message to see what you can do with it. To reply, swipe it sideways.':
    'Mantén pulsado el mensaje para ver las opciones. Para responder, deslízalo a un lado.',
  'How do I place an order?': '¿Cómo hago un pedido?',
  'Put products in your cart, choose an address and the shipping, then pay. You see the total before you confirm.':
    'Añade productos al carrito, elige dirección y envío, y paga. Verás el total antes de confirmar.',
  'Where are my invoices?': '¿Dónde están mis facturas?',
  'At the end of the settings. Each one opens as a PDF that you can save or share.':
    'Al final de los ajustes. Cada una se abre como PDF para guardar o compartir.',
  'Can I take back money that I sent?': '¿Puedo recuperar el dinero que envié?',
  'No. Check the recipient and the amount before you confirm.':
    'No. Revisa el destinatario y el importe antes de confirmar.',
  'Where can I see what I paid and received?': '¿Dónde veo lo que pagué y recibí?',
  'Your statement lists every movement of your balance, and you can export it.':
    'El extracto muestra cada movimiento de tu saldo y puedes exportarlo.',
  Chats: 'Chats',
  'Messages and privacy': 'Mensajes y privacidad',
  Open: 'Abrir',
  'Help center': 'Centro de ayuda',
  'How can we help?': '¿Cómo podemos ayudarte?',
  'Search a question': 'Busca una pregunta',
  "No answers found. Write to us and we'll reply.": 'No hay respuestas. Escríbenos y te contestamos.',
  Topics: 'Temas',
  "Didn't find your answer?": '¿No encuentras la respuesta?',
  'Contact support': 'Contactar con soporte',
};
