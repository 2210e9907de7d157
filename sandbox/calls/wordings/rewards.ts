export const rewards: Record<string, readonly string[]> = {
  // Vouchers
  '${amount} {shop} voucher': [
    '${amount} {shop} 购物礼券',
    'Baucar {shop} ${amount}',
    '${amount} {shop} பற்றுச்சீட்டு',
  ],
  '{cinema} ticket': ['{cinema} 电影票', 'Tiket {cinema}', '{cinema} நுழைவுச்சீட்டு'],
  '${amount} voucher from a leaflet': [
    '传单上的 ${amount} 购物礼券',
    'Baucar ${amount} daripada risalah',
    'துண்டுப்பிரசுரத்தின் ${amount} பற்றுச்சீட்டு',
  ],
  '${amount} off your next healthier drink': [
    '下一杯健康饮料减 ${amount}',
    'Potongan ${amount} untuk minuman lebih sihat anda yang seterusnya',
    'அடுத்த ஆரோக்கியப் பானத்துக்கு ${amount} தள்ளுபடி',
  ],
  '${amount} off any bread with wholemeal': [
    '任何全麦面包减 ${amount}',
    'Potongan ${amount} untuk mana-mana roti mil penuh',
    'எந்த முழுகோதுமை ரொட்டிக்கும் ${amount} தள்ளுபடி',
  ],
  'At every {shop}': ['适用于所有 {shop} 分店', 'Di setiap cawangan {shop}', 'எல்லா {shop} கடைகளிலும்'],
  '${amount} off fruit and vegetables': [
    '蔬菜水果减 ${amount}',
    'Potongan ${amount} untuk buah-buahan dan sayur-sayuran',
    'பழங்கள், காய்கறிகளுக்கு ${amount} தள்ளுபடி',
  ],
  'One ticket for any film': [
    '可换任何电影票一张',
    'Satu tiket untuk mana-mana filem',
    'எந்தப் படத்துக்கும் ஒரு நுழைவுச்சீட்டு',
  ],
  'One voucher for each bill': [
    '每张账单限用一张',
    'Satu baucar untuk setiap bil',
    'ஒவ்வொரு ரசீதுக்கும் ஒரு பற்றுச்சீட்டு',
  ],
  'Not for delivery': ['不适用于外送', 'Tidak sah untuk penghantaran', 'விநியோகத்துக்குப் பொருந்தாது'],
  'From a bill of ${amount} on': [
    '账单满 ${amount} 可用',
    'Untuk bil ${amount} dan ke atas',
    '${amount} முதலான ரசீதுகளுக்கு',
  ],
  'Show the code at the counter': [
    '在柜台出示代码',
    'Tunjukkan kod di kaunter',
    'முகப்பில் குறியீட்டைக் காட்டுங்கள்',
  ],
  'Show the code at the till': [
    '付款时出示代码',
    'Tunjukkan kod semasa membayar',
    'பணம் செலுத்துமிடத்தில் குறியீட்டைக் காட்டுங்கள்',
  ],
  'Press “Use now”': ['按“立即使用”', 'Tekan “Gunakan sekarang”', '“இப்போதே பயன்படுத்தவும்” என்பதை அழுத்துங்கள்'],
  'Yours to use once': ['限用一次', 'Untuk digunakan sekali', 'ஒருமுறை பயன்படுத்தலாம்'],

  // Cards and credit
  'Top up your transit card from ${amount} on': [
    '公交卡充值，${amount} 起',
    'Tambah nilai kad transit anda, dari ${amount}',
    'பயண அட்டையில் ${amount} முதல் நிரப்புங்கள்',
  ],
  'Collect the amount at any ticketing kiosk': [
    '可在任何售票机领取金额',
    'Ambil jumlahnya di mana-mana kiosk tiket',
    'எந்த நுழைவுச்சீட்டு இயந்திரத்திலும் தொகையைப் பெறலாம்',
  ],
  'Four points for each Zestcoin': [
    '每个Zestcoin换四分',
    'Empat mata untuk setiap Zestcoin',
    'ஒவ்வொரு Zestcoinக்கும் நான்கு புள்ளிகள்',
  ],
  'STAR$® for your shopping centre': [
    '换取购物中心的 STAR$®',
    'STAR$® untuk pusat beli-belah anda',
    'உங்கள் கடைத்தொகுதிக்கான STAR$®',
  ],
  'Pay at healthier stalls with your phone': [
    '在健康摊位用手机付款',
    'Bayar di gerai lebih sihat dengan telefon anda',
    'ஆரோக்கியக் கடைகளில் கைப்பேசியால் பணம் செலுத்துங்கள்',
  ],
  'Pay at healthier stalls with your phone. {coins} Zestcoins are ${amount}.': [
    '在健康摊位用手机付款。{coins} Zestcoins可换 ${amount}。',
    'Bayar di gerai lebih sihat dengan telefon anda. {coins} Zestcoins bernilai ${amount}.',
    'ஆரோக்கியக் கடைகளில் கைப்பேசியால் பணம் செலுத்துங்கள். {coins} Zestcoins = ${amount}.',
  ],
  '{coins} Zestcoins are ${amount}': [
    '{coins} Zestcoins可换 ${amount}',
    '{coins} Zestcoins bernilai ${amount}',
    '{coins} Zestcoins = ${amount}',
  ],
  'Look for the label at the counter': [
    '留意柜台上的标签',
    'Cari label di kaunter',
    'முகப்பில் அடையாளச் சின்னத்தைத் தேடுங்கள்',
  ],
  'Scan the merchant’s code': ['扫描商户的二维码', 'Imbas kod peniaga', 'வணிகரின் குறியீட்டை ஸ்கேன் செய்யுங்கள்'],
  'Show the receipt': ['出示收据', 'Tunjukkan resit', 'ரசீதைக் காட்டுங்கள்'],
  'Credit$ can’t be exchanged for cash': [
    'Credit$ 不可兑换现金',
    'Credit$ tidak boleh ditukar dengan wang tunai',
    'Credit$ஐ ரொக்கமாக மாற்ற முடியாது',
  ],
  'They last for 60 days': ['有效期为60天', 'Sah selama 60 hari', '60 நாட்கள் செல்லும்'],
  Expired: ['已过期', 'Tamat tempoh', 'காலாவதியானது'],
  'Zestcoins Redeemed': ['Zestcoins已兑换', 'Zestcoins Ditebus', 'Zestcoins மீட்டெடுக்கப்பட்டன'],

  // Transactions
  '{count} steps on {day}': [
    '{day} 步行 {count} 步',
    '{count} langkah pada {day}',
    '{day} அன்று {count} காலடிகள்',
  ],
  '{count} active minutes on {day}': [
    '{day} 活跃 {count} 分钟',
    '{count} minit aktif pada {day}',
    '{day} அன்று {count} செயல்மிகு நிமிடங்கள்',
  ],
  '{count} hours of sleep on {day}': [
    '{day} 睡眠 {count} 小时',
    '{count} jam tidur pada {day}',
    '{day} அன்று {count} மணிநேரத் தூக்கம்',
  ],
  '{goal}, week {number}': ['{goal}，第 {number} 周', '{goal}, minggu {number}', '{goal}, வாரம் {number}'],
  'Healthier meal': ['健康餐', 'Sajian lebih sihat', 'ஆரோக்கியமான உணவு'],
  'Healthier drink': ['健康饮料', 'Minuman lebih sihat', 'ஆரோக்கியமான பானம்'],
  'Healthier groceries': ['健康食品杂货', 'Barangan runcit lebih sihat', 'ஆரோக்கியமான மளிகை'],
  'Zestcoins expired': ['Zestcoins已过期', 'Zestcoins tamat tempoh', 'Zestcoins காலாவதியாயின'],
  '${amount} transit top-up': [
    '公交卡充值 ${amount}',
    'Tambah nilai transit ${amount}',
    'பயண அட்டை நிரப்புதல் ${amount}',
  ],
  'From last season': ['上一季结余', 'Dari musim lepas', 'சென்ற பருவத்திலிருந்து'],
  'Health fair': ['健康博览会', 'Pesta kesihatan', 'சுகாதாரச் சந்தை'],
  'Bonus play': ['奖励游戏', 'Permainan bonus', 'போனஸ் விளையாட்டு'],
  '{series}: task of the day': ['{series}：今日任务', '{series}: tugasan hari ini', '{series}: இன்றைய பணி'],
  Lifestyle: ['生活方式', 'Gaya hidup', 'வாழ்க்கைமுறை'],
  'Partner programmes': ['伙伴计划', 'Program rakan kongsi', 'பங்காளித் திட்டங்கள்'],

  // Scans
  'You have earned:': ['您已获得：', 'Anda mendapat:', 'நீங்கள் பெற்றவை:'],
  'Thank you for visiting the health fair.': [
    '感谢您参观健康博览会。',
    'Terima kasih kerana mengunjungi pesta kesihatan.',
    'சுகாதாரச் சந்தைக்கு வந்ததற்கு நன்றி.',
  ],
  'A breakfast on us!': ['我们请您吃早餐！', 'Kami belanja sarapan!', 'காலை உணவு எங்கள் செலவில்!'],
  'This QR code is not valid': ['此二维码无效', 'Kod QR ini tidak sah', 'இந்த QR குறியீடு செல்லாது'],
  'This QR code has been scanned before': [
    '此二维码已扫描过',
    'Kod QR ini telah diimbas',
    'இந்த QR குறியீடு ஏற்கனவே ஸ்கேன் செய்யப்பட்டது',
  ],
  'Nobody knows this code.': ['无法识别此二维码。', 'Kod ini tidak dikenali.', 'இந்தக் குறியீடு தெரியவில்லை.'],
  'Join it, and scan the code again.': [
    '请先参加，再扫描一次。',
    'Sertainya dahulu, kemudian imbas kod sekali lagi.',
    'அதில் சேர்ந்து, மீண்டும் ஸ்கேன் செய்யுங்கள்.',
  ],
  'Each code can be scanned once a day.': [
    '每个二维码每天只能扫描一次。',
    'Setiap kod boleh diimbas sekali sehari.',
    'ஒவ்வொரு குறியீட்டையும் நாளுக்கு ஒருமுறை ஸ்கேன் செய்யலாம்.',
  ],
  'You can scan two codes a day.': [
    '您每天可以扫描两个二维码。',
    'Anda boleh mengimbas dua kod sehari.',
    'நாளுக்கு இரண்டு குறியீடுகளை ஸ்கேன் செய்யலாம்.',
  ],
};
