using System.Collections;
using System.Numerics;

namespace EmberAndOath.Client;

/// <summary>
/// Animates cards: one that is played, one that counters it, and one that joins the player's plan. A new throw ends the routine of
/// the one before.
/// </summary>
public sealed class CardThrows : Component
{
    private const float READING = 1.5f, BEFORE_CANCEL = 1, BEFORE_ANSWERED_LEAVES = 0.2f, PREVIEW_FLIGHT = 0.55f;

    // Where the cards land: clear of the players at the right, and of the round's list at the left.
    private const float RIGHT = 680, LEFT = 320, BESIDE_LIST = 920, HEIGHT = 260, COUNTER_HEIGHT = 200;

    public readonly ThrownCard throwCardView = new(), throwCounterCardView = new();

    private readonly CardView preview = new() { Size = 420, Touchable = false, Active = false };
    private Routine? throwCardRoutine, previewRoutine;

    public required GameViewController GameViewController { get; init; }

    public static CardThrows Build(SceneObject parent, GameViewController match)
    {
        var throws = new CardThrows { GameViewController = match };
        parent.AddChild(new Box
        {
            Name = "Throws", Place = Place.Fill(), Behaviours = [throws],
            Children = [throws.throwCardView, throws.throwCounterCardView, throws.preview],
        });
        return throws;
    }

    public void ThrowCard(CardType type, int level, bool rightSide) => Play(Show(type, level, rightSide, isCanceled: false));

    public void ThrowCardCanceled(CardType type, int level) => Play(Show(type, level, rightSide: true, isCanceled: true));

    /// <summary>Throws a card that counters the last one.</summary>
    public void ThrowCounterCard(CardType type, int level, bool rightSide) => Play(Answer(type, level, rightSide));

    /// <summary>The card flies into the button that lists the plan.</summary>
    public void PreviewThrowCard(CardType type)
    {
        SoundController.Instance.PlayClip(SFX.THROW_CARD);
        previewRoutine?.Stop();
        previewRoutine = StartRoutine(FlyToPlan(type));
    }

    private void Play(IEnumerator steps)
    {
        SoundController.Instance.PlayClip(SFX.THROW_CARD);
        throwCardRoutine?.Stop();
        throwCardRoutine = StartRoutine(steps);
    }

    private IEnumerator Show(CardType type, int level, bool rightSide, bool isCanceled)
    {
        throwCounterCardView.Leave();   // the routine that would have removed it may just have been stopped
        throwCardView.Throw(type, level, rightSide, GetDistance(rightSide), HEIGHT);
        if (isCanceled)
        {
            yield return Wait.Seconds(BEFORE_CANCEL);
            SoundController.Instance.PlayClip(SFX.CARD_CANCELED);
            throwCardView.Cancel();
        }

        yield return Wait.Seconds(READING);
        throwCardView.Leave();
    }

    private IEnumerator Answer(CardType type, int level, bool rightSide)
    {
        throwCounterCardView.Throw(type, level, rightSide, GetDistance(rightSide), COUNTER_HEIGHT);
        yield return Wait.Seconds(BEFORE_ANSWERED_LEAVES);
        throwCardView.Leave();
        yield return Wait.Seconds(READING);
        throwCounterCardView.Leave();
    }

    private float GetDistance(bool rightSide) =>
        rightSide ? RIGHT : LEFT + (GameViewController.roundSimulationView.IsOpen() ? BESIDE_LIST : 0);

    private IEnumerator FlyToPlan(CardType type)
    {
        preview.ShowNameOnly(type);
        preview.Place = Place.At(Spot.CENTRE);
        preview.Active = true;
        Vector3 from = GameViewController.CardDeckView.GetEnergyLabelContainer().MiddleInWorld();
        Vector3 to = GameViewController.actionsButton.MiddleInWorld();
        float bow = Vector3.Distance(from, to) / 4;
        yield return Routines.Over(PREVIEW_FLIGHT, share =>
        {
            float arc = MathF.Sin(share * MathF.PI);
            preview.Transform.Position = Vector3.Lerp(from, to, share) + new Vector3(bow * arc, 0, 0);
            preview.Transform.LocalScale = new Vector3(0.3f + 0.7f * arc);
            preview.Transform.Euler = new Vector3(0, 0, float.Lerp(-20, 20, share));
        });
        preview.Active = false;
        GameViewController.UpdateActionCount(pulse: true);
    }
}
