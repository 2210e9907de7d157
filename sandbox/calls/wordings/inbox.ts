export const inbox: Record<string, readonly string[]> = {
  'A short walk before lunch?': [
    '午餐前散散步？',
    'Jalan sebentar sebelum makan tengah hari?',
    'மதிய உணவுக்கு முன் சிறு நடை?',
  ],
  'Ten minutes make the difference.': [
    '十分钟就有不同。',
    'Sepuluh minit sudah membawa perubahan.',
    'பத்து நிமிடமே மாற்றத்தைத் தரும்.',
  ],
  'Join Sleep Better Week': [
    '一起参加好眠周',
    'Sertai Minggu Tidur Lebih Lena',
    'சிறப்பான தூக்க வாரத்தில் சேருங்கள்',
  ],
  'Seven evenings, seven small habits.': [
    '七个夜晚，七个小习惯。',
    'Tujuh malam, tujuh tabiat kecil.',
    'ஏழு இரவுகள், ஏழு சிறு பழக்கங்கள்.',
  ],
  'Zestcoins for breakfast': ['吃早餐，赚Zestcoins', 'Zestcoins untuk sarapan', 'காலை உணவுக்கு Zestcoins'],
  'Scan the receipt of a healthier meal, and it earns you Zestcoins.': [
    '扫描健康餐的收据，即可获得Zestcoins。',
    'Imbas resit sajian yang lebih sihat untuk mendapat Zestcoins.',
    'ஆரோக்கியமான உணவின் ரசீதை ஸ்கேன் செய்து Zestcoins பெறுங்கள்.',
  ],
  'Your collection centre has moved': [
    '您的领取中心已搬迁',
    'Pusat pengambilan anda telah berpindah',
    'உங்கள் நிலையம் இடம் மாறிவிட்டது',
  ],
  'You find it at {place} now. Call us if you need help.': [
    '新地点是 {place}。如需帮助，请致电我们。',
    'Kini di {place}. Hubungi kami jika anda memerlukan bantuan.',
    'இப்போது {place}இல் உள்ளது. உதவி தேவைப்பட்டால் எங்களை அழையுங்கள்.',
  ],
  'tel:{number}||Call the helpdesk': [
    'tel:{number}||致电服务热线',
    'tel:{number}||Hubungi meja bantuan',
    'tel:{number}||உதவி மையத்தை அழைக்க',
  ],
  'Qigong in the Park is back': ['公园气功回来了', 'Qigong di Taman kembali', 'பூங்காவில் சீகோங் மீண்டும் வருகிறது'],
  'Every Sunday at eight.': [
    '每个星期天早上八点。',
    'Setiap Ahad pada pukul lapan pagi.',
    'ஒவ்வொரு ஞாயிறும் காலை எட்டு மணிக்கு.',
  ],
  'You reached your goal': ['您已达到目标', 'Anda telah mencapai matlamat', 'உங்கள் இலக்கை எட்டிவிட்டீர்கள்'],
  'You walked {steps} steps yesterday.': [
    '您昨天走了 {steps} 步。',
    'Anda berjalan {steps} langkah semalam.',
    'நேற்று {steps} காலடிகள் நடந்தீர்கள்.',
  ],
  'Your weekly summary is ready': [
    '您的每周总结来了',
    'Ringkasan mingguan anda sudah sedia',
    'உங்கள் வாரச் சுருக்கம் தயார்',
  ],
  'You walked {steps} steps last week.': [
    '您上周走了 {steps} 步。',
    'Anda berjalan {steps} langkah minggu lepas.',
    'சென்ற வாரம் {steps} காலடிகள் நடந்தீர்கள்.',
  ],
  'Your event is tomorrow': ['您的活动就在明天', 'Acara anda esok', 'உங்கள் நிகழ்ச்சி நாளை'],
  '{event} begins at {time}.': [
    '{event}于 {time} 开始。',
    '{event} bermula pada {time}.',
    '{event} {time}க்குத் தொடங்குகிறது.',
  ],
  'Your appointment is tomorrow': ['您的预约就在明天', 'Janji temu anda esok', 'உங்கள் சந்திப்பு நாளை'],
  '{centre}, {hour}:{minute} {half}.': [
    '{hour}:{minute} {half}，地点：{centre}。',
    'Pukul {hour}:{minute} {half}, di {centre}.',
    '{centre}, {hour}:{minute} {half}.',
  ],
};
