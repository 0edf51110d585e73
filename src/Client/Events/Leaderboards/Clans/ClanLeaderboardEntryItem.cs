namespace EmberAndOath.Client;

public sealed class ClanLeaderboardEntryItem : ListRow, InfiniteScrollItem<ClanLeaderboardEntry>
{
    public readonly PlaceMark positionLabel = new() { Place = Place.At(Spot.LEFT, 16, 0, 130, 88) };
    public readonly ClanShieldView shield = new() { Size = 126, Place = Place.At(Spot.LEFT, 170) };
    public readonly Caption nameLabel = new() { Format = TextStyle.Display(60), Place = Place.Fill(310, 0, 570, 0) };
    public readonly Label membersLabel = new() { Format = TextStyle.Body(48).AtRight, Place = Place.Right(200, 360) };
    public readonly PictureCount scoreLabel = new(58) { Along = Align.END, Place = Place.Right(310, 32) };

    public Signal<string> OnViewClan = new();

    private ClanLeaderboardEntry? entry;

    public ClanLeaderboardEntryItem()
    {
        (Height, Children) = (144, [positionLabel, shield, nameLabel, membersLabel, scoreLabel]);
        onClick += ButtonClick_ViewClan;
    }

    public void Initialize(int position)
    {
        (entry, IsOwn, positionLabel.Rank) = (null, false, position + 1);
        (nameLabel.Text, membersLabel.Text, scoreLabel.Active) = ("", "", false);
        shield.ResetUI();
    }

    public void Initialize(ClanLeaderboardEntry entry)
    {
        InformationController records = InformationController.Instance;
        (this.entry, IsOwn) = (entry, entry.clanId == records.UserInfo.userClan.clanId.Value);
        (positionLabel.Rank, positionLabel.TextColor) = (entry.position + 1, IsOwn ? ValueColor : Palette.TEXT_QUIET);
        shield.Initialize(entry.shieldColor, entry.shieldAvatarType);
        (nameLabel.Format, nameLabel.Written) = (nameLabel.Format.In(TextColor), entry.name);
        membersLabel.Format = membersLabel.Format.In(IsOwn ? Palette.PAPER_QUIET : Palette.TEXT_FAINT);
        membersLabel.Text = Formats.Write($"{entry.memberCount} / {records.GameData.clanMaxMembersV2}");
        (scoreLabel.Active, scoreLabel.Count, scoreLabel.TextColor) = (true, entry.score, TextColor);
    }

    public float GetHeight() => Height;

    public void ButtonClick_ViewClan()
    {
        if (entry is not null)
            OnViewClan.Invoke(entry.clanId);
    }
}
