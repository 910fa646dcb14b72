export const HELP_RU = {
  'How do I change my name or photo?': 'Как изменить имя или фото?',
  'Edit your profile. A new photo is saved at once; your name when you tap Save.':
    'Откройте редактор профиля. Фото сохраняется сразу, имя — по кнопке «Сохранить».',
  'Edit profile': 'Изменить профиль',
  'How do I make my account private?': 'Как сделать аккаунт закрытым?',
  'Turn on Private account in the settings. New followers then need your approval.':
    'Включите закрытый аккаунт в настройках. Новым подписчикам понадобится ваше одобрение.',
  'Open settings': 'Открыть настройки',
  'Can I use another language?': 'Можно ли сменить язык?',
  'Yes, there are eight. Switching to or from Arabic needs a restart.':
    'Да, их восемь. При переходе на арабский и обратно нужен перезапуск.',
  'Choose a language': 'Выбрать язык',
  'What is CorvAI?': 'Что такое CorvAI?',
  'Our assistant. Ask it about the app in your own words.':
    'Наш помощник. Спросите его о приложении своими словами.',
  'Try it': 'Попробовать',
  'Your account': 'Ваш аккаунт',
  'Profile, privacy and language': 'Профиль, приватность и язык',
  'Who can see my posts?': 'Кто видит мои посты?',
  'You choose: everyone, your friends or only you. Set the default in the post settings.':
    'Решаете вы: все, друзья или только вы. Выберите вариант в настройках постов.',
  'How do I block someone?': 'Как заблокировать человека?',
  'Open the menu on their profile and choose Block. You can undo it at any time.':
    'Откройте меню в профиле и выберите «Заблокировать». Это можно отменить.',
  'Blocked accounts': 'Заблокированные',
  'How do I get fewer notifications?': 'Как получать меньше уведомлений?',
  'Turn off the kinds you don’t need, or mute them all.': 'Отключите ненужные или все сразу.',
  'Can I make a video with AI?': 'Можно ли создать видео с ИИ?',
  'Yes, in the video studio. Such videos are labelled as made with AI.':
    'Да, в видеостудии. Такие видео получают пометку ИИ.',
  'Posts and people': 'Посты и люди',
  'Sharing on Fennik': 'Публикации в Fennik',
  'How do I keep a product for later?': 'Как отложить товар?',
  'Tap its heart, and it waits in your wishlist.': 'Нажмите на сердечко, и он появится в избранном.',
  Wishlist: 'Избранное',
  'Can I pay with my balance?': 'Можно ли платить с баланса?',
  'Yes. Choose it at checkout when it covers the total.':
    'Да. Выберите его при оплате, если средств хватает.',
  'Shopping on Zibbo': 'Покупки в Zibbo',
  'Finding and paying': 'Поиск и оплата',
  'How do I add money?': 'Как пополнить баланс?',
  'Open Corvanta Pay and choose Top up. The methods depend on your country.':
    'Откройте Corvanta Pay и выберите «Пополнить». Способы зависят от страны.',
  'Top up': 'Пополнить',
  'What is the recovery phrase?': 'Что такое фраза восстановления?',
  'The words that restore your wallet. Keep them on paper and tell nobody, not even us.':
    'Слова для восстановления кошелька. Храните их на бумаге и не сообщайте никому, даже нам.',
  'Balance and wallet': 'Баланс и кошелёк',
  'Your money': 'Ваши деньги',
  'How do I buy a gift card?': 'Как купить подарочную карту?',
  'Pick a brand and a value, then pay from your balance.': 'Выберите бренд и номинал и оплатите с баланса.',
  'Gift cards': 'Подарочные карты',
  'Buying a card': 'Покупка карты',
  'Help center': 'Справка',
  'How can we help?': 'Чем помочь?',
  'Search a question': 'Найти вопрос',
  "No answers found. Write to us and we'll reply.": 'Ничего не найдено. Напишите нам, и мы ответим.',
  Topics: 'Темы',
  "Didn't find your answer?": 'Не нашли ответ?',
  'Contact support': 'Написать в поддержку',
};
