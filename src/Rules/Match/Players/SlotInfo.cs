using Newtonsoft.Json;

namespace EmberAndOath.Rules;

/// <summary>One seat of a match: its player, with looks, cards and handicap.</summary>
public sealed class SlotInfo
{
    public SlotState slotState;
    public long userId;
    public string alias = "";
    public string clanName = "";
    public int teamId;
    public AvatarType avatarType = AvatarType.AVATAR_0;
    public Country country = Country.INTERNATIONAL;
    public ColorType colorType = ColorType.NEUTRAL;
    public SkinType skinType = SkinType.DEFAULT;
    public string? skinTypeVariant;
    public FrameType frameType = FrameType.DEFAULT;
    public int league;
    public bool vip;
    public List<CardType> cards = [];

    /// <summary>The level of each card, in the same order. Missing levels count as 1.</summary>
    public List<int>? cardLevels = [];

    /// <summary>Troops added to the income of each round, except where the income is fixed, as in the first attack round.</summary>
    public int handicap;

    /// <summary>Whether somebody plays from this seat.</summary>
    [JsonIgnore] public bool IsTaken => slotState is SlotState.HUMAN or SlotState.CPU or SlotState.RESERVED;

    public int GetCardLevel(int index) => cardLevels != null && index < cardLevels.Count ? cardLevels[index] : 1;

    public void SetOpen()
    {
        slotState = SlotState.OPEN;
        avatarType = AvatarType.AVATAR_0;
        country = Country.INTERNATIONAL;
        colorType = ColorType.NEUTRAL;
        skinType = SkinType.DEFAULT;
        frameType = FrameType.DEFAULT;
        userId = 0;
        alias = "";
        clanName = "";
        league = 0;
        vip = false;
        cards.Clear();
        cardLevels = [];
        handicap = 0;
    }

    /// <summary>Takes the seat for a player without an account, whose cards all have their highest level.</summary>
    public void SetHuman(
        string alias, AvatarType avatarType, ColorType colorType, SkinType skinType, string? skinTypeVariant, List<CardType> cards)
    {
        slotState = SlotState.HUMAN;
        userId = 1;
        this.alias = alias;
        this.avatarType = avatarType;
        country = Country.INTERNATIONAL;
        this.colorType = colorType;
        this.skinType = skinType;
        this.skinTypeVariant = skinTypeVariant;
        frameType = FrameType.NONE;
        league = 1;
        vip = false;
        this.cards = cards;
        cardLevels = cards.ConvertAll(card => card.GetMaxLevel());
        handicap = 0;
    }

    public void SetCpu(
        long userId, string alias, AvatarType avatarType, Country country, ColorType colorType, SkinType skinType, int league,
        List<CardType> cards, List<int> cardLevels)
    {
        slotState = SlotState.CPU;
        this.userId = userId;
        this.alias = alias;
        clanName = "";
        this.avatarType = avatarType;
        this.country = country;
        this.colorType = colorType;
        this.skinType = skinType;
        frameType = FrameType.DEFAULT;
        this.league = league;
        vip = false;
        this.cards = cards;
        this.cardLevels = cardLevels;
        handicap = 0;
    }
}
