import {needData, needItems} from '../../api/answers';
import type {Attempt} from '../../api/changes';
import {AuthorizedHttpClient, client, quietly} from '../../api/httpClient';

export interface CatalogueItem {
  /** Its second part between hyphens is the reward's own id. */
  id: string;
  /** Of a partner's reward: the partner's name. */
  name: string;
  imageUrl?: string;
  /** For one voucher; with a multiplier, the least that one redemption spends. Without it, not for sale. */
  zestCoinsRequired?: number;
  /** "A:B": an amount on a slider, whose unit costs B / A Zestcoins. */
  zestCoinsMultiplier?: string;
  /** Left in stock. */
  voucherCount?: number;
  rewardType?: string;
  highlights?: string;
  termsOfUse?: string;
  howToUse?: string;
  hasMerchants?: boolean;
}

export interface CatalogueMerchant {
  name: string;
  imageUrl?: string;
  description?: string;
}

export interface VoucherRedemption {
  id: string;
  quantity: number;
}

export interface ThirdPartyRedeemRequest {
  id: string;
  /** In Zestcoins. */
  pointsRedeemed: number;
  setupAutoRedemption?: boolean;
  canId?: string;
  memberId?: string;
  rewardType?: string;
}

export interface RedemptionReply {
  /** After the redemption. */
  zestcoinsBalance?: number;
}

/** What is no number is no price. */
const withPrice = (item: CatalogueItem): CatalogueItem =>
  typeof item.zestCoinsRequired === 'number' ? item : {...item, zestCoinsRequired: undefined};

export const catalogueApi = {
  async getRewardsCatalogueList() {
    const {data} = await client().get<CatalogueItem[]>('catalogue').then(needItems('id', 'name'));
    return {data: data.map(withPrice)};
  },
  redeemCatalogueItem: (redemption: VoucherRedemption, attempt: Attempt) =>
    new AuthorizedHttpClient(attempt).post<RedemptionReply>('catalogue/redeem', redemption).then(needData),
  redeemThirdParty: (redemption: ThirdPartyRedeemRequest, attempt: Attempt) =>
    new AuthorizedHttpClient(attempt)
      .post<RedemptionReply>('catalogue/third-party/redeem', redemption)
      .then(needData),
  claimVoucher: (claim: {voucherCode: string}, attempt: Attempt) =>
    new AuthorizedHttpClient(attempt).post('catalogue/claim', claim),
  getCatalogueItemMerchantsList: (item: {catalogueItemId: string}) =>
    client().get<CatalogueMerchant[]>('catalogue/fetch-merchants', item).then(needItems('name')),
  getAutoRedemptionCatalogue: () =>
    client().get<CatalogueItem[]>('catalogue/auto-redemption').then(needItems('id', 'name')),
  validateCapitaStarMemberID: (member: {memberId: string}) =>
    quietly().post('catalogue/capitastar-validate', member),
  validateThirdPartyCanID: (card: {canId: string; rewardId: string}) =>
    quietly().post('catalogue/third-party/validateCanId', card),
};
