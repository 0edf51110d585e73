namespace EmberAndOath.Rules;

/// <summary>One seat of a match: who sits there, how it looks and what it brings.</summary>
public sealed partial class SlotInfo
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
    public List<int> cardLevels = [];

    /// <summary>Troops added to every income of this seat.</summary>
    public int handicap;
}
