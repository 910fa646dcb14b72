/**
 * Supplies the Arabic help texts, which helpTexts.ts files under "ar" and searches by the English
 * wording. A key is therefore an identifier as much as a text: if the English is reworded
 * elsewhere, the key has to follow. Answers quote button names, so related entries must agree; the
 * answer about adding money repeats the exact wording stored for "Top up", and the wishlist answer
 * repeats the value of "Wishlist". Product names, PIN and PDF stay in Latin letters inside
 * right-to-left sentences. Strings are stored in reading order, and the bidirectional text layout
 * arranges the mixed parts on screen.
 */
export const HELP_AR = {
  'How do I change my name or photo?': 'كيف أغيّر اسمي أو صورتي؟',
  'Edit your profile. A new photo is saved at once; your name when you tap Save.':
    'عدّل ملفك الشخصي. تُحفظ الصورة فورًا، والاسم عند الضغط على حفظ.',
  'Edit profile': 'تعديل الملف',
  'How do I make my account private?': 'كيف أجعل حسابي خاصًا؟',
  'Turn on Private account in the settings. New followers then need your approval.':
    'فعّل الحساب الخاص من الإعدادات، وسيحتاج المتابعون الجدد إلى موافقتك.',
  'Open settings': 'فتح الإعدادات',
  'Can I use another language?': 'هل يمكنني استخدام لغة أخرى؟',
  'Yes, there are eight. Switching to or from Arabic needs a restart.':
    'نعم، هناك ثماني لغات. يتطلب التبديل من العربية أو إليها إعادة التشغيل.',
  'Choose a language': 'اختيار اللغة',
  'What is CorvAI?': 'ما هو CorvAI؟',
  'Our assistant. Ask it about the app in your own words.': 'مساعدنا. اسأله عن التطبيق بكلماتك.',
  'Try it': 'جرّب الآن',
  'Your account': 'حسابك',
  'Profile, privacy and language': 'الملف الشخصي والخصوصية واللغة',
  'Who can see my posts?': 'من يرى منشوراتي؟',
  'You choose: everyone, your friends or only you. Set the default in the post settings.':
    'أنت تختار: الجميع أو أصدقاؤك أو أنت فقط. حدّد ذلك في إعدادات المنشورات.',
  'How do I block someone?': 'كيف أحظر شخصًا؟',
  'Open the menu on their profile and choose Block. You can undo it at any time.':
    'افتح القائمة في ملفه واختر حظر. يمكنك التراجع في أي وقت.',
  'Blocked accounts': 'الحسابات المحظورة',
  'How do I get fewer notifications?': 'كيف أقلّل الإشعارات؟',
  'Turn off the kinds you don’t need, or mute them all.': 'أوقف ما لا تحتاجه منها أو اكتمها كلها.',
  'Can I make a video with AI?': 'هل يمكنني إنشاء فيديو بالذكاء الاصطناعي؟',
  'Yes, in the video studio. Such videos are labelled as made with AI.':
    'نعم، في استوديو الفيديو. وتحمل هذه المقاطع علامة الذكاء الاصطناعي.',
  'Posts and people': 'المنشورات والأشخاص',
  'Sharing on Fennik': 'المشاركة على Fennik',
  'How do I keep a product for later?': 'كيف أحفظ منتجًا لوقت لاحق؟',
  'Tap its heart, and it waits in your wishlist.': 'اضغط على القلب وستجده في المفضلة.',
  Wishlist: 'المفضلة',
  'Can I pay with my balance?': 'هل يمكنني الدفع من رصيدي؟',
  'Yes. Choose it at checkout when it covers the total.': 'نعم. اختره عند الدفع إذا كان يغطي الإجمالي.',
  'Shopping on Zibbo': 'التسوق على Zibbo',
  'Finding and paying': 'البحث والدفع',
  'How do I add money?': 'كيف أضيف أموالًا؟',
  'Open Corvanta Pay and choose Top up. The methods depend on your country.':
    'افتح Corvanta Pay واختر شحن الرصيد. تختلف الطرق حسب بلدك.',
  'Top up': 'شحن الرصيد',
  'What is the recovery phrase?': 'ما هي عبارة الاسترداد؟',
  'The words that restore your wallet. Keep them on paper and tell nobody, not even us.':
    'الكلمات التي تستعيد بها محفظتك. احفظها على ورق ولا تخبر بها أحدًا، حتى نحن.',
  'Balance and wallet': 'الرصيد والمحفظة',
  'Your money': 'أموالك',
  'How do I buy a gift card?': 'كيف أشتري بطاقة هدية؟',
  'Pick a value, then pay from your balance.': 'اختر القيمة ثم ادفع من رصيدك.',
  'Gift cards': 'بطاقات الهدايا',
  'Buying a card': 'شراء بطاقة',
  'How do I change my e-mail address?': 'كيف أغيّر بريدي الإلكتروني؟',
  'We send one code to your current address and one to the new one. Enter both, then log in again.':
    'نرسل رمزًا إلى بريدك الحالي وآخر إلى الجديد. أدخلهما ثم سجّل الدخول من جديد.',
  'Can I use more than one account?': 'هل يمكنني استخدام أكثر من حساب؟',
  'Yes, up to five on one phone. Add them and switch between them in the menu.':
    'نعم، حتى خمسة على هاتف واحد. أضفها وبدّل بينها من القائمة.',
  'I forgot my PIN. What now?': 'نسيت رمز PIN. ماذا أفعل؟',
  'After three wrong tries you can ask for a code by e-mail. Set a new password with it, and the lock is removed.':
    'بعد ثلاث محاولات خاطئة يمكنك طلب رمز بالبريد. عيّن به كلمة مرور جديدة فيُزال القفل.',
  'How do I delete my account?': 'كيف أحذف حسابي؟',
  'At the very end of the menu. Your profile, posts and stories are then no longer visible.':
    'من أسفل القائمة. لن يظهر بعدها ملفك ولا منشوراتك ولا قصصك.',
  'How long does a story last?': 'كم تدوم القصة؟',
  '24 hours. Add it to a highlight to keep it on your profile.':
    '24 ساعة. أضفها إلى المختارات لتبقى في ملفك.',
  'How do I report a post?': 'كيف أبلغ عن منشور؟',
  'Open the post’s menu, choose Report and pick a reason.': 'افتح قائمة المنشور واختر إبلاغ ثم حدّد السبب.',
  'Can others see that I read their message?': 'هل يرى الآخرون أنني قرأت رسالتهم؟',
  'Yes, unless you turn off read receipts in the settings.': 'نعم، ما لم توقف إشعارات القراءة من الإعدادات.',
  'How do I pin, edit or delete a message?': 'كيف أثبّت رسالة أو أعدّلها أو أحذفها؟',
  'Hold the message to see what you can do with it. To reply, swipe it sideways.':
    'اضغط مطولًا على الرسالة لرؤية الخيارات. وللرد اسحبها جانبًا.',
  'How do I place an order?': 'كيف أقدّم طلبًا؟',
  'Put products in your cart, choose an address and the shipping, then pay. You see the total before you confirm.':
    'أضف المنتجات إلى السلة واختر العنوان والشحن ثم ادفع. يظهر الإجمالي قبل التأكيد.',
  'Where are my invoices?': 'أين فواتيري؟',
  'At the end of the settings. Each one opens as a PDF that you can save or share.':
    'في أسفل الإعدادات. تُفتح كل فاتورة بصيغة PDF للحفظ أو المشاركة.',
  'Can I take back money that I sent?': 'هل يمكنني استرجاع مال أرسلته؟',
  'No. Check the recipient and the amount before you confirm.': 'لا. تحقق من المستلم والمبلغ قبل التأكيد.',
  'Where can I see what I paid and received?': 'أين أرى ما دفعته وما استلمته؟',
  'Your statement lists every movement of your balance, and you can export it.':
    'يعرض كشف الحساب كل حركات رصيدك، ويمكنك تصديره.',
  Chats: 'المحادثات',
  'Messages and privacy': 'الرسائل والخصوصية',
  Open: 'فتح',
  'Help center': 'مركز المساعدة',
  'How can we help?': 'كيف نساعدك؟',
  'Search a question': 'ابحث عن سؤال',
  "No answers found. Write to us and we'll reply.": 'لم نجد إجابة. راسلنا وسنرد عليك.',
  Topics: 'المواضيع',
  "Didn't find your answer?": 'لم تجد إجابتك؟',
  'Contact support': 'تواصل مع الدعم',
};
