export const home: Record<string, readonly string[]> = {
  // Badges
  ACTIVE: ['可使用', 'AKTIF', 'செயலில்'],
  EXPIRING: ['即将过期', 'HAMPIR TAMAT', 'விரைவில் காலாவதி'],
  REDEEMED: ['已兑换', 'DITEBUS', 'மீட்டெடுக்கப்பட்டது'],
  ENDED: ['已结束', 'TAMAT', 'முடிந்தது'],
  'VALID TILL {day}': ['有效期至 {day}', 'SAH HINGGA {day}', '{day} வரை செல்லும்'],
  ONGOING: ['进行中', 'SEDANG BERJALAN', 'நடைபெறுகிறது'],
  COMPLETED: ['已完成', 'SELESAI', 'நிறைவுற்றது'],
  EXPIRED: ['已过期', 'TAMAT TEMPOH', 'காலாவதியானது'],
  'EXPIRING SOON': ['即将过期', 'AKAN TAMAT TEMPOH', 'விரைவில் காலாவதியாகும்'],
  'NOT DECLARED': ['尚未申报', 'BELUM DIISYTIHARKAN', 'அறிவிக்கப்படவில்லை'],

  // Home
  'Get a tracker': ['领取运动手环', 'Ambil penjejak', 'சாதனம் பெறுக'],
  Challenges: ['挑战活动', 'Cabaran', 'சவால்கள்'],
  'Log a meal': ['记录用餐', 'Log sajian', 'உணவைப் பதிவு செய்க'],
  'Auto-redemption': ['自动兑换', 'Penebusan Automatik', 'தானியக்க மீட்டெடுப்பு'],
  'Scan and win': ['扫描获胜', 'Imbas & Menang', 'ஸ்கேன் செய்து வெல்க'],
  'Calorie calculator': ['卡路里计算器', 'Kalkulator Kalori', 'கலோரி கணக்குப்பொறி'],
  'Health tips': ['健康贴士', 'Petua kesihatan', 'சுகாதாரக் குறிப்புகள்'],
  'Update your tracker': [
    '更新您的运动手环',
    'Kemas kini penjejak anda',
    'உங்கள் கண்காணிப்புச் சாதனத்தைப் புதுப்பிக்கவும்',
  ],
  'A new firmware mends the step count while you push a pram.': [
    '新的固件更新让您推婴儿车时也能准确计步。',
    'Perisian tegar baharu membetulkan kiraan langkah semasa anda menolak kereta bayi.',
    'குழந்தை வண்டியைத் தள்ளும்போதும் காலடிகள் சரியாகக் கணக்கிடப்படும்.',
  ],
  'A free fitness tracker for you': [
    '免费运动手环等您领取',
    'Penjejak kecergasan percuma untuk anda',
    'உங்களுக்கு இலவசக் கண்காணிப்புச் சாதனம்',
  ],
  'Collect yours and let every step count.': [
    '立即领取，让每一步都算数。',
    'Ambil penjejak anda dan kira setiap langkah.',
    'உங்கள் சாதனத்தைப் பெற்று, ஒவ்வொரு காலடியையும் கணக்கிடுங்கள்.',
  ],
  'Book a time': ['预约时间', 'Tempah masa', 'நேரத்தை முன்பதிவு செய்க'],
  'Read more': ['了解更多', 'Ketahui lebih lanjut', 'மேலும் அறியவும்'],
  'Sleep Better Week': ['好眠周', 'Minggu Tidur Lebih Lena', 'சிறப்பான தூக்க வாரம்'],
  'Seven evenings, seven small habits. Find yours.': [
    '七个夜晚，七个小习惯。找到适合您的。',
    'Tujuh malam, tujuh tabiat kecil. Cari yang sesuai untuk anda.',
    'ஏழு இரவுகள், ஏழு சிறு பழக்கங்கள். உங்களுக்கானதைக் கண்டறியுங்கள்.',
  ],
  'Closed on New Year’s Day': ['元旦休息', 'Tutup pada Hari Tahun Baharu', 'புத்தாண்டு அன்று விடுமுறை'],
  'All collection centres open again on 2 January.': [
    '所有领取中心将于1月2日重新开放。',
    'Semua pusat pengambilan dibuka semula pada 2 Januari.',
    'எல்லா நிலையங்களும் ஜனவரி 2 அன்று மீண்டும் திறக்கும்.',
  ],

  // Meals
  'Early morning': ['凌晨', 'Awal pagi', 'அதிகாலை'],
  Breakfast: ['早餐', 'Sarapan', 'காலை உணவு'],
  Lunch: ['午餐', 'Makan tengah hari', 'மதிய உணவு'],
  'Tea time': ['下午茶', 'Minum petang', 'தேநீர் நேரம்'],
  Dinner: ['晚餐', 'Makan malam', 'இரவு உணவு'],
  Supper: ['宵夜', 'Makan lewat malam', 'பின்னிரவு உணவு'],

  // Between uploads
  'Small steps count': ['每一小步都算数', 'Langkah kecil pun bermakna', 'சிறு அடிகளும் முக்கியம்'],
  'A short walk?': ['散散步吧？', 'Jalan sebentar?', 'சிறு நடை?'],
  '{steps} more steps bring you to your goal.': [
    '再走 {steps} 步就达到目标了。',
    '{steps} langkah lagi untuk mencapai matlamat anda.',
    'இன்னும் {steps} காலடிகளில் உங்கள் இலக்கு.',
  ],
  'Your {metric} are still being counted. Come back in a few minutes.': [
    '您的{metric}仍在计算中，请几分钟后再来看。',
    '{metric} anda masih dikira. Kembali semula dalam beberapa minit.',
    'உங்கள் {metric} இன்னும் கணக்கிடப்படுகிறது. சில நிமிடங்களில் மீண்டும் பாருங்கள்.',
  ],
  'Year-end steps': ['年终健步', 'Langkah akhir tahun', 'ஆண்டிறுதி நடை'],

  // Profile
  'Why we ask for an emergency contact': [
    '为什么需要紧急联络人',
    'Sebab kami meminta kenalan kecemasan',
    'அவசரத் தொடர்பை ஏன் கேட்கிறோம்',
  ],
  'When you take part in an activity and need help, we call the person whom you name here.': [
    '您参加活动时如果需要帮助，我们会致电您在这里填写的联络人。',
    'Jika anda memerlukan bantuan semasa menyertai aktiviti, kami akan menghubungi orang yang anda namakan di sini.',
    'நடவடிக்கையில் பங்கேற்கும்போது உங்களுக்கு உதவி தேவைப்பட்டால், இங்கே நீங்கள் குறிப்பிடுபவரை அழைப்போம்.',
  ],
  'Please ask that person first, and keep the number up to date.': [
    '请先征得对方同意，并及时更新号码。',
    'Sila minta izin orang itu dahulu dan pastikan nombornya terkini.',
    'முதலில் அவரிடம் கேளுங்கள்; எண்ணைப் புதுப்பித்த நிலையில் வைத்திருங்கள்.',
  ],
  'We use the number in an emergency only.': [
    '我们只在紧急情况下使用该号码。',
    'Kami hanya menggunakan nombor itu semasa kecemasan.',
    'அவசர நேரத்தில் மட்டுமே அந்த எண்ணைப் பயன்படுத்துவோம்.',
  ],
};
