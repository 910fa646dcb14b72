/**
 * Contains the Hindi help texts that the "hi" code selects, with English sentences as keys.
 * Sentences end in a danda instead of a full stop, and the reader is addressed politely as "आप".
 * Many questions drop the "I" of the English, so a value carries the meaning and not the grammar
 * of its key. In "ब्लॉक करें चुनें" the first verb belongs to the button's name and the second
 * tells the reader to choose it, so neither is a repetition to trim. "टॉप अप" must stay alike in
 * the label and the answer on adding money. Limits such as five accounts or 24 hours are plain
 * text and need changing in each pack.
 */
export const HELP_HI = {
  'How do I change my name or photo?': 'नाम या फ़ोटो कैसे बदलें?',
  'Edit your profile. A new photo is saved at once; your name when you tap Save.':
    'प्रोफ़ाइल बदलें। फ़ोटो तुरंत सेव होती है और नाम सेव करें पर टैप करने पर।',
  'Edit profile': 'प्रोफ़ाइल बदलें',
  'How do I make my account private?': 'खाता निजी कैसे बनाएँ?',
  'Turn on Private account in the settings. New followers then need your approval.':
    'सेटिंग में निजी खाता चालू करें। फिर नए फ़ॉलोअर को आपकी मंज़ूरी चाहिए होगी।',
  'Open settings': 'सेटिंग खोलें',
  'Can I use another language?': 'क्या भाषा बदली जा सकती है?',
  'Yes, there are eight. Switching to or from Arabic needs a restart.':
    'हाँ, आठ भाषाएँ हैं। अरबी चुनने या छोड़ने पर ऐप फिर से खोलना होगा।',
  'Choose a language': 'भाषा चुनें',
  'What is CorvAI?': 'CorvAI क्या है?',
  'Our assistant. Ask it about the app in your own words.': 'हमारा सहायक। ऐप के बारे में अपने शब्दों में पूछें।',
  'Try it': 'आज़माएँ',
  'Your account': 'आपका खाता',
  'Profile, privacy and language': 'प्रोफ़ाइल, निजता और भाषा',
  'Who can see my posts?': 'मेरी पोस्ट कौन देख सकता है?',
  'You choose: everyone, your friends or only you. Set the default in the post settings.':
    'आप चुनते हैं: सभी, दोस्त या सिर्फ़ आप। इसे पोस्ट सेटिंग में तय करें।',
  'How do I block someone?': 'किसी को ब्लॉक कैसे करें?',
  'Open the menu on their profile and choose Block. You can undo it at any time.':
    'उनकी प्रोफ़ाइल का मेन्यू खोलकर ब्लॉक करें चुनें। इसे कभी भी हटा सकते हैं।',
  'Blocked accounts': 'ब्लॉक किए खाते',
  'How do I get fewer notifications?': 'सूचनाएँ कम कैसे करें?',
  'Turn off the kinds you don’t need, or mute them all.': 'जो नहीं चाहिए उन्हें बंद करें, या सभी म्यूट करें।',
  'Can I make a video with AI?': 'क्या AI से वीडियो बना सकते हैं?',
  'Yes, in the video studio. Such videos are labelled as made with AI.':
    'हाँ, वीडियो स्टूडियो में। ऐसे वीडियो पर AI का लेबल लगता है।',
  'Posts and people': 'पोस्ट और लोग',
  'Sharing on Fennik': 'Fennik पर शेयर करना',
  'How do I keep a product for later?': 'उत्पाद बाद के लिए कैसे रखें?',
  'Tap its heart, and it waits in your wishlist.': 'दिल पर टैप करें, वह आपकी विशलिस्ट में रहेगा।',
  Wishlist: 'विशलिस्ट',
  'Can I pay with my balance?': 'क्या बैलेंस से भुगतान कर सकते हैं?',
  'Yes. Choose it at checkout when it covers the total.': 'हाँ। कुल रकम जितना हो तो चेकआउट पर इसे चुनें।',
  'Shopping on Zibbo': 'Zibbo पर खरीदारी',
  'Finding and paying': 'खोजना और भुगतान',
  'How do I add money?': 'पैसे कैसे जोड़ें?',
  'Open Corvanta Pay and choose Top up. The methods depend on your country.':
    'Corvanta Pay खोलकर टॉप अप चुनें। तरीके आपके देश पर निर्भर हैं।',
  'Top up': 'टॉप अप',
  'What is the recovery phrase?': 'रिकवरी फ़्रेज़ क्या है?',
  'The words that restore your wallet. Keep them on paper and tell nobody, not even us.':
    'वे शब्द जो आपका वॉलेट वापस लाते हैं। इन्हें कागज़ पर रखें और किसी को न बताएँ, हमें भी नहीं।',
  'Balance and wallet': 'बैलेंस और वॉलेट',
  'Your money': 'आपका पैसा',
  'How do I buy a gift card?': 'गिफ़्ट कार्ड कैसे खरीदें?',
  'Pick a value, then pay from your balance.': 'रकम चुनें, फिर बैलेंस से भुगतान करें।',
  'Gift cards': 'गिफ़्ट कार्ड',
  'Buying a card': 'कार्ड खरीदना',
  'How do I change my e-mail address?': 'ईमेल पता कैसे बदलें?',
  'We send one code to your current address and one to the new one. Enter both, then log in again.':
    'हम एक कोड मौजूदा पते पर और एक नए पते पर भेजते हैं। दोनों डालें, फिर दोबारा लॉग इन करें।',
  'Can I use more than one account?': 'क्या एक से ज़्यादा खाते चला सकते हैं?',
  'Yes, up to five on one phone. Add them and switch between them in the menu.':
    'हाँ, एक फ़ोन पर पाँच तक। मेन्यू में उन्हें जोड़ें और बदलें।',
  'I forgot my PIN. What now?': 'PIN भूल गए तो क्या करें?',
  'After three wrong tries you can ask for a code by e-mail. Set a new password with it, and the lock is removed.':
    'तीन ग़लत कोशिशों के बाद ईमेल पर कोड मँगा सकते हैं। उससे नया पासवर्ड बनाएँ, लॉक हट जाएगा।',
  'How do I delete my account?': 'खाता कैसे हटाएँ?',
  'At the very end of the menu. Your profile, posts and stories are then no longer visible.':
    'मेन्यू में सबसे नीचे। फिर आपकी प्रोफ़ाइल, पोस्ट और स्टोरी नहीं दिखेंगी।',
  'How long does a story last?': 'स्टोरी कितनी देर रहती है?',
  '24 hours. Add it to a highlight to keep it on your profile.':
    '24 घंटे। प्रोफ़ाइल पर रखने के लिए उसे हाइलाइट में जोड़ें।',
  'How do I report a post?': 'पोस्ट की रिपोर्ट कैसे करें?',
  'Open the post’s menu, choose Report and pick a reason.': 'पोस्ट का मेन्यू खोलें, रिपोर्ट करें चुनें और वजह बताएँ।',
  'Can others see that I read their message?': 'क्या दूसरों को दिखता है कि मैंने संदेश पढ़ा?',
  'Yes, unless you turn off read receipts in the settings.': 'हाँ, जब तक आप सेटिंग में पढ़ने की रसीद बंद न करें।',
  'How do I pin, edit or delete a message?': 'संदेश को पिन करें, बदलें या हटाएँ कैसे?',
  'Hold the message to see what you can do with it. To reply, swipe it sideways.':
    'विकल्प देखने के लिए संदेश दबाए रखें। जवाब देने के लिए उसे बगल में स्वाइप करें।',
  'How do I place an order?': 'ऑर्डर कैसे करें?',
  'Put products in your cart, choose an address and the shipping, then pay. You see the total before you confirm.':
    'प्रोडक्ट कार्ट में डालें, पता और शिपिंग चुनें, फिर भुगतान करें। पुष्टि से पहले कुल रकम दिखती है।',
  'Where are my invoices?': 'मेरे इनवॉइस कहाँ हैं?',
  'At the end of the settings. Each one opens as a PDF that you can save or share.':
    'सेटिंग में सबसे नीचे। हर इनवॉइस PDF में खुलता है, जिसे सेव या शेयर कर सकते हैं।',
  'Can I take back money that I sent?': 'क्या भेजे गए पैसे वापस ले सकते हैं?',
  'No. Check the recipient and the amount before you confirm.': 'नहीं। पुष्टि से पहले पाने वाले और रकम की जाँच करें।',
  'Where can I see what I paid and received?': 'भुगतान और मिली रकम कहाँ देखें?',
  'Your statement lists every movement of your balance, and you can export it.':
    'स्टेटमेंट में बैलेंस का हर लेन-देन दिखता है और उसे एक्सपोर्ट कर सकते हैं।',
  Chats: 'चैट',
  'Messages and privacy': 'संदेश और निजता',
  Open: 'खोलें',
  'Help center': 'सहायता केंद्र',
  'How can we help?': 'हम कैसे मदद करें?',
  'Search a question': 'सवाल खोजें',
  "No answers found. Write to us and we'll reply.": 'कोई जवाब नहीं मिला। हमें लिखें, हम जवाब देंगे।',
  Topics: 'विषय',
  "Didn't find your answer?": 'जवाब नहीं मिला?',
  'Contact support': 'सहायता से संपर्क करें',
};
