/**
 * Pairs the English help texts, as keys, with their Russian translations. A key is the whole
 * English sentence, so it has to equal the source text character for character: "don’t" is written
 * with the curly apostrophe here, while "we'll" has the straight one. When an English text is
 * reworded, its key has to change with it. The pack test in help.test.tsx compares the keys of the
 * packs in HELP_PACKS with the English texts as sets, so a missing key fails as much as a leftover
 * one, while order does not matter. It does not look at the values, so a wrong translation passes.
 */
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
  'Pick a value, then pay from your balance.': 'Выберите номинал и оплатите с баланса.',
  'Gift cards': 'Подарочные карты',
  'Buying a card': 'Покупка карты',
  'How do I change my e-mail address?': 'Как изменить адрес почты?',
  'We send one code to your current address and one to the new one. Enter both, then log in again.':
    'Мы отправим один код на текущий адрес и один на новый. Введите оба и войдите заново.',
  'Can I use more than one account?': 'Можно ли использовать несколько аккаунтов?',
  'Yes, up to five on one phone. Add them and switch between them in the menu.':
    'Да, до пяти на одном телефоне. Добавляйте и переключайте их в меню.',
  'I forgot my PIN. What now?': 'Не помню PIN. Что делать?',
  'After three wrong tries you can ask for a code by e-mail. Set a new password with it, and the lock is removed.':
    'После трёх ошибок можно запросить код по почте. Задайте с ним новый пароль, и блокировка снимется.',
  'How do I delete my account?': 'Как удалить аккаунт?',
  'At the very end of the menu. Your profile, posts and stories are then no longer visible.':
    'В самом низу меню. Профиль, посты и истории перестанут быть видны.',
  'How long does a story last?': 'Сколько живёт история?',
  '24 hours. Add it to a highlight to keep it on your profile.':
    '24 часа. Добавьте её в актуальное, чтобы оставить в профиле.',
  'How do I report a post?': 'Как пожаловаться на пост?',
  'Open the post’s menu, choose Report and pick a reason.':
    'Откройте меню поста, выберите «Пожаловаться» и укажите причину.',
  'Can others see that I read their message?': 'Видно ли, что сообщение прочитано?',
  'Yes, unless you turn off read receipts in the settings.':
    'Да, если не отключить отчёты о прочтении в настройках.',
  'How do I pin, edit or delete a message?': 'Как закрепить, изменить или удалить сообщение?',
  'Hold the message to see what you can do with it. To reply, swipe it sideways.':
    'Удерживайте сообщение, чтобы увидеть действия. Для ответа смахните его в сторону.',
  'How do I place an order?': 'Как оформить заказ?',
  'Put products in your cart, choose an address and the shipping, then pay. You see the total before you confirm.':
    'Добавьте товары в корзину, выберите адрес и доставку и оплатите. Итог виден до подтверждения.',
  'Where are my invoices?': 'Где мои счета?',
  'At the end of the settings. Each one opens as a PDF that you can save or share.':
    'В конце настроек. Каждый открывается в PDF: его можно сохранить или отправить.',
  'Can I take back money that I sent?': 'Можно ли отменить перевод?',
  'No. Check the recipient and the amount before you confirm.':
    'Нет. Проверьте получателя и сумму перед подтверждением.',
  'Where can I see what I paid and received?': 'Где посмотреть платежи и поступления?',
  'Your statement lists every movement of your balance, and you can export it.':
    'В выписке есть все операции по балансу, её можно выгрузить.',
  Chats: 'Чаты',
  'Messages and privacy': 'Сообщения и приватность',
  Open: 'Открыть',
  'Help center': 'Справка',
  'How can we help?': 'Чем помочь?',
  'Search a question': 'Найти вопрос',
  "No answers found. Write to us and we'll reply.": 'Ничего не найдено. Напишите нам, и мы ответим.',
  Topics: 'Темы',
  "Didn't find your answer?": 'Не нашли ответ?',
  'Contact support': 'Написать в поддержку',
};
