export const events: Record<string, readonly string[]> = {
  yesterday: ['昨天', 'semalam', 'நேற்று'],
  'When?': ['什么时候？', 'Bila?', 'எப்போது?'],
  Morning: ['上午', 'Pagi', 'காலை'],
  Afternoon: ['下午', 'Petang', 'பிற்பகல்'],
  Evening: ['晚上', 'Malam', 'மாலை'],
  'In person or at home?': ['现场还是在家？', 'Hadir sendiri atau di rumah?', 'நேரிலா, வீட்டிலிருந்தா?'],
  'In person': ['现场', 'Hadir sendiri', 'நேரில்'],
  Virtual: ['线上', 'Maya', 'மெய்நிகர்'],
  'Who comes along?': ['谁一起来？', 'Siapa yang ikut serta?', 'யாருடன் வருகிறீர்கள்?'],
  'Only adults': ['仅限成人', 'Orang dewasa sahaja', 'பெரியவர்கள் மட்டும்'],
  'Parents with children': ['父母与孩子', 'Ibu bapa dengan anak', 'பெற்றோரும் பிள்ளைகளும்'],
  'Where?': ['在哪里？', 'Di mana?', 'எங்கே?'],
  'Calm and supple': ['平静柔韧', 'Tenang dan lentur', 'அமைதியும் நெகிழ்வும்'],
  'Slow down, breathe, stretch': [
    '放慢、呼吸、伸展',
    'Perlahan, bernafas, regangkan badan',
    'நிதானம், மூச்சு, நீட்சி',
  ],
  Dance: ['舞蹈', 'Tarian', 'நடனம்'],
  'Music does half the work': ['音乐帮您一半', 'Muzik membantu anda', 'பாதி வேலையை இசை செய்யும்'],
  'With the family': ['与家人一起', 'Bersama keluarga', 'குடும்பத்துடன்'],
  'For parents and children': ['亲子活动', 'Untuk ibu bapa dan anak', 'பெற்றோருக்கும் பிள்ளைகளுக்கும்'],
  'Strong and quick': ['强壮敏捷', 'Kuat dan pantas', 'வலிமையும் வேகமும்'],
  'For those who like to sweat': ['适合爱流汗的您', 'Untuk yang suka berpeluh', 'வியர்வை சிந்த விரும்புவோருக்கு'],
  'All for you': ['全部推荐', 'Semua untuk anda', 'அனைத்தும் உங்களுக்காக'],
  'Everything that suits you': ['所有适合您的活动', 'Semua yang sesuai untuk anda', 'உங்களுக்கு ஏற்ற அனைத்தும்'],

  // Programmes and sessions
  'Sundays at the Park': ['公园星期天', 'Ahad di Taman', 'பூங்காவில் ஞாயிறு'],
  'Quick Moves': ['快动起来', 'Gerak Pantas', 'வேக அசைவுகள்'],
  'Active Family': ['活力家庭', 'Keluarga Aktif', 'சுறுசுறுப்பான குடும்பம்'],
  'Healthy Workplace': ['健康职场', 'Tempat Kerja Sihat', 'ஆரோக்கியமான வேலையிடம்'],
  'Try a Sport': ['运动初体验', 'Cuba Sukan', 'ஒரு விளையாட்டை முயலுங்கள்'],
  'Partner Events': ['伙伴活动', 'Acara Rakan Kongsi', 'பங்காளி நிகழ்ச்சிகள்'],
  'Qigong in the Park': ['公园气功', 'Qigong di Taman', 'பூங்காவில் சீகோங்'],
  'Slow movements and calm breath.': [
    '缓慢动作，平静呼吸。',
    'Gerakan perlahan dan nafas tenang.',
    'மெதுவான அசைவுகள், அமைதியான மூச்சு.',
  ],
  'Comfortable clothes are all you need.': [
    '穿着舒适的衣服就行。',
    'Anda hanya perlukan pakaian yang selesa.',
    'வசதியான உடை மட்டும் போதும்.',
  ],
  'Zumba after Work': ['下班尊巴舞', 'Zumba Selepas Kerja', 'வேலைக்குப் பின் ஸும்பா'],
  'An hour of dancing that feels like ten minutes.': [
    '跳一小时，感觉只有十分钟。',
    'Sejam menari yang terasa seperti sepuluh minit.',
    'ஒரு மணிநேர நடனம்; பத்து நிமிடம்போல் தோன்றும்.',
  ],
  'Family Swim': ['家庭游泳', 'Renang Keluarga', 'குடும்ப நீச்சல்'],
  'Games in the shallow pool for parents and children.': [
    '父母与孩子在浅水池里玩游戏。',
    'Permainan di kolam cetek untuk ibu bapa dan anak.',
    'பெற்றோருக்கும் பிள்ளைகளுக்கும் ஆழமற்ற குளத்தில் விளையாட்டுகள்.',
  ],
  'Please bring a towel for everybody.': [
    '请为每个人带一条毛巾。',
    'Sila bawa tuala untuk setiap orang.',
    'ஒவ்வொருவருக்கும் ஒரு துண்டு கொண்டு வாருங்கள்.',
  ],
  'Yoga with Your Child': ['亲子瑜伽', 'Yoga Bersama Anak', 'பிள்ளையுடன் யோகா'],
  'Tree, cat and sleeping lion, for two of you or three.': [
    '树式、猫式和睡狮式，两人或三人一起做。',
    'Pokok, kucing dan singa tidur, untuk dua atau tiga orang.',
    'மரம், பூனை, உறங்கும் சிங்கம்: இருவருக்கோ மூவருக்கோ.',
  ],
  'Stretch at Your Desk': ['桌边伸展', 'Regangan di Meja Kerja', 'மேசையில் நீட்சிப் பயிற்சி'],
  'A quarter of an hour for neck, back and shoulders.': [
    '用一刻钟放松颈部、背部和肩膀。',
    'Suku jam untuk leher, belakang dan bahu.',
    'கழுத்து, முதுகு, தோள்களுக்குக் கால் மணிநேரம்.',
  ],
  'Circuit by the Water': ['水边循环训练', 'Litar di Tepi Air', 'நீர்க்கரையில் சுற்றுப் பயிற்சி'],
  'Eight stations, one minute each, three rounds.': [
    '八个站点，每站一分钟，共三轮。',
    'Lapan stesen, seminit setiap satu, tiga pusingan.',
    'எட்டு நிலைகள், ஒவ்வொன்றும் ஒரு நிமிடம், மூன்று சுற்றுகள்.',
  ],
  'Badminton for Beginners': ['羽毛球入门', 'Badminton untuk Pemula', 'தொடக்கநிலை பூப்பந்து'],
  'Rackets and shuttlecocks are there. Bring shoes with light soles.': [
    '现场提供球拍和羽毛球。请穿浅色鞋底的鞋。',
    'Raket dan bulu tangkis disediakan. Bawa kasut bertapak cerah.',
    'மட்டைகளும் பந்துகளும் அங்கே உள்ளன. வெளிர்நிற அடிப்பாகமுள்ள காலணி கொண்டு வாருங்கள்.',
  ],
  'Line Dance for Everybody': ['全民排舞', 'Tarian Berbaris untuk Semua', 'அனைவருக்கும் வரிசை நடனம்'],
  'No partner, no experience, no excuse.': [
    '不需要舞伴，不需要经验，没有借口。',
    'Tanpa pasangan, tanpa pengalaman, tanpa alasan.',
    'துணை வேண்டாம், அனுபவம் வேண்டாம், சாக்கும் வேண்டாம்.',
  ],
  'Lunch in Ten Minutes': ['十分钟午餐', 'Makan Tengah Hari dalam Sepuluh Minit', 'பத்து நிமிடத்தில் மதிய உணவு'],
  'Three recipes with what most kitchens have.': [
    '三道食谱，用家里常备的食材就能做。',
    'Tiga resipi dengan bahan yang ada di kebanyakan dapur.',
    'பெரும்பாலான சமையலறைகளில் இருப்பதைக் கொண்டு மூன்று சமையல் குறிப்புகள்.',
  ],
  'Pilates for the Library Team': [
    '图书馆团队普拉提',
    'Pilates untuk Pasukan Perpustakaan',
    'நூலகக் குழுவுக்கு பிலாட்டீஸ்',
  ],
  'For everybody who works at the library, and a friend.': [
    '欢迎图书馆的每位员工，还可以带一位朋友。',
    'Untuk semua yang bekerja di perpustakaan, dan seorang rakan.',
    'நூலகத்தில் பணிபுரியும் அனைவருக்கும், கூடவே ஒரு நண்பருக்கும்.',
  ],

  // The way there
  'Follow the path from the east gate to the pond. The lawn is on your left.': [
    '从东门沿小径走到池塘，草坪就在您的左边。',
    'Ikut laluan dari pintu timur ke kolam. Padang berada di sebelah kiri anda.',
    'கிழக்கு வாயிலிலிருந்து குளம்வரை பாதையில் செல்லுங்கள். புல்வெளி உங்கள் இடப்பக்கம்.',
  ],
  'Five minutes on foot from the station. Changing rooms open half an hour before.': [
    '从地铁站步行五分钟。更衣室提前半小时开放。',
    'Lima minit berjalan kaki dari stesen. Bilik persalinan dibuka setengah jam lebih awal.',
    'நிலையத்திலிருந்து ஐந்து நிமிட நடை. உடைமாற்றும் அறைகள் அரை மணிநேரம் முன்பே திறக்கும்.',
  ],
  'Take the lift beside the library.': [
    '请乘图书馆旁边的电梯。',
    'Naik lif di sebelah perpustakaan.',
    'நூலகத்தின் அருகிலுள்ள மின்தூக்கியில் செல்லுங்கள்.',
  ],
  'Take the lift beside the library, then turn right.': [
    '请乘图书馆旁边的电梯，然后右转。',
    'Naik lif di sebelah perpustakaan, kemudian belok kanan.',
    'நூலகத்தின் அருகிலுள்ள மின்தூக்கியில் சென்று, வலப்பக்கம் திரும்புங்கள்.',
  ],
  'In front of the fountain. In rain we meet under the roof of the market.': [
    '在喷泉前集合。下雨时在巴刹的屋檐下见。',
    'Di hadapan air pancut. Jika hujan, kita bertemu di bawah bumbung pasar.',
    'நீரூற்றின் முன். மழை பெய்தால் சந்தையின் கூரையின்கீழ் சந்திப்போம்.',
  ],
  'We meet at the red bridge.': [
    '我们在红桥集合。',
    'Kita bertemu di jambatan merah.',
    'சிவப்புப் பாலத்தில் சந்திப்போம்.',
  ],

  // Booking
  'Somebody was faster: this session is full.': [
    '名额刚刚被预订完了。',
    'Ada yang lebih pantas: sesi ini telah penuh.',
    'வேறொருவர் முந்திவிட்டார்: இந்த அமர்வு நிரம்பிவிட்டது.',
  ],
  'The organiser has cancelled this session.': [
    '主办方已取消这场活动。',
    'Penganjur telah membatalkan sesi ini.',
    'ஏற்பாட்டாளர் இந்த அமர்வை ரத்து செய்துவிட்டார்.',
  ],
  'You have another booking at this time.': [
    '您在这个时间已有其他预订。',
    'Anda ada tempahan lain pada masa ini.',
    'இந்த நேரத்தில் உங்களுக்கு வேறொரு முன்பதிவு உள்ளது.',
  ],
  'This session has already begun.': [
    '这场活动已经开始。',
    'Sesi ini telah bermula.',
    'இந்த அமர்வு ஏற்கனவே தொடங்கிவிட்டது.',
  ],
  'You have booked this session already.': [
    '您已预订这场活动。',
    'Anda telah menempah sesi ini.',
    'இந்த அமர்வை ஏற்கனவே முன்பதிவு செய்துள்ளீர்கள்.',
  ],
  'There are not enough places left for all of you.': [
    '剩余名额不够你们所有人。',
    'Tempat yang tinggal tidak cukup untuk anda semua.',
    'உங்கள் அனைவருக்கும் போதுமான இடங்கள் இல்லை.',
  ],

  // The survey
  'What do you like?': ['您喜欢什么？', 'Apakah yang anda suka?', 'உங்களுக்கு என்ன பிடிக்கும்?'],
  'Which events would you join?': [
    '您想参加哪些活动？',
    'Acara manakah yang ingin anda sertai?',
    'எந்த நிகழ்ச்சிகளில் சேர விரும்புகிறீர்கள்?',
  ],
  'What do you miss?': ['您还希望有什么？', 'Apakah yang masih kurang?', 'வேறு என்ன வேண்டும்?'],
};
