/*
 * Builds the panel that offers doubled cards and switches between its four buttons. Prepare must
 * run for each chest: it chooses the buttons, writes the price and puts the panel into its closed
 * state. Show then plays it in and Hide plays it out, both using the group's IsLeaving flag to
 * hold back clicks. The buttons do nothing here by themselves; the chest layout connects them to
 * the view's signals.
 */
namespace EmberAndOath.Client;

/// <summary>Offers to double the cards from a chest, for a video or for diamonds. This is free for VIPs, and after a video was watched.</summary>
public sealed class DoubleCardsOffer : Stage
{
    public const float WIDTH = 610;
    private const float BLOCKED_SECONDS = 0.6f;

    public readonly EmberButton videoButton = Answer(ButtonKind.IRON, LocKey.DUPLICATE_VIDEO, "Film");
    public readonly EmberButton diamondsButton = Answer(ButtonKind.VERDIGRIS, LocKey.DUPLICATE, null);
    public readonly EmberButton doubleCardsSkipAdGo = Answer(ButtonKind.VERDIGRIS, LocKey.DUPLICATE, null);
    public readonly EmberButton doubleCardsVIPGo = Answer(ButtonKind.VERDIGRIS, LocKey.DUPLICATE, "Crown");

    private readonly Group group;
    private readonly AnimController doubleCardsAnimationController;

    public DoubleCardsOffer()
    {
        Tone = StageTone.TEAL;
        LightAt = new(0.5f, 0.24f);
        AddChild(new SymbolImage { Symbol = "Cards", Color = Palette.VELLUM, Place = Place.At(Spot.TOP, -50, 60, 380, 380) });
        AddChild(new Label
        {
            Text = "×2", Format = TextStyle.Display(200).Centred.Outlined(12),
            Place = Place.At(Spot.TOP, 110, 230, 340, 260),
        });
        AddChild(new Caption
        {
            Text = Localization.Say(LocKey.DOUBLE_YOUR_CARDS),
            Format = TextStyle.PANEL_TITLE.Centred.Outlined(5) with { Wrap = true },
            Place = Place.Top(190, 44, 490, 44),
        });
        AddChild(new Column
        {
            Place = Place.Bottom(370, 44, 56, 44),
            Spacing = 40,
            Along = Align.CENTRE,
            Across = Align.STRETCH,
            Children = [videoButton, diamondsButton, doubleCardsSkipAdGo, doubleCardsVIPGo],
        });
        group = SceneObject.Add(new Group());
        doubleCardsAnimationController = SceneObject.Add(Motion.PutDown(group, Transform));
    }

    /// <summary>Sets up the buttons, and hides the offer until <see cref="Show"/>.</summary>
    public void Prepare(bool isVip, bool hasWatched, int price)
    {
        // The cases exclude each other: a VIP gets only the VIP button, a player who has watched
        // only the one without a video, and others the diamonds button, perhaps with the video
        // button beside it.
        doubleCardsVIPGo.Active = isVip;
        doubleCardsSkipAdGo.Active = !isVip && hasWatched;
        diamondsButton.Active = !isVip && !hasWatched;
        // Reads diamondsButton.Active, so it must come after the line that sets it.
        videoButton.Active = diamondsButton.Active && RewardedAdController.CanOffer(AnalyticsController.CHEST_DOUBLE_CARDS);
        diamondsButton.Text = Localization.Say(LocKey.DUPLICATE_DIAMONDS, Formats.Write($"{Price.DIAMOND}{price}"));
        doubleCardsAnimationController.PlayAnimationImmediate(AnimConstants.CloseKey);
        Active = false;
    }

    /// <summary>Ignores clicks at first, so that players who click quickly through a chest don't pay by accident.</summary>
    public void Show()
    {
        group.IsLeaving = true;
        doubleCardsAnimationController.In();
        StartRoutine(Routines.After(BLOCKED_SECONDS, () => group.IsLeaving = false));
    }

    public void Hide()
    {
        // Stops the wait started by Show. If the offer is hidden 0.4 seconds after Show, that wait
        // would otherwise end 0.2 seconds later and reset IsLeaving while the panel is on its way
        // out.
        StopAllRoutines();
        group.IsLeaving = true;
        doubleCardsAnimationController.Out();
    }

    private static EmberButton Answer(ButtonKind kind, LocKey text, string? symbol) =>
        new() { Kind = kind, Text = Localization.Say(text), Symbol = symbol, Height = 150 };
}
