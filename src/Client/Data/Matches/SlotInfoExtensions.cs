namespace EmberAndOath.Client;

public static class SlotInfoExtensions
{
    /// <summary>Gives the slot to a player, with the looks of the account and with the cards at the levels that the player has.</summary>
    public static void SetHuman(this SlotInfo slot, UserInfo userInfo, string? clanName, ColorType colorType, List<CardType> cards, int handicap)
    {
        AccountInfo account = userInfo.accountInfo;
        slot.slotState = SlotState.HUMAN;
        slot.userId = account.userId;
        slot.alias = account.alias.Value ?? "";
        slot.clanName = clanName ?? "";
        slot.avatarType = account.avatarType.Value;
        slot.frameType = account.frameType.Value;
        slot.country = account.displayCountry.Value;
        slot.colorType = colorType;
        slot.skinType = account.skinType.Value;
        slot.skinTypeVariant = account.skinTypeVariant.Value;
        slot.league = userInfo.statsInfo.league;
        slot.vip = userInfo.economyInfo.vipSubscriptionActive.Value;
        slot.handicap = handicap;
        slot.cards = cards;
        (slot.cardLevels ??= []).Clear();
        slot.cardLevels.AddRange(cards.Select(card => userInfo.newDeckInfo.cards.GetValueOrDefault(card)?.level ?? 1));
    }
}
