namespace EmberAndOath.Client;

/// <summary>A reward of the battle pass or the league road, with its name, and with a button if it can be claimed.</summary>
public sealed class ClaimStand : Widget
{
    public readonly RewardStand stand;
    public readonly Caption label = new()
    {
        Format = TextStyle.Display(54).Centred.Outlined(6) with { Wrap = true }, Place = Place.Top(100, 8, 450, 8),
    };
    public readonly EmberButton claimButton = new()
    {
        Text = Localization.Say(LocKey.CLAIM), Glow = 50, Place = Place.At(Spot.TOP, 0, 560, 400, 124),
    };

    /// <summary>Raised by a click in any state, so that the player can be told why the reward can't be claimed yet.</summary>
    public Signal OnClaim = new();

    private readonly Glitter glitter = new() { Place = Place.At(Spot.TOP, 0, -480, 1400, 1400) };

    public ClaimStand(RewardStand? rewardStand = null)
    {
        Width = 470;
        Height = 700;

        stand = rewardStand ?? new RewardStand();
        stand.Size = 440;
        stand.Place = Place.At(Spot.TOP);

        foreach (Widget part in (Widget[])[stand, label, claimButton, glitter])
            AddChild(part);

        stand.onClick += OnClaim.Invoke;
        claimButton.onClick += OnClaim.Invoke;
    }

    public RewardState State
    {
        get => stand.Reward;
        set
        {
            stand.Reward = value;
            claimButton.Active = value == RewardState.READY;
            label.Format = label.Format.In(value == RewardState.TAKEN ? Palette.TEXT_FAINT : Palette.TEXT);
        }
    }

    public void PlayClaimed()
    {
        State = RewardState.TAKEN;
        stand.Stamp();
        glitter.Play();
    }
}
