/*
 * Shows a bar with the copies owned and needed, and a swaying symbol once there are enough.
 * Initialize looks up the card's limits and goes through ShowCopies or straight to Show, the one
 * place that changes bar, symbol and glow together. CountUp calls Initialize repeatedly with a
 * rising count, so the look can switch to ready on the way.
 */
using SkiaSharp;

namespace EmberAndOath.Client;

/// <summary>Shows the progress of a card to its next level: how many copies the player owns and needs.</summary>
public sealed class CardProgressView : Widget
{
    private const float SWAY_DEGREES = 14, SWAY_SECONDS = 1.2f, COUNTING_SECONDS = 0.5f;

    private readonly ProgressBar cardProgressBar = new() { Place = Place.Fill() };
    private readonly SymbolImage cardProgressIconAnimation = new() { Symbol = "Upgrade", Color = Palette.TEXT, Active = false };
    private bool isReady;

    public CardProgressView()
    {
        Touchable = false;
        AddChild(cardProgressBar);
        AddChild(cardProgressIconAnimation);
        var sway = new Anim("sway")
        {
            new RotationAnim
            {
                targetTransform = cardProgressIconAnimation.Transform, rotateTo = new(0, 0, SWAY_DEGREES),
                duration = SWAY_SECONDS, curve = Motion.ThereAndBack,
            },
        };
        sway.loop = true;
        cardProgressIconAnimation.SceneObject.Add(new AnimController { animations = { sway }, defaultAnim = sway.id });
    }

    /// <summary>The server's data about a card. Null if the game hasn't received any.</summary>
    public static CardStat? FindStat(CardType cardType) => InformationController.Instance?.GameData?.cardStatsMap.GetValueOrDefault(cardType);

    public void Initialize(CardType cardType, int cardLevel, int cardCount)
    {
        // A card at its highest level and one without server data end alike: a full bar with the
        // bare count. Level 1 reads entry 0, and Max makes level 0 read it as well.
        if (FindStat(cardType) is { } stat && cardLevel < stat.GetMaxLevel())
            ShowCopies(cardCount, stat.upgradeCards[Math.Max(0, cardLevel - 1)]);
        else
            Show(ProgressKind.HIGHEST, 1, Formats.Number(cardCount));
    }

    /// <summary>Counts up the copies that were just added to a card, with a sound each time the shown number grows.</summary>
    public void CountUp(CardType cardType, CardInfo card, int gained)
    {
        int from = Math.Max(0, card.quantity - gained), to = card.quantity, shown = from;
        // Ends an earlier count, which would otherwise keep writing to the same bar.
        StopAllRoutines();
        StartRoutine(Routines.Over(COUNTING_SECONDS, share =>
        {
            // The cast cuts off fractions: from 6 to 10, a share of 0.6 gives 8.4 and shows 8. A
            // step that skips several numbers plays one sound.
            int count = (int)float.Lerp(from, to, share);
            if (count > shown)
                SoundController.Instance.PlayClip(SFX.CARD_INCREMENT);
            shown = count;
            Initialize(cardType, card.level, count);
        }));
    }

    public void ShowCopies(int owned, int needed)
    {
        ProgressKind kind = owned >= needed ? ProgressKind.READY : ProgressKind.COPIES;
        // Needing none counts as full and avoids a division by zero. The share may pass 1: 12
        // owned of 10 gives 1.2.
        float share = needed == 0 ? 1 : (float)owned / needed;
        Show(kind, share, Formats.Write($"{owned} / {needed}"));
    }

    protected override void OnResized() =>
        cardProgressIconAnimation.Place = Place.At(Spot.RIGHT, -0.5f * Height, -0.1f * Height, 1.4f * Height, 1.4f * Height);

    protected override void Draw(SKCanvas canvas)
    {
        if (isReady)
            canvas.Drop(Shapes.Pill(SKRect.Create(Width, Height)), Shadow.Glow(Palette.VERDIGRIS.Bright, 30, 0.8f));
    }

    private void Show(ProgressKind kind, float share, string text)
    {
        cardProgressBar.Kind = kind;
        cardProgressBar.Share = share;
        cardProgressBar.Text = text;
        cardProgressIconAnimation.Active = kind == ProgressKind.READY;
        ChangeLook(ref isReady, cardProgressIconAnimation.Active);
    }
}
