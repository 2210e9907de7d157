// The app says which language it speaks. What the back end itself words, like badges, headings and buttons,
// then comes in that one, as far as it stands here; names of events, challenges, food and people stay.
import type {Answer, SandboxRequest} from './http';

type Wordings = readonly [zh: string, ms: string, ta: string];
const ORDER = ['zh', 'ms', 'ta'];

/** Fields that people only read. The app also looks things up by others, like `label` and `statusText`. */
const SHOWN = new Set(
  'title header subtitle heading body text description name validityText filterLabel ctaText dateLabel'.split(
    ' ',
  ),
);

const texts: Record<string, Wordings> = {
  // Badges
  ONGOING: ['进行中', 'SEDANG BERJALAN', 'நடைபெறுகிறது'],
  COMPLETED: ['已完成', 'SELESAI', 'நிறைவுற்றது'],
  EXPIRED: ['已过期', 'TAMAT TEMPOH', 'காலாவதியானது'],
  'EXPIRING SOON': ['即将过期', 'AKAN TAMAT TEMPOH', 'விரைவில் காலாவதியாகும்'],
  'NOT DECLARED': ['尚未申报', 'BELUM DIISYTIHARKAN', 'அறிவிக்கப்படவில்லை'],

  // Home
  'Get a tracker': ['领取运动手环', 'Ambil penjejak', 'கண்காணிப்புச் சாதனம் பெறுக'],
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

  // Progress in a challenge
  Today: ['今日', 'Hari ini', 'இன்று'],
  'The last seven days': ['过去七天', 'Tujuh hari lepas', 'கடந்த ஏழு நாட்கள்'],
  'Scan & Win': ['扫描获胜', 'Imbas & Menang', 'ஸ்கேன் செய்து வெல்க'],

  // Events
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
};

const VALID_TILL: Wordings = ['有效期至 $1', 'SAH HINGGA $1', '$1 வரை செல்லும்'];

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && Object.getPrototypeOf(value) === Object.prototype;

function inWords(value: unknown, language: number, field = ''): unknown {
  if (Array.isArray(value)) return value.map(item => inWords(item, language));
  if (isRecord(value)) {
    const fields = Object.entries(value);
    return Object.fromEntries(fields.map(([name, inner]) => [name, inWords(inner, language, name)]));
  }
  if (typeof value !== 'string' || !SHOWN.has(field)) return value;
  return texts[value]?.[language] ?? value.replace(/^VALID TILL (.+)$/, VALID_TILL[language]!);
}

/** Every answer to somebody who is logged in goes through here. */
export function inLanguageOf({headers}: SandboxRequest, answer: Answer): Answer {
  const language = ORDER.indexOf(headers['accept-language']?.slice(0, 2) ?? '');
  return language < 0 ? answer : {...answer, body: inWords(answer.body, language)};
}
