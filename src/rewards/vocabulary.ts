// The words of the wallet, as the back end writes them.

/** A catalogue item's `rewardType`. */
export const RewardType = {
  TAP_FOR_MORE: '3',
  TRANSIT_LINK: '4',
  MVL_CREDIT$: '11',
  CAPITA_STAR: '12',
} as const;

/** Partner rewards by name. */
export const RewardsName = {
  TAP_FOR_MORE: 'TapForMore',
  SIMPLY_GO: 'SimplyGo',
  MVL_CREDIT$: 'MVL Credit$',
  CAPITA_STAR: 'CapitaStar',
} as const;

/** Kinds of used rewards. */
export const RewardsType = {THIRD_PARTY: '3rd Party voucher', DIGITAL: 'Digital voucher'} as const;

export const RewardUsageMode = {IN_STORE: 'IN_STORE', ONLINE: 'ONLINE', DIGITAL_PIN: 'DIGITAL_PIN'} as const;

export const RewardsStatus = {READY_TO_TOP_UP: 'READY TO TOP UP', PROCESSING: 'PROCESSING'} as const;

export const MvlCreditTransactionTypes = {AddedCredit: 'credit-added', UsedCredit: 'credit-used'} as const;

export const MvlCreditSourceType = {ZESTCOINS_REDEEMED: 'zestcoins-redeemed'} as const;

export const MyWalletPageTabTypes = {
  Wallet: 'wallet',
  Rewards: 'rewards',
  Vouchers: 'vouchers',
  Transactions: 'transactions',
} as const;
export type WalletTab = (typeof MyWalletPageTabTypes)[keyof typeof MyWalletPageTabTypes];
