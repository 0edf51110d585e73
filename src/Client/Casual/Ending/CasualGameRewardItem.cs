/*
 * Shows one reward as a picture above a hexagon with its number. Initialize fills the pooled
 * widget from its data: it chooses the state of the stand, the prize and which of the two labels
 * is visible. PlayClaimedReward and PlayDuplicateReward then animate the same widget when the
 * reward is won. Both read what Initialize stored, the reward and the value in the amount's
 * animator, so Initialize has to run first.
 */
using System.Numerics;
using SkiaSharp;

namespace EmberAndOath.Client;

/// <param name="index">The place of the reward in the list, counted from 0.</param>
/// <param name="matchesComplete">The number of rewards that the player has claimed.</param>
public sealed record CasualGameRewardItemData(int index, CasualGameReward reward, int matchesComplete);

/// <summary>A reward above its number on the progress bar. It gets smaller if there are many.</summary>
public sealed class CasualGameRewardItem : Widget, IPoolObject<CasualGameRewardItemData>
{
    /// <summary>
    /// The height of the hexagon, and also the distance of the picture from the bottom, so that the
    /// picture stands on top of it.
    /// </summary>
    public const float STOP = 120;

    private const float WIDTH = 520, HEIGHT = 800, COUNT_SECONDS = 1;

    private readonly RewardStand stand = new() { Touchable = false, Place = Place.At(Spot.TOP, 0, 20) };
    private readonly TakenStamp stamp = new() { Radius = 76, Place = Place.At(Spot.TOP, 150, 310) };
    private readonly Label amountLabel = new() { Place = Place.Fill() };
    private readonly Caption nameLabel = new() { Place = Place.Fill() };
    private readonly Label indexLabel = new() { Place = Place.Fill() };
    private readonly Stop stop = new() { Place = Place.At(Spot.BOTTOM, 0, 0, STOP * Shapes.HEXAGON_WIDTH, STOP) };
    private readonly Box picture;
    private readonly NumericLabelAnimator rewardLabelAnimator;
    private readonly AnimController claimedAnimController;
    private CasualGameReward reward = null!;

    public CasualGameRewardItem()
    {
        var rewardLabel = new Box { Place = Place.Top(160, 10, 500, 10), Children = [amountLabel, nameLabel] };
        stop.AddChild(indexLabel);
        AddChild(picture = new Box { Place = Place.At(Spot.BOTTOM, 0, STOP, WIDTH, HEIGHT - STOP), Children = [stand, stamp, rewardLabel] });
        AddChild(stop);
        // With no width of its own and Grow = 1, the item takes its width from the layout around
        // it. OnResized then fits the picture to the result.
        Width = 0;
        Grow = 1;
        Touchable = false;
        rewardLabelAnimator = SceneObject.Add(new NumericLabelAnimator { label = amountLabel });
        claimedAnimController = SceneObject.Add(new AnimController { animations = { Motion.Pulse(rewardLabel.Transform) } });
    }

    /// <summary>The position of its number, in world coordinates.</summary>
    public Vector3 RewardPosition => indexLabel.Rect.MiddleInWorld();

    public void Initialize(CasualGameRewardItemData data)
    {
        indexLabel.Text = Formats.Number(data.index + 1);
        // With matchesComplete = 2, the rewards at 0 and 1 are TAKEN, the one at 2 is PLAIN and
        // those from 3 on are LOCKED.
        stand.Reward = data.index > data.matchesComplete ? RewardState.LOCKED
            : data.index < data.matchesComplete ? RewardState.TAKEN : RewardState.PLAIN;
        // A pooled item may still carry the stamp of the reward that it showed before.
        stamp.Active = false;
        ShowReached(data.index < data.matchesComplete);

        // The first positive amount decides, in the order soft currency, hard currency, token
        // boost, so a reward with several of them shows only one. If none is positive, the amount
        // is 0, which makes room for the name of a chest.
        reward = data.reward;
        (stand.prize.Kind, int amount) = reward switch
        {
            { softCurrency: > 0 } => (PrizeKind.COINS, reward.softCurrency),
            { hardCurrency: > 0 } => (PrizeKind.DIAMONDS, reward.hardCurrency),
            { tokenBoostAmount: > 0 } => (PrizeKind.TOKEN_DOUBLER, reward.tokenBoostAmount),
            _ => (PrizeKind.NONE, 0),
        };
        SKColor color = stand.prize.IsSpent ? Palette.TEXT_QUIET : Palette.TEXT;
        amountLabel.Format = TextStyle.Display(110).In(color).Centred.Outlined(6);
        nameLabel.Format = TextStyle.Display(64).In(color).Centred.Outlined(5) with { Wrap = true };
        rewardLabelAnimator.SetValue(amount);
        amountLabel.Active = amount > 0;
        // Both labels fill the same box, so the name appears only when the amount is hidden. A
        // reward with neither an amount nor a chest shows no text.
        nameLabel.Active = amount == 0 && reward.chestType != ChestType.NONE;
        if (nameLabel.Active)
        {
            stand.prize.Chest = reward.chestType;
            nameLabel.Text = Localization.Say(reward.chestType.GetNameKey());
        }
    }

    /// <summary>Stamps the reward as won. It isn't greyed out like a claimed one, because the player may still double it.</summary>
    public void PlayClaimedReward()
    {
        stand.Reward = RewardState.READY;
        stamp.Stamp();
        ShowReached(true);
        claimedAnimController.Play(AnimConstants.PulseKey);
        Claims.PlaySound(reward.softCurrency, reward.hardCurrency, reward.tokenBoostAmount);
    }

    public void PlayDuplicateReward()
    {
        PlayClaimedReward();
        // Counts up from the value that Initialize set to its double, for example from 50 to 100.
        // The target is taken from the animator, so another call would double the value shown by
        // then.
        rewardLabelAnimator.Animate(2 * rewardLabelAnimator.CurrentValue, null, COUNT_SECONDS);
    }

    // A smaller picture is moved up a little, so that there isn't too much empty room above it.
    protected override void OnResized()
    {
        // Above a width of 520 the scale stays 1 and the picture stands at 120. At a width of 260
        // the scale is 0.5, and the picture moves up to 120 + 0.5 * 680 / 3, about 233.
        float scale = MathF.Min(1, Width / WIDTH);
        picture.Transform.LocalScale = new Vector3(scale);
        picture.Rect.AnchoredPosition = new Vector2(0, STOP + (1 - scale) * (HEIGHT - STOP) / 3);
    }

    /// <summary>
    /// Changes the hexagon and the colour of its number together, because dark ink is used on the
    /// light hexagon and a quiet colour on the dark one.
    /// </summary>
    private void ShowReached(bool isReached)
    {
        stop.IsReached = isReached;
        indexLabel.Format = TextStyle.NUMBER.In(isReached ? Palette.PAPER_INK : Palette.TEXT_QUIET).Centred;
    }

    private sealed class Stop : Widget
    {
        private static readonly Gradient REACHED = new(Palette.VELLUM_LIGHT, Palette.VELLUM_DARK), AHEAD = new(Palette.SOOT_4, Palette.SOOT_2);

        public bool IsReached { get; set => ChangeLook(ref field, value); }

        protected override void Draw(SKCanvas canvas)
        {
            Shape hexagon = Shapes.Hexagon(new SKPoint(Width / 2, Height / 2), Height);
            canvas.Drop(hexagon, Shadow.PIECE);
            canvas.Fill(hexagon, IsReached ? REACHED : AHEAD);
            canvas.Outline(hexagon, Palette.INK, 6);
        }
    }
}
