/*
 * Shows one stack of equal cards that flies from the chest to its place in a row, then counts the
 * card's progress up by the copies gained. Initialize comes first, since it stores the card and
 * amount that the later steps read. After it, Display animates the arrival, while DisplayImmediate
 * jumps to the end state; Double can follow to add the same number of copies again. One controller
 * moves the whole view, and a second, on the label's scene object, runs the steps that follow the
 * landing.
 */
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>The copies of one card from a chest, with their number and the card's progress to the next level.</summary>
public sealed class CardChestRewardView : Widget, IPoolObject<KeyValuePair<CardType, int>>
{
    public const float WIDTH = 540;
    private const string SHOW = "showReward", SHOW_DETAIL = "showRewardDetail", DOUBLE = "doubleCards";
    /// <summary>
    /// The card is three wide to four high, so a width of 540 gives a height of 720.
    /// </summary>
    private const float HEIGHT = WIDTH / 0.75f, ARC = 380;

    public readonly AmountLabel cardAmountLabel = new() { Place = Place.At(Spot.CENTRE, 0, 430, WIDTH + 60, 280) };

    private readonly CardView cardView = new() { Size = HEIGHT, Touchable = false, Place = Place.At(Spot.CENTRE, 0, -200) };
    private readonly Glitter burst = new() { Place = Place.At(Spot.CENTRE, 0, -200, 1700, 1700) };
    private readonly AnimController rewardAnimationController, rewardDetailAnimationController;
    private CardType cardType;
    private int cardAmount;
    private float destination;

    public CardChestRewardView()
    {
        Place = Place.Centre(0, 0);
        AddChild(burst);
        AddChild(cardView);
        AddChild(cardAmountLabel);
        rewardAnimationController = SceneObject.Add(new AnimController
        {
            animations = { new Anim(SHOW) { new PlaySFXAnim { sfx = nameof(SFX.CHEST_ITEM_SHOW) }, new StepAnim(0.38f, Fly) } },
        });
        rewardDetailAnimationController = cardAmountLabel.SceneObject.Add(new AnimController
        {
            animations =
            {
                new Anim(SHOW_DETAIL) { new LandingAnim { targetTransform = cardAmountLabel.Transform } },
                new Anim(DOUBLE) { new StepAnim(Motion.SLOW, Swell) },
            },
        });
    }

    /// <summary>Less than 1 if there are too many stacks for the row.</summary>
    public float Scale { get; set; } = 1;

    /// <summary>
    /// Looked up afresh at each use, so it follows changes to the player's record. A card that
    /// isn't in the deck gives an empty CardInfo instead of null.
    /// </summary>
    private CardInfo Owned => InformationController.Instance.UserInfo.newDeckInfo.cards.GetValueOrDefault(cardType) ?? new CardInfo();

    public void Initialize(KeyValuePair<CardType, int> stack) => Initialize(stack.Key, stack.Value);

    public void Initialize(CardType cardType, int cardAmount)
    {
        this.cardType = cardType;
        this.cardAmount = cardAmount;
        // The owned quantity is taken to include the chest's copies already, so they are
        // subtracted to show the state before: 12 owned with 5 from the chest starts at 7. The
        // result is kept from falling below 0.
        cardView.ShowWithLevelAndProgress(cardType, Owned.level, Math.Max(0, Owned.quantity - cardAmount));
        cardAmountLabel.Amount = cardAmount;
        // Zero scale hides the number until the detail animation, which works on the same
        // transform, brings it in.
        cardAmountLabel.Transform.LocalScale = Vector3.Zero;
        burst.Light = cardType.GetRarity().GetMetal();
    }

    /// <param name="moveTo">The x position in the row.</param>
    public void Display(float moveTo)
    {
        destination = moveTo;
        rewardAnimationController.Play(SHOW, () =>
        {
            burst.Play();
            rewardDetailAnimationController.Play(SHOW_DETAIL, CountCopies);
        });
    }

    public void DisplayImmediate(float moveTo)
    {
        destination = moveTo;
        rewardAnimationController.PlayAnimationImmediate(SHOW);
        rewardDetailAnimationController.PlayAnimationImmediate(SHOW_DETAIL);
        // Nothing is counted up here, so the progress that Initialize set without the chest's
        // copies is replaced by the full quantity.
        cardView.cardProgressView.Initialize(cardType, Owned.level, Owned.quantity);
    }

    public void Double()
    {
        // Fly and Swell both set the scale of this view, so the flight has to end before the
        // swelling starts.
        rewardAnimationController.PlayAnimationImmediate(SHOW);   // in case it is still flying
        burst.Play();
        rewardDetailAnimationController.Play(DOUBLE, () =>
        {
            // Counts before the amount is doubled, because just the extra copies are new: a stack
            // of 5 counts up by 5 more, and then its label shows 10.
            CountCopies();
            cardAmount *= 2;
            cardAmountLabel.Amount = cardAmount;
        });
    }

    private void CountCopies() => cardView.cardProgressView.CountUp(cardType, Owned, cardAmount);

    private void Fly(float share)
    {
        // The chest's position as seen from the row. The y difference is reversed, because Place
        // counts downwards and AnchoredPosition upwards.
        var chest = new Vector2(OpenChestLayout.CHEST_X - OpenChestLayout.CARDS_X, OpenChestLayout.ITEM_Y - OpenChestLayout.CHEST_Y);
        // The sine adds nothing at either end, so the flight still ends at the destination;
        // halfway it adds the full 380.
        Rect.AnchoredPosition = Vector2.Lerp(chest, new Vector2(destination, 0), Curve.Smooth.Evaluate(share))
            + new Vector2(0, ARC * MathF.Sin(MathF.PI * share));
        Transform.LocalScale = new Vector3(Scale * float.Lerp(0.2f, 1, share));
        Transform.LocalEuler = new Vector3(0, 0, 50 * (1 - share));
    }

    private void Swell(float share)
    {
        // Scale stays a factor here, so a stack that was shrunk for a crowded row swells in
        // proportion. A curve value of 1 makes it 12% larger.
        float swelling = Motion.ThereAndBack.Evaluate(share);
        Transform.LocalScale = new Vector3(Scale * (1 + 0.12f * swelling));
        cardAmountLabel.Transform.LocalScale = new Vector3(1 + 0.4f * swelling);
    }
}
