/*
 * Shows a portrait hexagon, a colour hexagon or the inherited prize picture, as chosen by Show
 * from the fields of the reward. Both hexagons lie inside the prize and share one group, so that
 * the Reward setter can fade them together once the reward is taken.
 */
namespace EmberAndOath.Client;

/// <summary>A reward of the battle pass. Portraits and colours are shown as hexagons.</summary>
public class PassRewardStand : RewardStand
{
    private const float TAKEN_ALPHA = 0.4f;

    private readonly AvatarHexagon avatarView = new()
    {
        Size = 330, PlayerColor = ColorType.BLUE, Touchable = false, Place = Place.At(Spot.CENTRE),
    };

    private readonly ColorHexagon colorView = new() { Size = 330, Place = Place.At(Spot.CENTRE) };
    private readonly Group hexagons = new();

    public PassRewardStand() => prize.AddChild(new Box { Place = Place.Fill(), Behaviours = [hexagons], Children = [avatarView, colorView] });

    public override RewardState Reward
    {
        set
        {
            base.Reward = value;
            hexagons.Alpha = value == RewardState.TAKEN ? TAKEN_ALPHA : 1;
        }
    }

    public void Show(BattlePassReward reward)
    {
        avatarView.Active = reward.avatarType != AvatarType.NONE;
        avatarView.Avatar = reward.avatarType;
        // A portrait wins over a colour if the reward has both.
        colorView.Active = !avatarView.Active && reward.colorType != ColorType.NONE;
        colorView.PlayerColor = reward.colorType;
        // The picture is emptied behind a hexagon. Otherwise currency is tried first, and the
        // reward's sprite is used only if ShowCurrency returns null.
        if (avatarView.Active || colorView.Active)
            prize.Kind = PrizeKind.NONE;
        else if (prize.ShowCurrency(reward.softCurrency, reward.hardCurrency, reward.tokenBoostAmount) is null)
            prize.Sprite = reward.GetSprite();
    }
}
