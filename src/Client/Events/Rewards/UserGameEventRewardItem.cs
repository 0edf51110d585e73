/*
 * Shows one reward as a row with its icons, merit and description, and either a claim button or a
 * stamp. A click sends the reward's index out through OnClaim; the row itself changes nothing
 * until PlayClaimedReward is called after a successful claim. Initialize sets the state from the
 * record, so a pooled row can be given another reward.
 */
namespace EmberAndOath.Client;

/// <param name="index">Its place among the player's rewards, by which it is claimed.</param>
public sealed record UserGameEventRewardInfo(int index, UserGameEventReward reward, GameEventType gameEventType);

public sealed class UserGameEventRewardItem : ListRow, IPoolObject<UserGameEventRewardInfo>
{
    /// <summary>
    /// Hides the constant of the base class. The rewards modal computes its height from this one,
    /// so the row's Height must stay equal to it.
    /// </summary>
    public new const float HEIGHT = 242;

    public readonly RewardIcons icons = new() { Place = Place.At(Spot.LEFT, 36, 0, 190, 190) };
    public readonly Caption positionLabel = new() { Format = TextStyle.Display(68), Height = 90 };
    public readonly Caption descriptionLabel =
        new() { Format = TextStyle.Body(50, 500).In(Palette.TEXT_QUIET) with { Wrap = true }, Height = 110 };
    public readonly EmberButton claimButton =
        new() { Text = Localization.Say(LocKey.CLAIM), Glow = 50, Place = Place.At(Spot.RIGHT, 36, -4, 440, 140) };
    public readonly TakenStamp stamp = new() { Place = Place.At(Spot.RIGHT, 166) };

    public Signal<int> OnClaim = new();

    public UserGameEventRewardItem()
    {
        Touchable = false;
        Height = HEIGHT;
        Children =
        [
            icons, claimButton, stamp,
            new Column
            {
                Place = Place.Fill(300, 0, 500, 0), Along = Align.CENTRE, Across = Align.STRETCH, Children = [positionLabel, descriptionLabel],
            },
        ];
        claimButton.onClick += ButtonClick_Claim;
    }

    /// <summary>
    /// Null until the first Initialize. The click handler and the sound read it, so both follow the
    /// reward shown now.
    /// </summary>
    public UserGameEventRewardInfo Reward { get; private set; } = null!;

    public void Initialize(UserGameEventRewardInfo info)
    {
        Reward = info;
        icons.Show(info.reward.reward);
        positionLabel.ShowUnlessEmpty(Localization.Prepare(EventTexts.Merit(info.gameEventType, info.reward.reward)));
        descriptionLabel.Text = Localization.Prepare(info.reward.reward.GetDescription());
        // Stamp and button both sit at the right, so exactly one of them is active.
        stamp.Active = info.reward.claimed;
        claimButton.Active = !info.reward.claimed;
    }

    public void ButtonClick_Claim() => OnClaim.Invoke(Reward.index);

    /// <summary>
    /// Doesn't mark the reward as claimed; the controller does that beforehand, so that a later
    /// Initialize doesn't bring the button back.
    /// </summary>
    public void PlayClaimedReward()
    {
        claimButton.Active = false;
        stamp.Stamp();

        GameEventReward prize = Reward.reward.reward;
        Claims.PlaySound(prize.softCurrency, prize.hardCurrency, prize.tokenBoostAmount);
    }
}
