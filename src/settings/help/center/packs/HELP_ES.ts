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
  'Pick a brand and a value, then pay from your balance.': 'Elige marca e importe y paga con tu saldo.',
  'Gift cards': 'Tarjetas regalo',
  'Buying a card': 'Comprar una tarjeta',
  'Help center': 'Centro de ayuda',
  'How can we help?': '¿Cómo podemos ayudarte?',
  'Search a question': 'Busca una pregunta',
  "No answers found. Write to us and we'll reply.": 'No hay respuestas. Escríbenos y te contestamos.',
  Topics: 'Temas',
  "Didn't find your answer?": '¿No encuentras la respuesta?',
  'Contact support': 'Contactar con soporte',
};
