namespace EmberAndOath.Client;

public static class PlayerPortraits
{
    /// <summary>Sets who the player is. Marks of what he does, such as an ended turn, stay as they are.</summary>
    public static void Show(this AvatarHexagon portrait, Player player)
    {
        portrait.Avatar = player.AvatarType;
        portrait.Frame = player.FrameType;
        portrait.PlayerColor = player.ColorType;
        portrait.Country = player.Country;
    }

    public static void Show(this PlayerRow row, Player player)
    {
        row.Avatar = player.AvatarType;
        row.Frame = player.FrameType;
        row.PlayerColor = player.ColorType;
        row.Country = player.Country;
        row.Title = player.LabelName;
        row.Clan = player.LabelClan;
        row.IsOwn = player.game.GetLocalPlayer() == player;
        row.HasFallen = player.Lost;
    }
}
