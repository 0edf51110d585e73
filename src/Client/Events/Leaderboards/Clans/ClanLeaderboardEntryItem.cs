/*
 * Shows one clan in the list, in two stages. Initialize with a position makes a blank row that has
 * only its rank, and Initialize with an entry fills it in. The stored entry links both to the
 * click, which raises OnViewClan only for a filled row.
 */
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
        Height = 144;
        Children = [positionLabel, shield, nameLabel, membersLabel, scoreLabel];
        onClick += ButtonClick_ViewClan;
    }

    public void Initialize(int position)
    {
        // Clearing the entry disables the click, so a blank row cannot open the clan it showed
        // before.
        entry = null;
        IsOwn = false;
        positionLabel.Rank = position + 1;
        nameLabel.Text = "";
        membersLabel.Text = "";
        scoreLabel.Active = false;
        shield.ResetUI();
    }

    public void Initialize(ClanLeaderboardEntry entry)
    {
        InformationController records = InformationController.Instance;
        this.entry = entry;
        // Set before the colours below, which depend on it. They are assigned for own and other
        // clans alike, so a row that is filled again keeps none from its last entry.
        IsOwn = entry.clanId == records.UserInfo.userClan.clanId.Value;

        positionLabel.Rank = entry.position + 1;
        positionLabel.TextColor = IsOwn ? ValueColor : Palette.TEXT_QUIET;
        shield.Initialize(entry.shieldColor, entry.shieldAvatarType);
        nameLabel.Format = nameLabel.Format.In(TextColor);
        nameLabel.Written = entry.name;
        membersLabel.Format = membersLabel.Format.In(IsOwn ? Palette.PAPER_QUIET : Palette.TEXT_FAINT);
        membersLabel.Text = Formats.Write($"{entry.memberCount} / {records.GameData.clanMaxMembersV2}");
        // Undoes the hiding by the blank stage.
        scoreLabel.Active = true;
        scoreLabel.Count = entry.score;
        scoreLabel.TextColor = TextColor;
    }

    public float GetHeight() => Height;

    public void ButtonClick_ViewClan()
    {
        if (entry is not null)
            OnViewClan.Invoke(entry.clanId);
    }
}
