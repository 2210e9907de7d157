/**
 * Pairs English texts about challenges, leaderboards and partners with their wordings in Chinese,
 * Malay and Tamil, in that order, which `languages.ts` reads by place. A key must equal the
 * English text exactly, capitals and tags included, or the text stays English. Names in braces
 * match any text and must recur unchanged in each wording, though their order may differ: "3 of 10
 * scans" becomes "已扫描 3/10 次", while Tamil puts the 10 first. The table is also read backwards,
 * where the later of two equal wordings wins: within this table, "重新呼吸" leads back to "Breathe
 * Again", not "Breathe again".
 */
export const challenges: Record<string, readonly string[]> = {
  // Progress
  Today: ['今日', 'Hari ini', 'இன்று'],
  'The last seven days': ['过去七天', 'Tujuh hari lepas', 'கடந்த ஏழு நாட்கள்'],
  'Scan & Win': ['扫描获胜', 'Imbas & Menang', 'ஸ்கேன் செய்து வெல்க'],
  'Your steps': ['您的步数', 'Langkah anda', 'உங்கள் காலடிகள்'],
  'Your active minutes': ['您的活跃分钟', 'Minit aktif anda', 'உங்கள் செயல்மிகு நிமிடங்கள்'],
  'Your hours of sleep': ['您的睡眠时数', 'Jam tidur anda', 'உங்கள் தூக்க மணிநேரம்'],
  '{count} steps': ['{count} 步', '{count} langkah', '{count} காலடிகள்'],
  '{count} active minutes': ['{count} 活跃分钟', '{count} minit aktif', '{count} செயல்மிகு நிமிடங்கள்'],
  '{count} hours of sleep': ['{count} 小时睡眠', '{count} jam tidur', '{count} மணிநேரத் தூக்கம்'],
  "<strong style='dark'>{count}</strong> more to earn {coins} Zestcoins": [
    "再达到 <strong style='dark'>{count}</strong>，即可获得 {coins} Zestcoins",
    "<strong style='dark'>{count}</strong> lagi untuk mendapat {coins} Zestcoins",
    "{coins} Zestcoins பெற இன்னும் <strong style='dark'>{count}</strong>",
  ],
  'You have reached the last milestone of the day.': [
    '您已达到今天的最后一个目标。',
    'Anda telah mencapai sasaran terakhir hari ini.',
    'இன்றைய கடைசி இலக்கை எட்டிவிட்டீர்கள்.',
  ],
  'Scan codes at the partner outlets as well.': [
    '也可以到伙伴门店扫描二维码。',
    'Imbas juga kod di kedai rakan kongsi.',
    'பங்காளிக் கடைகளிலும் குறியீடுகளை ஸ்கேன் செய்யுங்கள்.',
  ],
  'See the locations': ['查看地点', 'Lihat lokasi', 'இடங்களைப் பார்க்க'],
  'Your scan cycles': ['您的扫描周期', 'Kitaran imbasan anda', 'உங்கள் ஸ்கேன் சுற்றுகள்'],
  '{count} of {all} scans': [
    '已扫描 {count}/{all} 次',
    '{count} daripada {all} imbasan',
    '{all}இல் {count} ஸ்கேன்கள்',
  ],

  // Leaderboards
  Steps: ['步数', 'Langkah', 'காலடிகள்'],
  Overall: ['总排名', 'Keseluruhan', 'ஒட்டுமொத்தம்'],
  'Hall of Fame': ['荣誉榜', 'Dewan Kemasyhuran', 'புகழ் மன்றம்'],
  'The winners will stand here': [
    '优胜者将列在这里',
    'Pemenang akan disenaraikan di sini',
    'வெற்றியாளர்கள் இங்கே இடம்பெறுவர்',
  ],
  'The winners': ['优胜者', 'Para pemenang', 'வெற்றியாளர்கள்'],
  'The first three': ['前三名', 'Tiga teratas', 'முதல் மூவர்'],
  'The winners stand in the Hall of Fame.': [
    '优胜者已列入荣誉榜。',
    'Para pemenang disenaraikan di Dewan Kemasyhuran.',
    'வெற்றியாளர்கள் புகழ் மன்றத்தில் இடம்பெற்றுள்ளனர்.',
  ],
  'Your rank out of {count}': [
    '您在 {count} 人中的排名',
    'Kedudukan anda daripada {count}',
    '{count} பேரில் உங்கள் நிலை',
  ],
  'All of us': ['全部参加者', 'Kita semua', 'நாம் அனைவரும்'],
  'Updated {day}': ['更新于 {day}', 'Dikemas kini {day}', '{day} அன்று புதுப்பிக்கப்பட்டது'],
  'THIS WEEK': ['本周', 'MINGGU INI', 'இந்த வாரம்'],
  'THE LAST WEEK': ['最后一周', 'MINGGU TERAKHIR', 'கடைசி வாரம்'],
  Rank: ['排名', 'Tempat', 'நிலை'],
  Name: ['姓名', 'Nama', 'பெயர்'],
  'Daily steps': ['每日步数', 'Langkah sehari', 'தினசரி காலடிகள்'],
  'Daily active minutes': ['每日活跃分钟', 'Minit aktif sehari', 'தினசரி செயல்மிகு நிமிடங்கள்'],
  'How do I move up?': ['怎样提高排名？', 'Bagaimana hendak naik?', 'எப்படி முன்னேறுவது?'],
  '{name} is right ahead of you, with {count} a day.': [
    '{name} 就在您前面，平均每天 {count}。',
    '{name} berada tepat di hadapan anda, dengan {count} sehari.',
    '{name} உங்களுக்குச் சற்று முன்னால், நாளுக்கு {count}.',
  ],
  'You are the first. Stay there!': [
    '您排名第一，继续保持！',
    'Anda di tempat pertama. Kekalkan!',
    'நீங்கள்தான் முதலிடம். அங்கேயே இருங்கள்!',
  ],
  'The first ranks are on their way': [
    '首批排名即将公布',
    'Kedudukan pertama bakal tiba',
    'முதல் நிலைகள் விரைவில்',
  ],
  'Walk today, and look in tomorrow to see where you stand.': [
    '今天走一走，明天来看看您的排名。',
    'Berjalanlah hari ini, dan lihat kedudukan anda esok.',
    'இன்று நடங்கள்; உங்கள் நிலையை நாளை பாருங்கள்.',
  ],
  'Go to Home': ['前往主页', 'Pergi ke Laman Utama', 'முகப்புக்குச் செல்க'],
  'How are ranks made?': ['排名怎么计算？', 'Bagaimana kedudukan dikira?', 'நிலைகள் எப்படிக் கணக்கிடப்படுகின்றன?'],
  'This race has ended': ['比赛已结束', 'Perlumbaan ini telah tamat', 'இந்தப் போட்டி முடிந்துவிட்டது'],
  'By your daily average of the last seven days.': [
    '按您过去七天的每日平均值计算。',
    'Mengikut purata harian anda bagi tujuh hari lepas.',
    'கடந்த ஏழு நாட்களின் உங்கள் தினசரி சராசரியின்படி.',
  ],

  // The challenges
  'National Step Challenge': ['全国步行挑战', 'Cabaran Langkah Nasional', 'தேசிய காலடிச் சவால்'],
  'Every step counts towards Zestcoins. Walk with the whole country.': [
    '每一步都能累积Zestcoins。和全国一起走。',
    'Setiap langkah dikira untuk Zestcoins. Berjalan bersama seluruh negara.',
    'ஒவ்வொரு காலடியும் Zestcoins ஆகும். நாடே நடக்கிறது, நீங்களும் வாருங்கள்.',
  ],
  'Every step counts towards Zestcoins': [
    '每一步都能累积Zestcoins',
    'Setiap langkah dikira untuk Zestcoins',
    'ஒவ்வொரு காலடியும் Zestcoins ஆகும்',
  ],
  'Reach 5,000 steps a day to earn Zestcoins. More steps earn more.': [
    '每天走5,000步即可获得Zestcoins，走得越多，获得越多。',
    'Capai 5,000 langkah sehari untuk mendapat Zestcoins. Lebih banyak langkah, lebih banyak ganjaran.',
    'Zestcoins பெற நாளுக்கு 5,000 காலடிகள் நடங்கள். அதிகம் நடந்தால் அதிகம் கிடைக்கும்.',
  ],
  'Eat, Drink, Shop Healthy': [
    '健康吃喝购',
    'Makan, Minum, Beli-belah Sihat',
    'ஆரோக்கியமாக உண்க, பருகுக, வாங்குக',
  ],
  'Eat, Drink, Shop Healthy Challenge': [
    '健康吃喝购挑战',
    'Cabaran Makan, Minum, Beli-belah Sihat',
    'ஆரோக்கிய உணவுச் சவால்',
  ],
  'Collect a stamp for every healthier choice at the counter.': [
    '在柜台每选一次更健康的餐饮，就能收集一个印章。',
    'Kumpul setem untuk setiap pilihan lebih sihat di kaunter.',
    'முகப்பில் ஒவ்வோர் ஆரோக்கியத் தேர்வுக்கும் ஒரு முத்திரை சேகரியுங்கள்.',
  ],
  'Walk with your friends': ['和朋友一起走', 'Berjalan bersama rakan', 'நண்பர்களுடன் நடங்கள்'],
  'One table for all your friends. Who walks the most?': [
    '和所有朋友同榜竞走。谁走得最多？',
    'Satu carta untuk semua rakan anda. Siapa paling banyak berjalan?',
    'உங்கள் நண்பர்கள் அனைவருக்கும் ஒரே பட்டியல். அதிகம் நடப்பவர் யார்?',
  ],
  'One table for all your friends': [
    '和所有朋友同榜竞走',
    'Satu carta untuk semua rakan anda',
    'உங்கள் நண்பர்கள் அனைவருக்கும் ஒரே பட்டியல்',
  ],
  'Company Step Race': ['企业步行赛', 'Perlumbaan Langkah Syarikat', 'நிறுவன நடைப் போட்டி'],
  'For companies that walk together. Your company has the code.': [
    '为一起步行的企业而设。请向公司索取代码。',
    'Untuk syarikat yang berjalan bersama. Syarikat anda mempunyai kodnya.',
    'சேர்ந்து நடக்கும் நிறுவனங்களுக்கு. குறியீடு உங்கள் நிறுவனத்திடம் உள்ளது.',
  ],
  'For companies that walk together': [
    '为一起步行的企业而设',
    'Untuk syarikat yang berjalan bersama',
    'சேர்ந்து நடக்கும் நிறுவனங்களுக்கு',
  ],
  'Park Volunteers': ['公园义工', 'Sukarelawan Taman', 'பூங்கா தொண்டூழியர்கள்'],
  'Help to keep the paths clear, every Saturday morning.': [
    '每个星期六早上，一起清理步道。',
    'Bantu membersihkan laluan setiap pagi Sabtu.',
    'ஒவ்வொரு சனிக்கிழமை காலையும் பாதைகளைத் தூய்மையாக வைக்க உதவுங்கள்.',
  ],
  'Bishan Walks': ['碧山走一走', 'Bishan Berjalan', 'பீஷான் நடக்கிறது'],
  'Your neighbourhood against the one next door.': [
    '您的邻里对隔壁邻里。',
    'Kejiranan anda lawan kejiranan sebelah.',
    'உங்கள் வட்டாரமும் பக்கத்து வட்டாரமும் மோதும் போட்டி.',
  ],
  'Everybody from the age of 17': [
    '17岁及以上人士',
    'Semua yang berumur 17 tahun ke atas',
    '17 வயது முதல் அனைவரும்',
  ],
  'Breathe again': ['重新呼吸', 'Bernafas semula', 'மீண்டும் சுவாசியுங்கள்'],
  'Breathe Again': ['重新呼吸', 'Bernafas Semula', 'மீண்டும் சுவாசியுங்கள்'],
  'Twenty-eight days without a cigarette, with somebody at your side.': [
    '二十八天不抽烟，有人陪伴您。',
    'Dua puluh lapan hari tanpa rokok, dengan seseorang di sisi anda.',
    'இருபத்தெட்டு நாட்கள் சிகரெட் இல்லாமல், துணையாக ஒருவருடன்.',
  ],
  'Five ways to sit less': ['少坐一点的五个方法', 'Lima cara untuk kurang duduk', 'குறைவாக உட்கார ஐந்து வழிகள்'],
  'Small changes at your desk.': [
    '在桌边做些小改变。',
    'Perubahan kecil di meja kerja anda.',
    'உங்கள் மேசையில் சிறு மாற்றங்கள்.',
  ],

  // Partners
  'Fresh greens, and Zestcoins for each basket': [
    '新鲜蔬菜，每篮都能获得Zestcoins',
    'Sayur segar, dan Zestcoins untuk setiap bakul',
    'புதிய காய்கறிகள்; ஒவ்வொரு கூடைக்கும் Zestcoins',
  ],
  'Ten pools, one account': [
    '十个泳池，一个帐户',
    'Sepuluh kolam, satu akaun',
    'பத்து நீச்சல் குளங்கள், ஒரே கணக்கு',
  ],
  'Home-cooked meals, delivered': [
    '家常饭菜，送到家门',
    'Masakan rumah, dihantar ke pintu',
    'வீட்டுச் சமையல், வீடு தேடி',
  ],
  'For those who would rather sleep': [
    '为爱睡觉的人而设',
    'Untuk yang lebih suka tidur',
    'தூங்க விரும்புவோருக்கு',
  ],
  '{name} gives you Zestcoins for what is good for you, without a code to scan.': [
    '{name} 会为您的健康选择送上Zestcoins，无需扫码。',
    '{name} memberi anda Zestcoins untuk pilihan sihat, tanpa mengimbas kod.',
    'உங்களுக்கு நல்லதைச் செய்தால் {name} Zestcoins தரும்; குறியீடு எதுவும் வேண்டாம்.',
  ],
  'Link your account once. What you buy from then on counts by itself, within two days.': [
    '只需关联一次帐户。之后购买的商品会在两天内自动计入。',
    'Pautkan akaun anda sekali sahaja. Pembelian selepas itu dikira sendiri dalam masa dua hari.',
    'கணக்கை ஒருமுறை இணைத்தால் போதும். அதன்பின் வாங்குபவை இரண்டு நாட்களில் தாமாகவே சேரும்.',
  ],
};
