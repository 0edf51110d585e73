namespace EmberAndOath.Rules;

public sealed partial class Player
{
    /// <summary>Joins the match and takes name, looks and handicap from the seat.</summary>
    internal void TakeSeat(Game game, SlotInfo slot)
    {
        this.game = game;
        Name = slot.alias;
        ClanName = slot.clanName;
        ColorType = slot.colorType;
        SkinType = slot.skinType;
        SkinTypeVariant = slot.skinTypeVariant;
        AvatarType = slot.avatarType;
        Country = slot.country;
        FrameType = slot.frameType;
        League = slot.league;
        Handicap = slot.handicap;
    }
}
